import { eIconType } from './icon_type';
import { rewardKinds } from './reward_kinds';
import { eRewardType } from './reward_type';

const qualityColors = [0x000000, 0xffffff, 0x3fff20, 0x20cdff, 0xcc41ff, 0xff8b24, 0xfef507, 0xff2495];

/** Also accepts an unknown type, because a damaged save can contain one. */
const kindOf = (type: eRewardType) => rewardKinds[type] ?? rewardKinds[eRewardType.invalid];

export const getName = (type: eRewardType, id: number): string => kindOf(type).getName(id);

export const getCount = (type: eRewardType, count: number | undefined): string =>
  count === undefined ? '' : (kindOf(type).getCount?.(count) ?? '');

export const getIcon = (type: eRewardType, id: number, icon = eIconType.bigIcon): string =>
  kindOf(type).getIcon?.(id, icon) ?? '';

export function isFragment(type: eRewardType): boolean {
  return (
    type === eRewardType.cardFragment ||
    type === eRewardType.card2Fragment ||
    type === eRewardType.randomCardFragment
  );
}

export const getQuality = (type: eRewardType, id: number): number => kindOf(type).getQuality?.(id) ?? 1;

/** Number of the frame "ui/quality…". Cards have the colour of their quality, everything else is green. */
export const getFrame = (type: eRewardType, id: number): number => Math.max(1, getQuality(type, id) - 1);

export function getQualityColor(quality: number): number {
  return qualityColors[quality] ?? qualityColors[0];
}

/** Path of the layout for the dialog that shows a reward. Undefined if the type has no dialog. */
export const getDialog = (type: eRewardType): string | undefined => kindOf(type).dialog;
