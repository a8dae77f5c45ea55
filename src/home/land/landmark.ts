import { Component } from '../../engine/component';
import { sGGame } from '../../framework/g_game';
import { LocalBuildingPackage } from '../local_building_package';
import { landmark } from './landmarks';

const landmarkHeight = 270;
/** What the page's panels take of the height. */
const panels = 208;
/** A page so wide has free sky between its panels and its buttons; its middle is there. */
const wide = { from: 860, x: 116, panels: 100 };
/** Elsewhere it looks out between two buildings. */
const gap = 50;

/** Puts the landmark of the player's age on its place, as large as the sky that the page leaves free. */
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
    const isWide = page.width > wide.from;
    const sky = page.height / 2 - (isWide ? wide.panels : panels) - this.node.y * map.scaleY;
    this.node.x = isWide ? wide.x : gap;
    this.node.scale = Math.min(1, sky / landmarkHeight) / map.scaleY;
  }
}
