import type { GLocalModel } from './g_local_model';
import { GModule } from './g_module';

/** A part of the player's progress. What it keeps stands in a `SaveTable`. */
export abstract class LocalModule extends GModule {
  /** Where it finds the others: `this.localModel.getModule(LocalCurrency)`. */
  get localModel(): GLocalModel {
    return this.model as GLocalModel;
  }
}
