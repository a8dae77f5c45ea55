import type { Figure } from '../../engine/figure/figure';
import type { FigureData } from '../../engine/figure/figure_data';

/** Replaces one part of a figure by a part of another figure. Other figures with the same data don't change. */
export function changeCloth(
  figure: Figure,
  slotName: string,
  source: FigureData,
  skinName: string | undefined,
  sourceSlot: string,
  attachment: string,
): void {
  const { data } = figure;
  const slot = data?.parts.findIndex((part) => part.name === slotName) ?? -1;
  const looks = source.skins[skinName ?? Object.keys(source.skins)[0]];
  const worn = looks?.[source.parts.findIndex((part) => part.name === sourceSlot)];
  const picture = worn?.map((i) => source.pictures[i]).find((p) => p?.frame.split('/').pop() === attachment);
  if (!data || slot < 0 || !picture) return;
  const skin = data.skins[figure.skin].slice();
  skin[slot] = [data.pictures.length, ...skin[slot].slice(1)];
  wear(figure, { ...data, pictures: [...data.pictures, picture] }, figure.skin, skin);
}

/** Adds or replaces a skin of one figure, and uses it. The animation continues. */
export function wear(figure: Figure, data: FigureData, skinName: string, skin: number[][]): void {
  const playing = figure.getCurrent(0);
  figure.setData({ ...data, skins: { ...data.skins, [skinName]: skin } });
  figure.setSkin(skinName);
  if (!playing) return;
  const entry = figure.setAnimation(playing.trackIndex, playing.name, playing.loop);
  if (entry) entry.time = playing.time;
}
