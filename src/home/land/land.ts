import { node } from '../../engine/build';
import { Component } from '../../engine/component';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import { sGGame } from '../../framework/g_game';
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
/** What a building needs besides its walls: the texts below, and the bubble above its roof. */
const writing = 144;
/** The highest roof in the units of its picture. */
const highest = 202;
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
  /** Size of the buildings. */
  scale = 1;
  private plan!: LandPlan;

  override onLoad(): void {
    const { inited } = sGGame.localModel;
    const age = inited ? sGGame.localModel.getModule(LocalBuildingPackage).getCurrentAge() : 1;
    this.plan = landPlans[age];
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

  private fit(): void {
    const more = Math.max(0, (this.node.parent?.height ?? designHeight) - designHeight);
    const top = first - more * lowered;
    const stretch = (top - last + more / 2 - screen.covered.bottom) / (first - last);
    const shift = top - first * stretch + raised;
    for (const each of this.ground) {
      each.y = shift;
      each.scaleY = stretch;
    }
    const { places } = this.plan;
    this.scale = Math.min(largest, (roomOf(places) * stretch - writing) / highest);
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

/** Height that the buildings leave each other. */
function roomOf(places: Vec2[]): number {
  const heights = places.flatMap((a) =>
    places.filter((b) => a.y > b.y && Math.abs(a.x - b.x) < columnWidth).map((b) => a.y - b.y),
  );
  return Math.min(...heights);
}
