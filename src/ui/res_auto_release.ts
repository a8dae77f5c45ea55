import type { Asset } from '../engine/assets';
import { Component } from '../engine/component';
import { sGRes } from './g_res';

/** Holds one loaded asset and releases it when the node is destroyed. */
export class ResAutoRelease extends Component {
  /** Path of the held asset. */
  currentUrl = '';
  /** Path of the layout from which the node was created. It is the key of the node pool. */
  prefabUrl = '';
  res: Asset | null = null;

  /** Holds this asset and releases the previous one. */
  reset(path: string, asset: Asset): void {
    const former = this.res;
    this.currentUrl = path;
    this.res = asset;
    sGRes.releaseRes(former);
  }

  override onDestroy(): void {
    sGRes.releaseRes(this.res);
    this.res = null;
  }
}
