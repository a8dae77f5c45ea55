/*
 * Builds a pair of buttons for a battle layout, one that opens the debug panel and one that ends
 * the battle. The shared base class handles visibility and the click, and each subclass supplies
 * only its action. The button itself is handed over as a property by debugButtons.
 */
import { node, use } from '../../engine/build';
import { Component } from '../../engine/component';
import type { Button } from '../../engine/components';
import type { Node } from '../../engine/node';
import { sGViewModel } from '../../framework/g_view_model';
import { sClientConfig } from '../../platform/client_config';
import { sGUI } from '../../ui/g_ui';
import { button } from '../../ui/kit';
import { VMBattle } from '../vm_battle';

/** A button that is only visible in development mode. */
abstract class DebugButtonRoot extends Component {
  button!: Button;

  protected abstract click(): void;

  override onEnable(): void {
    // Read only here, so a later change of the mode shows after the next enabling.
    this.button.node.active = sClientConfig.config.devMode;
    this.button.node.on('click', this.click, this);
  }

  override onDisable(): void {
    this.button.node.targetOff(this);
  }
}

/** Opens the panel that adds soldiers and uses skills. */
export class BattleDebugButtonRoot extends DebugButtonRoot {
  protected click(): void {
    sGUI.openDialogUI('prefabs/ui/battle_debug');
  }
}

/** Wins the battle. */
export class BattleExitButtonRoot extends DebugButtonRoot {
  protected click(): void {
    // Does nothing if no battle is running.
    sGViewModel.getModule(VMBattle).battleManager?.onExitBattle();
  }
}

/** Both buttons, for the layout of a battle. */
export function debugButtons(): Node {
  const look = { w: 110, h: 52, size: 22, active: false } as const;
  const open = button('button_debug', { ...look, x: -60, color: 'blue', plain: 'debug' });
  const win = button('button_exit', { ...look, x: 60, color: 'yellow', plain: 'win' });
  // Both components sit on the parent, because they could not switch on a button from its own
  // inactive node.
  return node(
    'debug_buttons',
    { y: 330 },
    use(BattleDebugButtonRoot, { button: open }),
    use(BattleExitButtonRoot, { button: win }),
    open,
    win,
  );
}
