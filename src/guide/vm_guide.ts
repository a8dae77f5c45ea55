import { GModule } from '../framework/g_module';

/** The tutorial comes in a later version: no guide is ever open. */
export class VMGuide extends GModule {
  isGuideOpened(): boolean {
    return false;
  }
}
