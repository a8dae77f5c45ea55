import { Component } from '../engine/component';

/** A dialog that gets its data from `init()`, which is called before the dialog enters the scene. */
export abstract class ArenaDialog<Given extends unknown[] = never> extends Component {
  abstract init(...given: Given): void;
}
