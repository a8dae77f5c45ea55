/*
 * Builds the developers' overlay: a small switch and a panel of five texts, which `ResDebugUI`
 * shows, hides and refreshes. The view is created first, because the labels are stored in it while
 * the panel is being built. It sits on the outer node and not on `root`, since it turns `root`
 * itself on or off.
 */
import { give, node, use } from '../../../engine/build';
import { Widget } from '../../../engine/components';
import type { Node } from '../../../engine/node';
import { sGUI } from '../../../ui/g_ui';
import { button, fullScreen, look, patch, plainText } from '../../../ui/kit';
import { ResDebugUI } from '../../res_debug_ui';

/**
 * Names of nodes and also of fields in `ResDebugUI`, from top to bottom.
 */
const lines = ['drawCallsLabel', 'resLabel', 'networkStateLabel', 'topUINameLabel', 'timeLabel'] as const;

export default function resDebug(): Node {
  const view = use(ResDebugUI);
  const open = button(
    'switch',
    { w: 70, h: 46, plain: 'i', color: 'grey' },
    use(Widget, { left: 6, verticalCenter: 80 }),
  );
  const info: Node = patch(
    'info',
    'ui/chip',
    { w: 340, h: 190 },
    use(Widget, { left: 84, verticalCenter: 20 }),
    button('test', {
      x: 100,
      y: -130,
      w: 140,
      h: 56,
      plain: '测试面板',
      color: 'grey',
      // Hides the panel first, so that it doesn't stay open together with the dialog.
      onClick: () => {
        info.active = false;
        sGUI.openDialogUI('prefabs/ui/test');
      },
    }),
    lines.map((name, i) => {
      // The five lines are at y 68, 34, 0, -34 and -68.
      const line = plainText(name, '', {
        y: 68 - i * 34,
        w: 310,
        h: 32,
        size: 22,
        align: 'left',
        color: look.white,
      });
      view[name] = line;
      return line;
    }),
  ).node;
  const root = node('root', { w: 720, h: 1280 }, fullScreen(), open, info);
  give(view, { rootNode: root, infoRoot: info, switchButton: open });
  return node('res_debug', { w: 720, h: 1280 }, fullScreen(), view, root);
}
