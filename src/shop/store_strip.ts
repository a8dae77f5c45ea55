/*
 * Builds the strip for one shelf and connects its nodes to StorePlacementUI, which later fills in
 * icon, name, count and price. Strips for fragments get a set of quality frames and a fragment
 * mark, and other strips get one plain frame. The strip size and the stamp are shared with the
 * layout of the dialog.
 */
import { node, use } from '../engine/build';
import { sprite } from '../engine/components';
import type { Node } from '../engine/node';
import { button, look, patch, plainText, text } from '../ui/kit';
import { StorePlacementUI } from './store_placement_ui';

/**
 * The dialog's empty roots use this size too, so a strip and its root stay equal when it changes.
 */
export const stripSize = { w: 200, h: 258 } as const;

/** A stamp on goods that are sold out. */
export const soldStamp = (name: string, key: string, place: { x?: number; y?: number; w: number }): Node =>
  patch(
    name,
    'images/shop/sold',
    { h: 64, angle: 12, z: 5, ...place },
    text('label', key, { w: place.w - 26, h: 40, size: 32, color: look.bad }),
  ).node;

/** Layout of a shelf's goods. Fragments have a frame in the colour of their card's quality. */
export function storeStrip(name: string, { fragment }: { fragment: boolean }): Node {
  const frame = { w: 128, h: 128 };
  // The frames start hidden, and StorePlacementUI shows one by its name. The pictures are numbered
  // one lower than the qualities: "quality3" uses `ui/quality2`.
  const qualityRoot = fragment
    ? node(
        'quality_root',
        {},
        [3, 4, 5].map((quality) =>
          patch(`quality${quality}`, `ui/quality${quality - 1}`, { ...frame, active: false }),
        ),
      )
    : undefined;
  const icon = sprite('icon', '', { w: 104, h: 104, y: 3 });
  const label = plainText('label_name', '', { y: -34, w: 184, h: 32, size: 26 });
  const count = plainText('label_count', '', { y: -50, w: frame.w - 4, h: 40, size: 30, color: look.white });
  const buy = button('button_buy', { y: -86, w: 176, h: 70, size: 30, price: 'images/main/main64' });
  const empty = soldStamp('sold_out', 'ui.labelSellOut', { y: 48, w: 156 });
  // `qualityRoot` is used twice: as a child of "goods", where a plain frame replaces it if it is
  // undefined, and as the property through which the component switches the frames.
  return patch(
    name,
    'ui/sheet',
    stripSize,
    use(StorePlacementUI, {
      iconSprite: icon,
      nameLabel: label,
      countLabel: count,
      gemLabel: buy.price,
      buyButtonGem: buy,
      stockEmptyNode: empty,
      qualityRoot,
    }),
    node(
      'goods',
      { y: 52 },
      qualityRoot ?? patch('frame', 'ui/well', frame),
      icon,
      fragment && sprite('fragment', 'ui/fragment', { x: -52, y: 50, w: 44, h: 44 }),
      count,
    ),
    label,
    buy,
    empty,
  ).node;
}
