import { director } from '../engine/director';
import { sGAppEvent } from './g_app_event';
import { GClientModel } from './g_client_model';
import { GDeviceModel } from './g_device_model';
import { GEventTarget } from './g_event_target';
import { sGGameEvent } from './g_game_event';
import { GLocalModel } from './g_local_model';
import { Ticker } from './ticker';

/** Emits all events of the game, and updates the models in every frame. */
export class GGame extends GEventTarget {
  private static instance?: GGame;

  static getInstance(): GGame {
    GGame.instance ??= new GGame();
    return GGame.instance;
  }

  readonly clientModel = new GClientModel();
  /** The models of the player's save. */
  readonly localModel = new GLocalModel(this);
  /** The models of the device's own save. */
  readonly deviceModel = new GDeviceModel(this);
  /** True if the player may play without the game server. Lost connections are then restored without a busy indicator. */
  weakLoginMode = true;
  /** Factor for the frame time of all updates. It doesn't change `sGTime`. */
  timeScale = 1;

  private inited = false;
  private readonly second = new Ticker(1, (seconds) => this.emit(sGGameEvent.update1, seconds));
  private readonly fiveSeconds = new Ticker(5, (seconds) => this.emit(sGGameEvent.update5, seconds));

  /** Loads the saves, starts the models and begins the updates. Returns true for the first call; later ones do nothing. */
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
