import type { Component } from './component';

/** The components that run in one phase of the frame, in the order in which they became active. */
export class PhaseList {
  private list: (Component | null)[] = [];
  private places = new Map<Component, number>();

  add(component: Component): void {
    if (this.places.has(component)) return;
    this.places.set(component, this.list.length);
    this.list.push(component);
  }

  remove(component: Component): void {
    const place = this.places.get(component);
    if (place === undefined) return;
    this.list[place] = null;
    this.places.delete(component);
  }

  get size(): number {
    return this.places.size;
  }

  /** Components that are added during a run are visited in the next run. */
  run(visit: (component: Component) => void): void {
    const count = this.list.length;
    for (let i = 0; i < count; i++) {
      const component = this.list[i];
      if (component) visit(component);
    }
    // Removed components leave gaps. Closing them visits the whole array, so it waits until half of it is gaps.
    if (this.list.length > 2 * this.places.size + 16) this.closeGaps();
  }

  private closeGaps(): void {
    this.list = this.list.filter((component) => component);
    this.list.forEach((component, place) => {
      this.places.set(component!, place);
    });
  }
}
