import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import { LocalBuildingPackage } from '../local_building_package';
import { landmark } from './landmarks';

const landmarkHeight = 270;
/** Approximate height of the page's panels at the upper edge. */
const panelsHeight = 208;
/** Pages wider than `minWidth` have free sky beside the panels. `x` is the landmark's position there. */
const wide = { minWidth: 860, x: 116, panelsHeight: 100 };
/** On other pages, the landmark is visible between two buildings. */
const narrowX = 50;

/** Shows the landmark of the player's age, scaled to the free sky below the page's panels. */
export class Landmark extends Component {
  override onLoad(): void {
    if (!sGGame.localModel?.inited) return;
    this.node.addChild(landmark(sGGame.localModel.getModule(LocalBuildingPackage).getCurrentAge()));
  }

  override onEnable(): void {
    this.node.parent?.parent?.on('size-changed', this.fit, this);
    this.fit();
  }

  override onDisable(): void {
    this.node.parent?.parent?.off('size-changed', this.fit, this);
  }

  private fit(): void {
    const map = this.node.parent;
    const page = map?.parent;
    if (!map || !page) return;
    const isWide = page.width > wide.minWidth;
    const sky = page.height / 2 - (isWide ? wide.panelsHeight : panelsHeight) - this.node.y * map.scaleY;
    this.node.x = isWide ? wide.x : narrowX;
    this.node.scale = Math.min(1, sky / landmarkHeight) / map.scaleY;
  }
}
