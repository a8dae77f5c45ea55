/** A state of an owner, for example of a unit. Subclasses override the methods that they need. */
export class GFSMState<Owner = any> {
  onEnter(_owner: Owner): void {}
  onUpdate(_owner: Owner, _dt: number): void {}
  onExit(_owner: Owner): void {}
}

/** A state machine that can return to the previous state. */
export class GFSM<Owner = any> {
  currentState: GFSMState<Owner> | null = null;
  previousState: GFSMState<Owner> | null = null;
  /** Seconds in the current state. */
  currentStatePassTime = 0;

  update(owner: Owner, dt: number): void {
    if (!this.currentState) return;
    this.currentStatePassTime += dt;
    this.currentState.onUpdate(owner, dt);
  }

  /** `callback` runs after `onExit` of the old state and before `onEnter` of the new one. */
  changeState(
    owner: Owner,
    next: GFSMState<Owner> | null,
    callback?: (next: GFSMState<Owner> | null) => void,
  ): GFSMState<Owner> | null {
    this.currentState?.onExit(owner);
    this.previousState = this.currentState;
    callback?.(next);
    this.currentState = next;
    if (next) {
      this.currentStatePassTime = 0;
      next.onEnter(owner);
    }
    return next;
  }

  revertToPreviousState(owner: Owner): void {
    if (!this.previousState) return;
    this.changeState(owner, this.previousState);
    this.previousState = null;
  }
}
