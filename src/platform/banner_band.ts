import type { Size } from './thirdplatform';

/** Height of a banner in frame pixels. */
const bannerHeight = 300 * 0.348;
/** Space at the lower edge of a tall phone, in frame pixels. */
const tallInset = 44;

/** The area for banner ads at the lower edge of the screen. */
export class BannerBand {
  /** Upper edge in frame pixels from the bottom. */
  frameTop = 0;
  frameHeight = 0;
  /** Upper edge in design units. 0 until it is set or computed. */
  designTop = 0;

  private fresh = false;

  constructor(
    private readonly frameSize: () => Size,
    private readonly winSize: () => Size,
  ) {}

  /** Sets the upper edge in design units. */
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
