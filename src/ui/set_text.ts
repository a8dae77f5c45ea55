import { Label } from '../engine/components/label';
import { RichText } from '../engine/components/rich_text';
import type { Node } from '../engine/node';

/** Puts a text on a node's label, plain or rich. */
export function setText(node: Node | null, text: string): void {
  const label = node?.getComponent(Label) ?? node?.getComponent(RichText);
  if (label) label.text = text;
}
