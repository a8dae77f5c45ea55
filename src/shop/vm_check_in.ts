import { GModule } from '../framework/g_module';

/** The check-in opens in a later version. */
export class VMCheckIn extends GModule {
  canShowButton(): boolean {
    return false;
  }

  hasAnythingToDo(): boolean {
    return false;
  }
}
