import { Component } from '../engine/component';
import type { Animation, Button, Layout } from '../engine/components';
import type { Node } from '../engine/node';
import { RedDot } from '../ui/widgets/reddot';
import { homeButtons } from './home_buttons';

/** Maximum number of buttons in a row of the drawer. */
const columns = 5;

/** The drawer of feature buttons on the home page, and the arrow that opens it. */
export class MainHomeFunctionUI extends Component {
  anim!: Animation;
  root!: Node;
  /** The arrow. */
  button!: Button;
  closeNode!: Node;
  /** The drawer. Active while at least one of its buttons is. */
  openNode!: Node;
  buttons!: Layout;
  /** Active while the arrow is. */
  additionNode!: Node;
  private _isOpen = false;
  private _isShown = false;

  get isOpen(): boolean {
    return this._isOpen;
  }

  override onLoad(): void {
    const hasAnythingToDo = () => homeButtons.some(({ hasWork }) => hasWork?.());
    this.button.node.addComponent(RedDot).init(hasAnythingToDo, 'reddot');
    this.button.node.on('click', this.toggle, this);
    this.schedule(this.refresh, 1);
  }

  override onEnable(): void {
    this._isOpen = false;
    this.anim.play('function_arrow_standby_anim');
    this.refresh();
  }

  override lateUpdate(): void {
    const shown = this.buttons.node.children.filter(({ active }) => active).length;
    this.openNode.active = shown > 0;
    this.buttons.columns = Math.min(shown, columns);
  }

  private toggle(): void {
    this._isOpen = !this._isOpen;
    this.anim.play(this._isOpen ? 'function_arrow_oepn_anim' : 'function_arrow_back_anim');
  }

  /** Shows the arrow when the first feature is available. After that it stays visible. */
  private refresh(): void {
    if (this._isShown) return;
    this._isShown = homeButtons.some(({ canShow }) => canShow?.());
    this.button.node.active = this._isShown;
    this.additionNode.active = this._isShown;
  }
}
