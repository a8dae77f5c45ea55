import { director } from '../engine/director';
import { sGAppEvent } from './g_app_event';
import { GClientModel } from './g_client_model';
import { GDeviceModel } from './g_device_model';
import { GEventTarget } from './g_event_target';
import { sGGameEvent } from './g_game_event';
import { GLocalModel } from './g_local_model';
import { Ticker } from './ticker';

/** The hub: every event of the game travels on it, and it drives the models frame by frame. */
export class GGame extends GEventTarget {
  private static instance?: GGame;

  static getInstance(): GGame {
    GGame.instance ??= new GGame();
    return GGame.instance;
  }

  /** What the game server holds of this player. */
  readonly clientModel = new GClientModel();
  /** The player's own save. */
  readonly localModel = new GLocalModel(this);
  /** What belongs to the device, whoever plays. */
  readonly deviceModel = new GDeviceModel(this);
  /** Log in again quietly after a lost connection, without busy indicators. */
  weakLoginMode = true;
  /** Factor on the frame time of the hub and the models; the game clock does not follow it. */
  timeScale = 1;

  private inited = false;
  private readonly second = new Ticker(1, (seconds) => this.emit(sGGameEvent.update1, seconds));
  private readonly fiveSeconds = new Ticker(5, (seconds) => this.emit(sGGameEvent.update5, seconds));

  /** Loads the saves, starts the models and joins the frame loop. Only the first call acts and answers true. */
  init(): boolean {
    if (this.inited) return false;
    this.inited = true;
    director.on(sGAppEvent.beforeUpdate, this.update, this);
    director.on(sGAppEvent.lateUpdate, this.lateUpdate, this);
    this.clientModel.init();
    this.localModel.init();
    this.deviceModel.init();
    return true;
  }

  private update(frameTime: number): void {
    const dt = frameTime * this.timeScale;
    this.emit(sGGameEvent.beforeUpdate, dt);
    this.emit(sGGameEvent.update, dt);
    this.clientModel.update(dt);
    this.localModel.update(dt);
    this.deviceModel.update(dt);
    this.second.add(dt);
    this.fiveSeconds.add(dt);
    this.emit(sGGameEvent.afterUpdate, dt);
  }

  private lateUpdate(): void {
    this.clientModel.lateUpdate();
    this.localModel.lateUpdate();
    this.deviceModel.lateUpdate();
    this.emit(sGGameEvent.lateUpdate);
  }
}

export const sGGame = GGame.getInstance();
