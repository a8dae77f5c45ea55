import type { Component } from '../engine/component';
import type { Button } from '../engine/components';
import type { Node } from '../engine/node';

/** A button that a feature adds to the home page. */
export interface HomeButton {
  /** Creates the button. `page` is needed for `nameForGuide`. */
  make?(page: Node): HomeButtonParts;
  /** True if the feature has a button in the drawer now. The drawer's arrow appears with the first one, and stays. */
  canShow?(): boolean;
  /** True shows the red mark on the drawer's arrow. */
  hasWork?(): boolean;
}

export interface HomeButtonParts {
  /** Handles taps on the buttons, and shows or hides them. Its own node stays active. */
  view: Component;
  drawer?: Button;
  /** Below the drawer's arrow, visible while the drawer is closed too. */
  side?: Button;
}
