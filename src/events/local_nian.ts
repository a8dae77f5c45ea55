import { GModule } from '../framework/g_module';

/** The new-year event is closed. */
export class LocalNian extends GModule {
  isSystemOpened(): boolean {
    return false;
  }
}
