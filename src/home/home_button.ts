import type { Component } from '../engine/component';
import type { Button } from '../engine/components';
import type { Node } from '../engine/node';

/** What a feature gives the home page: its button, and what the drawer's arrow asks. */
export interface HomeButton {
  /** Makes the button. The page is for `nameForGuide`. */
  make?(page: Node): HomeButtonParts;
  /** Whether the feature has something in the drawer. The arrow comes with the first one that does, and stays. */
  canShow?(): boolean;
  /** Lets the arrow wear the red mark. */
  hasWork?(): boolean;
}

export interface HomeButtonParts {
  /** Answers the buttons and switches their nodes on and off. It lives on while they are hidden. */
  view: Component;
  /** Stands in the drawer. */
  drawer?: Button;
  /** Stands below the arrow, always in sight. */
  side?: Button;
}
