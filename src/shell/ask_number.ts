import { sGNode } from '../ui/g_node';
import { sGUI } from '../ui/g_ui';
import { InputUI } from '../ui/input_ui';

/** Asks a developer for an integer. `answer` isn't called for 0 or an invalid input. */
export function askNumber(title: string, answer: (value: number) => void): void {
  sGUI.openDialogUI('prefabs/ui/input_ui', (node) => {
    node?.getComponent(InputUI)?.init(title, (text) => {
      if (text === undefined) return;
      sGNode.destoryNode(node);
      const value = Number.parseInt(text, 10);
      if (value) answer(value);
    });
  });
}
