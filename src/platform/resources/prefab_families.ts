import type { PrefabFamily } from '../../engine/assets';
import { privacyPage } from '../privacy_page';

/** The privacy page is asked for by this short name. */
const families: PrefabFamily[] = [{ paths: ['Bg'], make: privacyPage }];
export default families;
