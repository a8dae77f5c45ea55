import type { Size } from './thirdplatform';

/** Height of a banner in frame pixels: 300, scaled down. */
const bannerHeight = 300 * 0.348;
/** What a tall phone keeps free at its lower edge. */
const tallInset = 44;

/** The strip at the lower edge of the screen in which banner ads stand. */
export class BannerBand {
  /** Upper edge in frame pixels, measured from the bottom. */
  frameTop = 0;
  frameHeight = 0;
  /** The same edge in design units; 0 until it is set or computed. */
  designTop = 0;

  private fresh = false;

  constructor(
    private readonly frameSize: () => Size,
    private readonly winSize: () => Size,
  ) {}

  /** Moves the upper edge, in design units. */
  setDesignTop(y: number): void {
    this.designTop = y;
    this.fresh = false;
    this.refresh();
  }

  refresh(): void {
    if (this.fresh) return;
    this.fresh = true;
    const frame = this.frameSize();
    const win = this.winSize();
    const tall = frame.height > frame.width * 2;
    const gameHeight = tall ? frame.width * (win.height / win.width) : frame.height;
    const below = (frame.height - gameHeight) / 2;
    const inset = tall ? tallInset : 0;
    if (this.designTop === 0) {
      this.frameTop = bannerHeight + inset;
      this.frameHeight = bannerHeight;
      this.designTop = ((this.frameTop - below) / gameHeight) * win.height;
    } else {
      this.frameTop = (this.designTop / win.height) * gameHeight + below;
      this.frameHeight = this.frameTop - inset;
    }
  }
}
