import { GModule } from '../framework/g_module';

/** The sign-up activity is closed. */
export class VMSfyy extends GModule {
  canShowButton(): boolean {
    return false;
  }

  hasReddot(): boolean {
    return false;
  }
}
