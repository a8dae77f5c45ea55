import { type Content, node, use } from '../engine/build';
import { progress, Widget } from '../engine/components';
import { director } from '../engine/director';
import type { Node } from '../engine/node';
import { screen } from '../engine/screen';
import { fullScreen, look, patch, plainText } from '../ui/kit';
import { BuildingBase } from './base/building_base';
import { BattleBackground } from './battle_background';
import { battleGround } from './battle_ground';
import type { enumBattleType } from './battle_type';
import { debugButtons } from './debug/battle_debug_buttons';
import { SkyLife } from './feel/sky_life';
import { nameBattleForGuide } from './hud/name_for_guide';
import { BattleManagerLockZone } from './map/battle_manager_lock_zone';
import { MapScrollView } from './map/map_scroll_view';
import { ViewAhead } from './map/view_ahead';
import { ViewBetween } from './map/view_between';
import { UnitHealthUI } from './unit/unit_health_ui';
import { warningBanner } from './warning_banner';

/** Distances from the middle of the field. */
interface Lane {
  /** The spawn points. */
  spawnX: number;
  /** The gates of the bases. */
  baseX: number;
}

/**
 * Soldiers need ten seconds to reach the middle. The spawn points are behind the bases. Stage 10 needs this: with less
 * than 80 between a base and its spawn point, good players lose it again and again.
 */
const longLane: Lane = { spawnX: 500, baseX: 400 };
/**
 * Enemies are visible within five seconds, on the longest phones too. Soldiers appear at the gates, so a base can't be
 * attacked while it still has defenders.
 */
export const shortLane: Lane = { spawnX: 300, baseX: 300 };
/** Width of the visible land behind each gate. */
const landDepth = 300;
/** With a smaller zoom, the soldiers would be too small on a phone. */
const leastZoom = 1.4;
/** The zoom grows with the screen's height: a soldier is a tenth as high as the screen. */
const getZoom = (screenHeight: number): number => Math.max(leastZoom, screenHeight / 950);
/** Distance of the lane from the lower edge. It leaves room for the buttons, and is larger on a long phone. */
const laneHeight = (screenHeight: number): number => Math.max(360, screenHeight * 0.31);
/** Longer than any distance that the camera moves, so that it always moves smoothly and never jumps. */
const smoothRadius = 5000;

/** Distance between the followed soldier and the middle of the view, which is ahead of him. */
const lookAhead = 75;

/** The background picture covers this much of the screen above the lane. */
const landHeight = 1190;
/** `laneY` of a battle that the player only watches. */
export const watchedLaneY = (): number => {
  const { height } = screen.visibleSize;
  return Math.max(height * 0.25, height - landHeight);
};

interface SmallLane {
  player: number;
  enemy: number;
  /** A smaller zoom shows more soldiers. */
  zoom?: number;
  /** The camera stays on the middle of the lane and doesn't follow the soldiers. */
  staysInMiddle?: boolean;
}

interface BattleScreenParts {
  /** Buttons and other nodes in front of the lane. */
  content?: Content;
  lane?: Lane;
  /** The spawn points of a short lane, for battles that the player only watches. */
  smallLane?: SmallLane;
  /** Distance of the lane from the lower edge, for screens without buttons there. */
  laneY?: number;
}

/** Builds the screen of a battle: the lane with both bases, the camera that moves along it, and the buttons. */
export function battleScreen(
  name: string,
  battleModeType: enumBattleType,
  { content, lane = longLane, smallLane, laneY }: BattleScreenParts,
): Node {
  const warning = smallLane ? null : warningBanner();
  const { spawnX, baseX } = lane;
  const landX = baseX + landDepth;
  const spawns = smallLane ?? { player: -spawnX, enemy: spawnX };
  const { height } = screen.visibleSize;
  const zoom = smallLane ? (smallLane.zoom ?? leastZoom) : getZoom(height);
  const laneTop = laneY ?? laneHeight(height);
  const ahead = smallLane ? 0 : lookAhead;
  const sky = node('sky', { z: 1 });
  const mapZone = node('map_zone', {
    x: -landX - ahead,
    y: (height / 2 - laneTop) / zoom,
    w: landX * 2,
    anchor: [0, 0],
  });
  const { field, viewport, camera, mapCamera, battleManager, managers } = battleGround({
    battleModeType,
    isSmall: !!smallLane,
    bases: { player: base('base_player', -baseX), enemy: base('base_enemy', baseX) },
    spawns: { player: { x: spawns.player }, enemy: { x: spawns.enemy } },
    background: node(
      'background',
      {},
      use(BattleBackground, { size: smallLane ? leastZoom / zoom : 1 }),
      sky,
      mapZone,
    ),
    zoom,
    view: { smooth: true, fixedRadius: smallLane ? 12 : 50, smoothRadius },
    warnningAnim: warning,
  });
  viewport.x = -ahead * zoom;
  if (ahead) viewport.addComponent(use(ViewAhead, { mapCamera, distance: ahead * zoom }));
  if (director.isWatched) sky.addComponent(use(SkyLife, { field: battleManager, camera }));
  // The area that the guide highlights: the soldiers and the base.
  const fight = node(
    'guide',
    { y: laneTop - height / 2 + 126 * zoom, w: 680, h: 353 * zoom },
    use(Widget, { left: 20, right: 20 }),
  );
  // `fight` is a child of the map's node, because guide nodes receive touches. A drag that starts there also moves the map.
  const mapScroll = node('map_scroll', { w: 720, h: 1280 }, fullScreen(), fight);
  const root = node(
    name,
    { w: 720, h: 1280 },
    fullScreen(),
    use(BattleManagerLockZone, { mapCamera, mapZone }),
    managers,
    field,
    viewport,
    mapScroll,
    use(MapScrollView, { camera: mapCamera, nodeTouch: mapScroll }),
    !!smallLane &&
      use(ViewBetween, { field: battleManager, mapCamera, staysInMiddle: smallLane.staysInMiddle }),
    content,
    debugButtons(),
    warning?.node,
  );
  return nameBattleForGuide(root);
}

/** A base with its health bar above it. */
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
  // Behind the soldiers on the ground.
  health.unitNode = node(name, { x, z: -60 }, building, health, skinRoot, hpProgressBar);
  return building;
}
