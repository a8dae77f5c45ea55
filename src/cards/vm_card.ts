import { GModule } from '../framework/g_module';

/** The card screens open in a later version. */
export class VMCard extends GModule {
  pullHasReddot(): boolean {
    return false;
  }

  freePullHasReddot(): boolean {
    return false;
  }

  skillCardPackageHasReddot(): boolean {
    return false;
  }

  soldierCardPackageHasReddot(): boolean {
    return false;
  }
}
