import { Component } from '../engine/component';

/** Holds the name of a screen or pop-up. */
export class GUITopUI extends Component {
  uiName = '';
  /** @internal Called before the view is closed. */
  closing?: () => void;
}
