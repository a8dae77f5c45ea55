import { GModule } from '../framework/g_module';

/** The arena opens in a later version. */
export class VMArena extends GModule {
  hasAnythingToDo(): boolean {
    return false;
  }
}
