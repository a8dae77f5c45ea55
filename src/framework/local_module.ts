import type { GLocalModel } from './g_local_model';
import { GModule } from './g_module';

/** A model of the player's progress. It keeps its data in a `SaveTable`. */
export abstract class LocalModule extends GModule {
  /** The container. Finds other models: `this.localModel.getModule(LocalCurrency)`. */
  get localModel(): GLocalModel {
    return this.model as GLocalModel;
  }
}
