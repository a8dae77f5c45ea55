/*
 * Fills the nodes of a reward layout with the look of a card or of fragments, including the light
 * behind it. Nodes are found by their path below `root`, so the layouts must keep these names. The
 * `owner` is handed on to the calls that set sprites and lights.
 */
import type { OwnedCard } from '../army/owners';
import { Sprite } from '../engine/components/sprite';
import { Figure } from '../engine/figure/figure';
import type { Node } from '../engine/node';
import { sGViewModel } from '../framework/g_view_model';
import { sGNode } from '../ui/g_node';
import { showCardQuality, showSharpPicture } from './card_look';
import { CardPicture } from './card_picture';
import { CardTexts } from './owners';

/** Animation names of the light behind a card or fragments, by quality. */
const lights: Record<number, string> = { 3: 'lan', 4: 'zi', 5: 'cheng' };
/**
 * Qualities without a light of their own, such as 1, get the light of 3.
 */
const lightOf = (quality: number): string => lights[quality] ?? lights[3];

/** Shows a card, its description and its light below `root`. */
export function showCardFace(root: Node, card: OwnedCard, owner: object): void {
  const { entry } = card;
  root.getComponentInChildren(CardPicture)?.show(card, { colorful: true });
  // The description is empty if the module for card texts isn't registered.
  const desc = sGViewModel.findModule(CardTexts)?.getDesc(entry.id) ?? '';
  sGNode.setLabel(root, desc, 'bottom/label_card_attribute');
  playLight(root, 'light_root', 'spine/effect/card_light', lightOf(entry.quality), owner);
}

/** Shows fragments: a picture in a frame, with a light behind it. */
export function showFragments(
  root: Node,
  picture: Pick<OwnedCard, 'icon' | 'bigIcon'>,
  quality: number,
  owner: object,
): void {
  const sprite = root.find('icon_root/icon_sp_bottom/icon')?.getComponent(Sprite);
  if (sprite) showSharpPicture(sprite, picture, owner);
  showCardQuality(root.find('icon_root/icon_sp_bottom/quality_root'), quality);
  // The fragment animations have the same names with a prefix, so quality 4 plays "suipianzi".
  playLight(root, 'icon_root/light_root', 'spine/effect/fragment_light', `suipian${lightOf(quality)}`, owner);
}

/**
 * Does nothing if the path or its sprite is missing.
 */
export function setPicture(root: Node, path: string, picture: string, owner: object): void {
  const sprite = root.find(path)?.getComponent(Sprite);
  if (sprite) sGNode.setSprite(sprite, picture, owner);
}

function playLight(root: Node, path: string, figure: string, animation: string, owner: object): void {
  sGNode.setSpine(root.find(path)?.getComponent(Figure), figure, animation, owner);
}
