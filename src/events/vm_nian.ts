import { GModule } from '../framework/g_module';

/** The new-year event is closed, and has no screen. */
export class VMNian extends GModule {
  hasAnythingToDo(): boolean {
    return false;
  }

  openMainUI(): void {}
}
