/*
 * Holds a single container whose modules all hear the game's two update events. A start runs load
 * for the modules and then, in a second pass, start. A restart first stops and unloads them, then
 * goes through start again.
 */
import { sGGame } from './g_game';
import { sGGameEvent } from './g_game_event';
import { GModel } from './g_model';

/** The container of the view-models. */
export class GViewModel extends GModel {
  private static instance?: GViewModel;

  static getInstance(): GViewModel {
    GViewModel.instance ??= new GViewModel();
    return GViewModel.instance;
  }

  isStarted = false;

  protected override onInit(): void {
    sGGame.on(sGGameEvent.update, (dt: number) => this.forEachModule('update', dt), this);
    sGGame.on(sGGameEvent.update1, (seconds: number) => this.forEachModule('update1', seconds), this);
  }

  /** Loads and starts all view-models. A second call restarts them. */
  start(): void {
    if (this.isStarted) {
      this.restart();
      return;
    }
    this.forEachModule('load');
    this.forEachModule('start');
    this.isStarted = true;
  }

  restart(): void {
    this.forEachModule('stop');
    this.forEachModule('unload');
    // Must be cleared before start is called. Otherwise start would call restart again, without
    // end.
    this.isStarted = false;
    this.start();
  }
}

export const sGViewModel = GViewModel.getInstance();
