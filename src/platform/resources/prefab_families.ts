import type { PrefabFamily } from '../../engine/assets';
import { privacyPage } from '../privacy_page';

/** The privacy page has the short path "Bg". */
const families: PrefabFamily[] = [{ paths: ['Bg'], make: privacyPage }];
export default families;
