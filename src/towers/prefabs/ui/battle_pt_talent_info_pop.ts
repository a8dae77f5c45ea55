/*
 * Builds the dialog for a single talent: picture, name and level at the top, one sheet each for
 * the current and the next effect, and the upgrade button below. It uses the same XbjqTalentInfoUI
 * as the cells of the talent list, but also gives it a name label, two effect labels and lists of
 * nodes that depend on the level. Texts that exclude each other lie in the same place, and those
 * lists let the view choose between them.
 */
import { currencyCounters } from '../../../economy/currency_counters';
import { node, use } from '../../../engine/build';
import { sprite } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { look, patch, plainText, popFrame, text } from '../../../ui/kit';
import { learnButton, talentFrames, talentLevel } from '../../xbjq/talent_parts';
import { XbjqTalentInfoUI } from '../../xbjq/xbjq_talent_info_ui';

/**
 * One box for all four effect texts. The two texts of a sheet cover each other exactly, so just
 * one of them may be active at a time.
 */
const words = { y: -16, w: 544, h: 84, size: 27, even: true } as const;

export default function battlePtTalentInfoPop(): Node {
  const level = talentLevel({ x: 60, y: 152, size: 30 });
  const iconSprite = sprite('icon', '', { w: 96, h: 96 });
  const skinIconSprite = sprite('icon', '', { w: 160, h: 160 });
  const bgRoot = talentFrames(180);
  const nameLabel = plainText('label_name', '', {
    x: 60,
    y: 206,
    w: 320,
    h: 54,
    size: 42,
    color: look.heading,
  });
  const current = plainText('label_current', '', words);
  const next = plainText('label_next', '', words);
  // Alternative to the current effect: this node is in zeroNodeArray and the effect's label in
  // notZeroNodeArray.
  const unlearnt = text('unlearnt', 'ui.labelBattlePtTalentInfoTips2', { ...words, color: look.softInk });
  // Alternative to the next effect, listed in fullNodeArray together with the 'mastered' sign, so
  // that both can appear at once.
  const full = text('full', 'ui.labelBattlePtTalentInfoTips1', { ...words, color: look.good });
  const upgradeButton = learnButton({ y: -304, w: 320, h: 100, text: 'ui.labelButtonBattleTalentUpgrade' });
  // These two replace the button if the talent is at its highest level or locked.
  const mastered = sprite('mastered', 'ui/done', { y: -304, w: 104, h: 104 }).node;
  const lockNode = sprite('lock', 'ui/lock', { y: -304, w: 84, h: 94 }).node;
  // talentLevel returns the label, but its parent is what has to be placed in the frame, hence
  // `level.node.parent!` below.
  return popFrame(
    'battle_pt_talent_info_pop',
    { title: 'ui.labelBattlePtTalentInfoBt3', w: 630, h: 770 },
    use(XbjqTalentInfoUI, {
      iconSprite,
      skinIconSprite,
      nameLabel,
      levelLabel: level,
      upgradePriceLabel: upgradeButton.price,
      currentAttributeLabel: current,
      nextAttributeLabel: next,
      upgradeButton,
      zeroNodeArray: [unlearnt.node],
      notZeroNodeArray: [current.node],
      notFullNodeArray: [next.node],
      fullNodeArray: [full.node, mastered],
      lockNode,
      bgRoot,
    }),
    currencyCounters('points', ['talentPoint'], { y: 290 }),
    node(
      'picture',
      { x: -180, y: 176 },
      bgRoot,
      node('strength', {}, iconSprite),
      node('look', {}, skinIconSprite),
    ),
    nameLabel,
    level.node.parent!,
    effect('current', 'ui.labelBattlePtTalentInfoBt1', -8, current.node, unlearnt.node),
    effect('next', 'ui.labelBattlePtTalentInfoBt2', -162, next.node, full.node),
    upgradeButton,
    mastered,
    lockNode,
  );
}

/**
 * Builds a sheet with a caption at the top and the alternative texts beneath it. As a const it is
 * unset until the module has been evaluated, so the dialog's function may use it but mustn't be
 * called while the module loads.
 */
const effect = (name: string, caption: string, y: number, ...content: Node[]): Node =>
  patch(
    name,
    'ui/sheet',
    { y, w: 576, h: 142 },
    text('caption', caption, { y: 46, size: 27, color: look.heading }),
    content,
  ).node;
