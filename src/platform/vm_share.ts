import { GModule } from '../framework/g_module';
import { sThirdPlatformUtil } from './third_platform_util';

/** Lets the player tell others of the game. */
export class VMShare extends GModule {
  /** Calls back only when the game was really shared. */
  share(title: string, query = '', image = '', done?: () => void): void {
    sThirdPlatformUtil.share(title, query, image, (ok) => {
      if (ok) done?.();
    });
  }
}
