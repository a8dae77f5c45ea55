import { GModule } from '../framework/g_module';
import { sThirdPlatformUtil } from './third_platform_util';

/** Lets the player share the game. */
export class VMShare extends GModule {
  /** `done` is called only if the game was shared. */
  share(title: string, query = '', image = '', done?: () => void): void {
    sThirdPlatformUtil.share(title, query, image, (ok) => {
      if (ok) done?.();
    });
  }
}
