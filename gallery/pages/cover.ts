import { landAhead } from '../../src/battle/land_ahead';
import { sAvatarConfig } from '../../src/data/avatar_config';
import { node, use } from '../../src/engine/build';
import sceneLoading from '../../src/shell/login/prefabs/common/scene_loading';
import { SceneLoadingUI } from '../../src/shell/scene_loading_ui';
import { picturesOfFigures, whenFetched } from '../../src/ui/fetch_pictures';
import { fullScreen } from '../../src/ui/kit';
import { Clock, startModels } from '../models';
import type { Page } from '../page';

/**
 * The loading screen before a battle: "cover?age=8". Age 101 is for the towers, 201 and 202 for the dungeons, and 301 for
 * the arena. "&first" shows it as before the first battle, without any loaded picture of a soldier.
 */
const cover: Page = async (query) => {
  await startModels();
  const age = Number(query.get('age') ?? 1);
  if (!query.has('first')) {
    const { spine } = sAvatarConfig.getEntry(Math.min(age, 8) * 1000 + 1)!;
    await new Promise<void>((fetched) => whenFetched(picturesOfFigures(spine), fetched));
  }
  const made = sceneLoading();
  made.getComponent(SceneLoadingUI)!.showAhead(landAhead(age));
  return node('Canvas', { w: 720, h: 1280 }, fullScreen(), use(Clock), made);
};

export default cover;
