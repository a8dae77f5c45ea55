import { LocalModule } from '../framework/local_module';
import { i18n } from '../ui/i18n';

/** The player as others in the arena see him. The arena opens in a later version, and names come with it. */
export class LocalArena extends LocalModule {
  getName(): string {
    return i18n.t('arena.ownTribe');
  }

  /** A guardian; 0 is none. */
  getHead(): number {
    return 0;
  }
}
