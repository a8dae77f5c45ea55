import { GModule } from '../framework/g_module';

/** The new-year event is closed. */
export class VMNian extends GModule {
  hasAnythingToDo(): boolean {
    return false;
  }
}
