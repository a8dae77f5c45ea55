import { GModel } from './g_model';
import { Ticker } from './ticker';

/** A container that `sGGame` updates in every frame. */
export abstract class GTickingModel extends GModel {
  private readonly second = new Ticker(1, (seconds) => {
    if (this.running) this.everySecond(seconds);
  });
  private readonly fiveSeconds = new Ticker(5, (seconds) => {
    if (this.running) this.forEachModule('update5', seconds);
  });

  /** False stops the updates of the modules. The seconds are still counted. */
  protected abstract get running(): boolean;

  update(dt: number): void {
    if (this.running) this.forEachModule('update', dt);
    this.second.add(dt);
    this.fiveSeconds.add(dt);
  }

  lateUpdate(): void {
    if (this.inited) this.forEachModule('lateUpdate');
  }

  protected everySecond(seconds: number): void {
    this.forEachModule('update1', seconds);
  }
}
