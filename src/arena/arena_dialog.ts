import { Component } from '../engine/component';

/** A dialog that shows, or calls back, what its opener gives it before it enters the scene. */
export abstract class ArenaDialog<Given extends unknown[] = never> extends Component {
  abstract init(...given: Given): void;
}
