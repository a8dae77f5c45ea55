import { type Content, node, use } from '../engine/build';
import { Camera, progress, Widget } from '../engine/components';
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { screen } from '../engine/screen';
import { fullScreen, look, patch, plainText } from '../ui/kit';
import { BuildingBase } from './base/building_base';
import { BattleBackground } from './battle_background';
import type { enumBattleType } from './battle_type';
import { debugButtons } from './debug/battle_debug_buttons';
import { BattleFeel } from './feel/battle_feel';
import { SkyLife } from './feel/sky_life';
import { BattleManager } from './field/battle_manager';
import { BattleManagerSpawner } from './field/battle_manager_spawner';
import { nameBattleForGuide } from './hud/name_for_guide';
import { BattleManagerLockZone } from './map/battle_manager_lock_zone';
import { MapCamera } from './map/map_camera';
import { MapManager } from './map/map_manager';
import { MapScrollView } from './map/map_scroll_view';
import { ViewAhead } from './map/view_ahead';
import { UnitHealthUI } from './unit/unit_health_ui';
import { warningBanner } from './warning_banner';

/** Half the way from one spawn point to the other: ten seconds on foot. */
const spawnX = 500;
/**
 * The bases stand before the points from which their soldiers come. Stage 10 hangs on it, whose enemies are given: with
 * less than 80 between, good players lose it again and again.
 */
const baseX = 400;
/** How far beyond the bases the land may be seen. */
const landX = 700;
/** On a phone the soldiers would be too small otherwise. */
const leastZoom = 1.4;
/** On a long one the view is closer: a soldier is a tenth of its height. */
const getZoom = (screenHeight: number): number => Math.max(leastZoom, screenHeight / 950);
/** The soldiers walk so far above the lower edge: clear of the buttons, and higher on a long phone. */
const laneHeight = (screenHeight: number): number => Math.max(360, screenHeight * 0.31);
/** Longer than any way of the view, also when the last waves come: it glides and never leaps. */
const smoothRadius = 5000;

/** The view reaches so much farther ahead of the followed soldier than behind him. */
const lookAhead = 75;

/** The sky ends so far above the lane. */
const landHeight = 1190;
/** `laneY` of a battle that the player only watches. */
export const watchedLaneY = (): number => {
  const { height } = screen.visibleSize;
  return Math.max(height * 0.25, height - landHeight);
};

interface BattleScreenParts {
  /** What stands above the lane. */
  content?: Content;
  /** Where both sides come from on a lane that is seen at once, without a view that moves. */
  smallLane?: { player: number; enemy: number };
  /** How far above the lower edge the soldiers walk, for screens without buttons there. */
  laneY?: number;
}

/** The screen of a battle: the land with both bases under a moving camera, and the player's buttons above it. */
export function battleScreen(
  name: string,
  battleModeType: enumBattleType,
  { content, smallLane, laneY }: BattleScreenParts,
): Node {
  const warning = smallLane ? null : warningBanner();
  const lane = smallLane ?? { player: -spawnX, enemy: spawnX };
  const spawnPositionNodeOfPlayer = node('spawn_player', { x: lane.player });
  const spawnPositionNodeOfEnemy = node('spawn_enemy', { x: lane.enemy });
  const playerBuildingBase = base('base_player', -baseX);
  const enemyBuildingBase = base('base_enemy', baseX);
  const unitRoot = node('unit_root', {}, playerBuildingBase.node, enemyBuildingBase.node);
  const numberRoot = node('number_root');
  const { height } = screen.visibleSize;
  const zoom = smallLane ? leastZoom : getZoom(height);
  const laneTop = laneY ?? laneHeight(height);
  const viewY = (height / 2 - laneTop) / zoom;
  const ahead = smallLane ? 0 : lookAhead;
  const mapZone = node('map_zone', { x: -landX - ahead, y: viewY, w: landX * 2, anchor: [0, 0] });
  const viewport = node('viewport', { x: -ahead * zoom });
  const camera = use(Camera, { zoom, viewport });
  const cameraRoot = node('camera_root', {}, node('camera', {}, camera));
  const background = node('background', {}, use(BattleBackground));
  const sky = node('sky');
  const field = node(
    'field',
    {},
    background,
    sky,
    spawnPositionNodeOfPlayer,
    spawnPositionNodeOfEnemy,
    unitRoot,
    numberRoot,
    mapZone,
    cameraRoot,
  );
  camera.view = field;
  const mapCamera = use(MapCamera, { cameraRoot, camera, smooth: true, fixedRadius: 50, smoothRadius });
  if (ahead) viewport.addComponent(use(ViewAhead, { mapCamera, distance: ahead * zoom }));
  const mapManager = use(MapManager, { mapCamera, mapRoot: background });
  const battleManager = use(BattleManager, {
    battleModeType,
    isSmall: !!smallLane,
    unitRoot,
    numberRoot,
    mapManager,
    playerBuildingBase,
    enemyBuildingBase,
    spawnPositionNodeOfPlayer,
    spawnPositionNodeOfEnemy,
    warnningAnim: warning,
  });
  if (director.isWatched) sky.addComponent(use(SkyLife, { field: battleManager, camera }));
  const mapScroll = node('map_scroll', { w: 720, h: 1280 }, fullScreen());
  const root = node(
    name,
    { w: 720, h: 1280 },
    fullScreen(),
    mapCamera,
    mapManager,
    use(BattleManagerLockZone, { mapCamera, mapZone }),
    battleManager,
    use(BattleManagerSpawner, { battleManager }),
    director.isWatched && use(BattleFeel, { field: battleManager }),
    field,
    viewport,
    mapScroll,
    // What the guide speaks of: those who fight, and the base.
    node(
      'guide',
      { y: laneTop - height / 2 + 126 * zoom, w: 680, h: 353 * zoom },
      use(Widget, { left: 20, right: 20 }),
    ),
    !smallLane && use(MapScrollView, { camera: mapCamera, nodeTouch: mapScroll }),
    content,
    debugButtons(),
    warning?.node,
  );
  return nameBattleForGuide(root);
}

/** A base whose health bar hangs over its towers. */
function base(name: string, x: number): BuildingBase {
  const skinRoot = node('skin');
  const building = use(BuildingBase, { skinRoot });
  const fill = patch('fill', 'images/battle/life', { x: -72, w: 144, h: 14, anchor: [0, 0.5] });
  const hpLabel = plainText('hp', '', { y: 22, w: 120, h: 30, size: 26, color: look.white });
  const hpProgressBar = progress(
    'health',
    { x: x < 0 ? -110 : 110, y: 320, bar: fill, totalLength: 144 },
    patch('back', 'images/battle/life_back', { w: 152, h: 22 }),
    fill,
    hpLabel,
  );
  const health = use(UnitHealthUI, { hpProgressBar, hpBarSprite: fill, hpLabel });
  // Behind the soldiers who strike it.
  health.unitNode = node(name, { x, z: -60 }, building, health, skinRoot, hpProgressBar);
  return building;
}
