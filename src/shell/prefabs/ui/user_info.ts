/*
 * Shows information about the player and the app as rows of a name and a value, with a note below
 * that can be tapped.
 */
import { use } from '../../../engine/build';
import type { Node } from '../../../engine/node';
import { look, patch, plainText, popFrame, text, touchable } from '../../../ui/kit';
import { InfoUI } from '../../info_ui';

/**
 * The first entry names the row's node and also selects its label in `values`, so a new row needs
 * an entry there too.
 */
const rows = [
  ['real', 'ui.labelRealNameCheckedNameBt'],
  ['name', 'ui.labelGameNameBt'],
  ['channel', 'ui.labelChannelBt'],
  ['version', 'ui.labelVersionBt'],
] as const;

export default function userInfo(): Node {
  const style = { x: 110, w: 260, h: 44, size: 29, align: 'left', color: look.heading } as const;
  // Three labels start empty and are handed to `InfoUI`. The channel takes its text from a key, so
  // the view doesn't get it.
  const values = {
    real: plainText('value', '', style),
    name: plainText('value', '', style),
    channel: text('value', 'ui.labelChannel', style),
    version: plainText('value', '', style),
  };
  const view = use(InfoUI, {
    labelReal: values.real,
    labelAppName: values.name,
    labelVersionName: values.version,
  });
  // The rows are at y 196, 104, 12 and -80, which leaves the space below for the note.
  return popFrame(
    'user_info',
    { title: 'ui.infoBtName', h: 660 },
    view,
    rows.map(([name, key], i) =>
      patch(
        name,
        'ui/sheet',
        { y: 196 - i * 92, w: 530, h: 82 },
        text('label', key, { x: -140, w: 200, h: 44, size: 29, align: 'left' }),
        values[name],
      ),
    ),
    touchable(
      'note',
      { y: -224, w: 530, h: 90, sound: '', onClick: () => view.onInfoDescButton() },
      text('label', 'ui.labelInfoDesc', { w: 520, h: 80, size: 24, color: look.softInk }),
    ),
  );
}
