import { sSoldierConfig } from '../data/soldier_config';
import type { PrefabFamily } from '../engine/assets';
import { node, use } from '../engine/build';
import { Figure } from '../engine/figure/figure';
import type { Node } from '../engine/node';
import { SpinePlayer } from '../ui/widgets/spine_player';

/** What the soldiers shoot and throw: a figure that flies along +x. */
const bullets: PrefabFamily = {
  paths: Object.values(sSoldierConfig.config).flatMap(({ bullet }) => bullet ?? []),
  make: makeBullet,
};

function makeBullet(path: string): Node {
  const name = path.slice(path.lastIndexOf('/') + 1);
  const player = use(SpinePlayer);
  player.init(`spine/bullet/${name}`, ['fly'], 1, null, true);
  return node(name, {}, node('spine', {}, use(Figure), player));
}

export default [bullets];
