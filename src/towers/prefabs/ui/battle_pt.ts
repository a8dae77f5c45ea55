import { BuildingBase } from '../../../battle/base/building_base';
import { enumBattleType } from '../../../battle/battle_type';
import { BattleFeel } from '../../../battle/feel/battle_feel';
import { BattleManager } from '../../../battle/field/battle_manager';
import { BattleManagerSpawner } from '../../../battle/field/battle_manager_spawner';
import { nameBattleForGuide } from '../../../battle/hud/name_for_guide';
import { MapCamera } from '../../../battle/map/map_camera';
import { MapManager } from '../../../battle/map/map_manager';
import { node, use } from '../../../engine/build';
import { Camera } from '../../../engine/components';
import { director } from '../../../engine/director';
import type { Node } from '../../../engine/node';
import { fullScreen } from '../../../ui/kit';
import { floorHeight, floorY, heroStage, laneHeight } from '../../xbjq/hero_stage';

/** Where hero and enemies come onto the floor. */
const [heroX, enemyX] = [-200, 150];
/** The bases stand behind the doors. */
const baseX = 460;

/** Nobody sees it, and nobody comes as far. */
class UnseenBase extends BuildingBase {
  override setSkin(): void {}
}

/** The fighters of the hero's tower, on the floor that the player sees behind them. */
export default function battlePt(): Node {
  const playerBuildingBase = use(UnseenBase);
  const enemyBuildingBase = use(UnseenBase);
  const unitRoot = node(
    'unit_root',
    {},
    node('base_player', { x: -baseX, y: laneHeight }, playerBuildingBase),
    node('base_enemy', { x: baseX, y: laneHeight }, enemyBuildingBase),
  );
  const spawnPositionNodeOfPlayer = node('spawn_player', { x: heroX, y: laneHeight });
  const spawnPositionNodeOfEnemy = node('spawn_enemy', { x: enemyX, y: laneHeight });
  const numberRoot = node('number_root');
  const viewport = node('viewport');
  const camera = use(Camera, { viewport });
  const cameraRoot = node('camera_root', {}, node('camera', {}, camera));
  const mapRoot = node('background');
  const field = node(
    'field',
    {},
    mapRoot,
    spawnPositionNodeOfPlayer,
    spawnPositionNodeOfEnemy,
    unitRoot,
    numberRoot,
    cameraRoot,
  );
  camera.view = field;
  const mapCamera = use(MapCamera, { cameraRoot, camera });
  const mapManager = use(MapManager, { mapCamera, mapRoot });
  const battleManager = use(BattleManager, {
    battleModeType: enumBattleType.xbjq,
    isSmall: true,
    unitRoot,
    numberRoot,
    mapManager,
    playerBuildingBase,
    enemyBuildingBase,
    spawnPositionNodeOfPlayer,
    spawnPositionNodeOfEnemy,
  });
  const area = { y: laneHeight, w: 700, h: floorHeight };
  return nameBattleForGuide(
    node(
      'battle_pt',
      { w: 720, h: 1280 },
      fullScreen(),
      mapCamera,
      mapManager,
      battleManager,
      use(BattleManagerSpawner, { battleManager }),
      director.isWatched && use(BattleFeel, { field: battleManager }),
      heroStage(
        'stage',
        node(
          'floor',
          { y: floorY(1) },
          field,
          viewport,
          node('map_scroll', area),
          node('main_ui'),
          node('guide', area),
        ),
      ),
    ),
  );
}
