/*
 * Covers the surroundings of the camera with rows of blocks. After a map update, the camera
 * position becomes a range of row indexes in this node's space. Rows outside the range go to the
 * pool of their prefab, and missing rows come from a pool or are newly made. The pools must exist
 * before that, so they are built on loading.
 */
import type { MapCamera } from '../../battle/map/map_camera';
import { sMapEvent } from '../../battle/map/map_event';
import type { MapManager } from '../../battle/map/map_manager';
import { instantiate, type Prefab } from '../../engine/assets';
import { Component } from '../../engine/component';
import { director } from '../../engine/director';
import { host } from '../../engine/host';
import type { Node } from '../../engine/node';
import { NodePool } from '../../engine/pool';
import { screen } from '../../engine/screen';

/** Rows are created up to this distance above and below the screen. */
const margin = 100;

interface Row {
  block: Node;
  kind: number;
}

/** An endless background of rows. Each row is a random prefab of `blocks`. */
export class MapBackgroundBlockVScroll extends Component {
  blocks: Prefab[] = [];
  /** A sample block for editing the layout. Hidden in the game. */
  editorDisplayBlock: Node | null = null;
  blockSize = { width: 640, height: 960 };
  private pools: NodePool[] = [];
  private rows = new Map<number, Row>();
  private first = Number.NaN;
  private last = Number.NaN;

  override onLoad(): void {
    this.pools = this.blocks.map(() => new NodePool());
    if (!this.blocks.length) return;
    const sample = this.makeBlock(0);
    // The first prefab sets the row distance for all kinds. A height of 0 keeps the default,
    // because `follow` divides by it.
    if (sample.height) this.blockSize = { width: sample.width, height: sample.height };
    this.pools[0].put(sample);
  }

  override onEnable(): void {
    if (this.editorDisplayBlock) this.editorDisplayBlock.active = false;
    director.on(sMapEvent.lateUpdate, this.follow, this);
  }

  override onDisable(): void {
    director.targetOff(this);
  }

  override onDestroy(): void {
    for (const pool of this.pools) pool.clear();
  }

  private follow(_dt: number, _manager: MapManager, { camera }: MapCamera): void {
    if (!this.blocks.length) return;
    const { y } = this.node.toLocal(camera.node.toWorld());
    const reach = screen.visibleSize.height / 2 + margin;
    // With rows 500 high, a reach of 740 and the camera at 250, the range is floor(-490 / 500) =
    // -1 to floor(990 / 500) = 1.
    const first = Math.floor((y - reach) / this.blockSize.height);
    const last = Math.floor((y + reach) / this.blockSize.height);
    // Both fields start as NaN, which equals nothing, so the first call gets past this check.
    if (first === this.first && last === this.last) return;
    this.first = first;
    this.last = last;
    for (const [row, { block, kind }] of this.rows) {
      if (row >= first && row <= last) continue;
      // Rows are released before new ones are added, so that a block can be reused in the same
      // pass.
      this.pools[kind].put(block);
      this.rows.delete(row);
    }
    for (let row = first; row <= last; row++) if (!this.rows.has(row)) this.addRow(row);
  }

  private addRow(row: number): void {
    const kind = Math.floor(host.random() * this.blocks.length);
    const block = this.pools[kind].get() ?? this.makeBlock(kind);
    const { x, y } = this.node.contentRect;
    block.setPosition(x, y + row * this.blockSize.height);
    this.node.addChild(block);
    this.rows.set(row, { block, kind });
  }

  private makeBlock(kind: number): Node {
    return instantiate(this.blocks[kind]);
  }
}
