/*
 * Shows a text field and writes down the events it sends, so that typing can be tried by hand. The
 * handlers share one list, and the label is written anew from it after each event.
 */
import { node } from '../../src/engine/build';
import { editBox, label, shapes } from '../../src/engine/components';
import type { Page } from '../page';

/** A text field, and below it the events that the game has received from it. */
const typing: Page = () => {
  const log = label('heard', '…', { y: -120, size: 32, color: 0x553311 });
  const field = editBox('field', {
    w: 460,
    h: 76,
    size: 32,
    margin: 20,
    color: 0x553311,
    placeholder: '你的名字',
  });
  const back = shapes('back', [
    { kind: 'rect', x: -230, y: -38, width: 460, height: 76, radius: 20, fill: 0xf7e7c9 },
  ]);
  // Index 0 puts the background behind the children that the field already has.
  field.node.insertChild(back.node, 0);
  const events: string[] = [];
  for (const name of ['editing-began', 'text-changed', 'editing-return', 'editing-ended'] as const) {
    field.node.on(name, (box) => {
      // A change adds the full text of the field, while "editing-began" adds "began".
      events.push(name === 'text-changed' ? box.text : name.slice('editing-'.length));
      log.text = events.join(' ');
    });
  }
  return node(
    'typing',
    {},
    shapes('page', [{ kind: 'rect', x: -360, y: -640, width: 720, height: 1280, fill: 0xe9cf95 }]),
    field,
    log,
  );
};

export default typing;
