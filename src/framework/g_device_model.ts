import type { GEventTarget } from './g_event_target';
import type { Tables } from './g_game_data';
import { sGGameDataType } from './g_game_data_type';
import { GSavedModel } from './g_saved_model';

/** Models whose data belongs to the device, not to a player. Runs and saves from start-up on. */
export class GDeviceModel extends GSavedModel {
  constructor(events: GEventTarget) {
    super(events, sGGameDataType.device, 'device', ['load', 'fix', 'start']);
  }

  get deviceData(): Tables {
    return this.tables!;
  }

  protected get running(): boolean {
    return this.inited;
  }
}
