import { type Content, type NodeProps, node, use } from '../engine/build';
import { Camera } from '../engine/components';
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import type { BuildingBase } from './base/building_base';
import type { enumBattleType } from './battle_type';
import { BattleFeel } from './feel/battle_feel';
import { BattleManager } from './field/battle_manager';
import { BattleManagerSpawner } from './field/battle_manager_spawner';
import { MapCamera } from './map/map_camera';
import { MapManager } from './map/map_manager';

interface GroundPlan {
  battleModeType: enumBattleType;
  /** True for a short lane. The camera then doesn't follow the first soldier. */
  isSmall: boolean;
  /** Each base must have its own node. */
  bases: { player: BuildingBase; enemy: BuildingBase };
  /** The points where the soldiers of both sides appear. */
  spawns: { player: NodeProps; enemy: NodeProps };
  background?: Node;
  zoom?: number;
  view?: Partial<MapCamera>;
  warnningAnim?: BattleManager['warnningAnim'];
}

interface BattleGround {
  /** Parent of all nodes that the battle camera draws. */
  field: Node;
  /** The camera's image is centred on this node. */
  viewport: Node;
  camera: Camera;
  mapCamera: MapCamera;
  battleManager: BattleManager;
  /** Components that run the battle. Add them to the root node of the screen. */
  managers: Content;
}

/** Builds the lane with both bases, its camera and the components that run the battle. */
export function battleGround({
  bases,
  spawns,
  background = node('background'),
  zoom = 1,
  view,
  ...battle
}: GroundPlan): BattleGround {
  const spawnPositionNodeOfPlayer = node('spawn_player', spawns.player);
  const spawnPositionNodeOfEnemy = node('spawn_enemy', spawns.enemy);
  const unitRoot = node('unit_root', {}, bases.player.node, bases.enemy.node);
  const numberRoot = node('number_root');
  const viewport = node('viewport');
  const camera = use(Camera, { zoom, viewport });
  const cameraRoot = node('camera_root', {}, node('camera', {}, camera));
  const field = node(
    'field',
    {},
    background,
    spawnPositionNodeOfPlayer,
    spawnPositionNodeOfEnemy,
    unitRoot,
    numberRoot,
    cameraRoot,
  );
  camera.view = field;
  const mapCamera = use(MapCamera, { ...view, cameraRoot, camera });
  const mapManager = use(MapManager, { mapCamera, mapRoot: background });
  const battleManager = use(BattleManager, {
    ...battle,
    unitRoot,
    numberRoot,
    mapManager,
    playerBuildingBase: bases.player,
    enemyBuildingBase: bases.enemy,
    spawnPositionNodeOfPlayer,
    spawnPositionNodeOfEnemy,
  });
  const managers = [
    mapCamera,
    mapManager,
    battleManager,
    use(BattleManagerSpawner, { battleManager }),
    director.isWatched && use(BattleFeel, { field: battleManager }),
  ];
  return { field, viewport, camera, mapCamera, battleManager, managers };
}
