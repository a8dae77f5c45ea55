import { node } from '../../engine/build';
import { Component } from '../../engine/component';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import { sGGame } from '../../framework/g_game';
import { roofOf } from '../building_picture';
import type { LocalBuilding } from '../local_building';
import { LocalBuildingPackage } from '../local_building_package';
import { depthOf } from './depth';
import { type LandPlan, landPlans } from './land_plans';

/** Height of the design, for which the plans are made. */
const designHeight = 1280;
/** The first and the last row of buildings on that height. */
const [first, last] = [230, -308];
/** What a taller screen adds below its middle belongs to the buildings; above it the land behind them is seen. */
const lowered = 0.15;
/** Below a building more is written than above it. */
const raised = 10;
/** How far below a building its plate ends, and its button. */
const [plate, writing] = [61, 101];
/** What the page's panels take of the height. */
const panels = 212;
/** Buildings beside each other are as wide as this lets them be. */
const largest = 0.96;
/** Nearer than this, one of two buildings stands above the other. */
const columnWidth = 180;
/** Ways go on beyond the edges of the screen, but nobody stands there. */
const seen = 340;
/** Places where people stop and look around lie so far from the way. */
const stops: Vec2[] = [
  { x: -14, y: 8 },
  { x: 14, y: -6 },
];

/**
 * The lie of the land: gives each building the place that it has in the player's age, and makes use of tall screens.
 * The ground stretches; what stands on it moves apart and grows as far as there is room.
 */
export class Land extends Component {
  /** The painted ground, and the ways on it. */
  ground: Node[] = [];
  /** By type: the buildings, and what is written around them. */
  houses: Node[] = [];
  signs: Node[] = [];
  /** Each becomes a way with its stops, for the people. */
  paths: Node[] = [];
  people: Node[] = [];
  /** Size of the buildings. */
  scale = 1;
  private plan!: LandPlan;
  /** By type. */
  private buildings: LocalBuilding[] = [];

  override onLoad(): void {
    const home = sGGame.localModel.inited ? sGGame.localModel.getModule(LocalBuildingPackage) : null;
    const age = home?.getCurrentAge() ?? 1;
    this.plan = landPlans[age];
    this.buildings = home?.getAgeBuildings(age) ?? [];
    this.paths.forEach((path, i) => {
      this.plan.ways[i % this.plan.ways.length].forEach((point, j) => {
        path.addChild(
          node(
            `point${j + 1}`,
            point,
            Math.abs(point.x) < seen && stops.map((stop, k) => node(`key${k + 1}`, stop)),
          ),
        );
      });
    });
  }

  override onEnable(): void {
    this.node.parent?.on('size-changed', this.fit, this);
    this.fit();
  }

  override onDisable(): void {
    this.node.parent?.off('size-changed', this.fit, this);
  }

  /** From a building's foot up to what is written below the next one, or to the page's panels. */
  roomAbove(building: LocalBuilding): number {
    const own = this.signs[building.getBuildingType() - 1];
    const edges = this.signs.flatMap((sign, i) =>
      isAbove(sign, own) ? sign.y - (this.buildings[i]?.isLevelFull() ? plate : writing) : [],
    );
    return Math.min(this.height / 2 - screen.covered.top - panels, ...edges) - own.y;
  }

  private get height(): number {
    return this.node.parent?.height ?? designHeight;
  }

  private fit(): void {
    const more = Math.max(0, this.height - designHeight);
    const top = first - more * lowered;
    const stretch = (top - last + more / 2 - screen.covered.bottom) / (first - last);
    const shift = top - first * stretch + raised;
    for (const each of this.ground) {
      each.y = shift;
      each.scaleY = stretch;
    }
    const { places } = this.plan;
    const highest = Math.max(0, ...this.buildings.map((each) => roofOf(each, each.getMaxLevel())));
    this.scale = Math.min(largest, (roomOf(places) * stretch - writing) / highest);
    for (const each of this.people) each.scale = this.scale;
    places.forEach(({ x, y }, i) => {
      const place = { x, y: y * stretch + shift };
      const [house, sign] = [this.houses[i], this.signs[i]];
      if (!house) return;
      house.position = sign.position = place;
      house.scale = this.scale;
      house.zIndex = depthOf(place.y);
    });
  }
}

const isAbove = (a: Vec2, b: Vec2): boolean => a.y > b.y && Math.abs(a.x - b.x) < columnWidth;

/** Height that the buildings leave each other. */
function roomOf(places: Vec2[]): number {
  const heights = places.flatMap((a) => places.filter((b) => isAbove(a, b)).map((b) => a.y - b.y));
  return Math.min(...heights);
}
