import { LocalModule } from '../framework/local_module';

/** The new-year event is closed. */
export class LocalNian extends LocalModule {
  isSystemOpened(): boolean {
    return false;
  }
}
