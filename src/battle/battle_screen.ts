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

/** Measured from the middle of the field. */
interface Lane {
  /** Where soldiers come from. */
  spawnX: number;
  /** Where the gates of the bases are. */
  baseX: number;
}

/**
 * Ten seconds on foot to the middle. The bases stand before the points from which their soldiers come. Stage 10 hangs on
 * it, whose enemies are given: with less than 80 between, good players lose it again and again.
 */
const longLane: Lane = { spawnX: 500, baseX: 400 };
/**
 * Enemies are in sight after five seconds, on the longest phones too. Soldiers come out of the gates: so nobody strikes
 * a base as long as somebody defends it.
 */
export const shortLane: Lane = { spawnX: 300, baseX: 300 };
/** How far behind a gate the land may be seen. */
const landDepth = 300;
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

interface SmallLane {
  player: number;
  enemy: number;
  /** Seen from farther away, more of them have room. */
  zoom?: number;
  /** The view rests on the middle of the lane, and does not go where the soldiers are. */
  rests?: boolean;
}

interface BattleScreenParts {
  /** What stands above the lane. */
  content?: Content;
  lane?: Lane;
  /** Where both sides come from on a lane that is seen at once: the player only watches. */
  smallLane?: SmallLane;
  /** How far above the lower edge the soldiers walk, for screens without buttons there. */
  laneY?: number;
}

/** The screen of a battle: the land with both bases under a moving camera, and the player's buttons above it. */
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
  // What the guide speaks of: those who fight, and the base.
  const fight = node(
    'guide',
    { y: laneTop - height / 2 + 126 * zoom, w: 680, h: 353 * zoom },
    use(Widget, { left: 20, right: 20 }),
  );
  // `fight` is its child, because the guide's nodes listen to touches: a drag that begins there moves the map as well.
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
    !!smallLane && use(ViewBetween, { field: battleManager, mapCamera, staysInMiddle: smallLane.rests }),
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
