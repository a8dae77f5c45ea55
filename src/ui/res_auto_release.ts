import type { Asset } from '../engine/assets';
import { Component } from '../engine/component';
import { sGRes } from './g_res';

/** Holds one loaded asset for as long as its node lives. */
export class ResAutoRelease extends Component {
  /** Path of the held asset. */
  currentUrl = '';
  /** Path of the layout that this node was made from; node pools go by it. */
  prefabUrl = '';
  res: Asset | null = null;

  /** Gives back what was held before. */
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
