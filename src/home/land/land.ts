import { node } from '../../engine/build';
import { Component } from '../../engine/component';
import { director } from '../../engine/director';
import type { Vec2 } from '../../engine/math';
import type { Node } from '../../engine/node';
import { screen } from '../../engine/screen';
import { sGGame } from '../../framework/g_game';
import { roofOf } from '../building_picture';
import type { LocalBuilding } from '../local_building';
import { LocalBuildingPackage } from '../local_building_package';
import { depthOf } from './depth';
import { type LandPlan, landPlans } from './land_plans';

/** The positions in `landPlans` are for this height. */
const designHeight = 1280;
/** y of the first and the last row of buildings in the plans with nine buildings. */
const [firstRow, lastRow] = [230, -308];
/** On a taller screen, the first row moves down by this part of the additional height, to show more background. */
const loweredPart = 0.15;
/** Moves all buildings up, because there are more texts below a building than above it. */
const lift = 10;
/** Distance from a building's foot down to the lower edge of its plate and of its button. */
const [plateBottom, buttonBottom] = [61, 101];
/** Height of the page's panels at the upper edge. */
const panelsHeight = 212;
/** Maximum scale of the buildings. Larger ones would overlap their neighbours. */
const maxScale = 0.96;
/** Two buildings are in the same column if their x differs by less than this. */
const columnWidth = 180;
/** The roads continue beyond the edges of the screen. People only stop where x is from `-visibleX` to `visibleX`. */
const visibleX = 340;
/** Positions where people stop, relative to a point of the road. */
const stops: Vec2[] = [
  { x: -14, y: 8 },
  { x: 14, y: -6 },
];

/**
 * Puts each building of the home map at its position in the player's age. On a taller screen, stretches the ground,
 * moves the buildings apart, and enlarges buildings and people if there is enough space.
 */
export class Land extends Component {
  /** The picture of the ground, and the people's paths. */
  ground: Node[] = [];
  /** The buildings. The index is the type minus 1, also in `signs` and `buildings`. */
  houses: Node[] = [];
  /** The texts and buttons around the buildings. */
  signs: Node[] = [];
  /** Parents of the points of the roads. A point that is on the screen has its stops as children. */
  paths: Node[] = [];
  people: Node[] = [];
  /** Scale of the buildings and people. */
  scale = 1;
  private plan!: LandPlan;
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
            Math.abs(point.x) < visibleX && stops.map((stop, k) => node(`key${k + 1}`, stop)),
          ),
        );
      });
    });
  }

  override onEnable(): void {
    this.node.parent?.on('size-changed', this.fit, this);
    // A phone may tell the size of its notch later than that of the screen.
    director.on('screen-resized', this.fit, this);
    this.fit();
  }

  override onDisable(): void {
    this.node.parent?.off('size-changed', this.fit, this);
    director.off('screen-resized', this.fit, this);
  }

  /** Distance from a building's foot up to the texts of the next building, or to the page's panels. */
  roomAbove(building: LocalBuilding): number {
    const own = this.signs[building.getBuildingType() - 1];
    const edges = this.signs.flatMap((sign, i) =>
      isAbove(sign, own) ? sign.y - (this.buildings[i]?.isLevelFull() ? plateBottom : buttonBottom) : [],
    );
    return Math.min(this.height / 2 - screen.covered.top - panelsHeight, ...edges) - own.y;
  }

  private get height(): number {
    return this.node.parent?.height ?? designHeight;
  }

  private fit(): void {
    const additionalHeight = Math.max(0, this.height - designHeight);
    const top = firstRow - additionalHeight * loweredPart;
    const stretch = (top - lastRow + additionalHeight / 2 - screen.covered.bottom) / (firstRow - lastRow);
    const shift = top - firstRow * stretch + lift;
    for (const each of this.ground) {
      each.y = shift;
      each.scaleY = stretch;
    }
    const { places } = this.plan;
    const highest = Math.max(0, ...this.buildings.map((each) => roofOf(each, each.getMaxLevel())));
    this.scale = Math.min(maxScale, (minRowDistance(places) * stretch - buttonBottom) / highest);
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

/** Smallest vertical distance between two buildings of the same column. */
function minRowDistance(places: Vec2[]): number {
  const heights = places.flatMap((a) => places.filter((b) => isAbove(a, b)).map((b) => a.y - b.y));
  return Math.min(...heights);
}
