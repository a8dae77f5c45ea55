import { Component } from '../engine/component';

/** Names a screen or a pop-up, so that others can tell where the player is. */
export class GUITopUI extends Component {
  uiName = '';
  /** @internal `sGUI` hears from it that the view is about to go. */
  closing?: () => void;
}
