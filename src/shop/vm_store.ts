import { GModule } from '../framework/g_module';

/** The shop opens in a later version. */
export class VMStore extends GModule {
  canShowButton(): boolean {
    return false;
  }

  /** 0 when something can be had for nothing. */
  checkAnyThingToDo(): number {
    return 1;
  }
}
