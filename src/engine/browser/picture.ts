// Some sites forbid `eval` by their Content-Security-Policy. With this import PixiJS needs none.
import 'pixi.js/unsafe-eval';
import './patch_pipe';
import { Container, Matrix, Graphics as Pen, WebGLRenderer } from 'pixi.js';
import { Change } from '../change';
import type { Component } from '../component';
import { Graphics } from '../components/graphics';
import { Label } from '../components/label';
import { Mask } from '../components/mask';
import { RichText } from '../components/rich_text';
import { Sprite } from '../components/sprite';
import { director } from '../director';
import { Figure } from '../figure/figure';
import { multiply } from '../math';
import type { Node } from '../node';
import { screen } from '../screen';
import { FigureContent } from './figure_content';
import { loadFont } from './fonts';
import { type Content, NodeView } from './node_view';
import { pixelRatio } from './pixel_ratio';
import { graphicsContent, maskContent } from './shape_content';
import { Sheets } from './sheets';
import { spriteContent } from './sprite_content';
import { labelContent, richTextContent } from './text_content';
import { TextPictures } from './text_pictures';
import { Uploads } from './uploads';

/** Largest number of pixels per CSS pixel. More would cost time and not be visible. */
const FINEST = 3;
/** Pixels per CSS pixel for a slow graphics card. */
const FINE = 2;
/** Number of slow frames, minus the others, after which the picture becomes coarser or fine again. */
const PATIENCE = 40;
/**
 * A slow frame takes between these many times as long as planned. At first, slow frames make the picture coarser. If all frames
 * then take about twice as long, the phone may only save power and draw 30 frames per second, so the picture becomes fine again. If
 * that makes it even slower, it becomes coarser for good.
 */
const SLOW = [
  [1.6, Infinity],
  [1.6, 2.4],
  [2.5, Infinity],
];
/** Number of quick frames after which the picture stays coarser, because the phone doesn't save power. */
const QUICK = 300;
/**
 * Milliseconds that even a late frame can spend on new nodes. Each frame spends at most the same time on destroyed
 * ones.
 */
const LEAST_TIME = 6;
/** Milliseconds after which scenes no longer wait for the font. */
const FONT_PATIENCE = 8000;
const NO_CONTENT: Content[] = [];

/** Draws the scene. Updates only the nodes that have changed since the last frame. */
export class Picture {
  private readonly uploads = new Uploads((source) => this.renderer.texture.initSource(source));
  readonly sheets = new Sheets((source, image) => this.uploads.add(source, image));
  private readonly texts = new TextPictures((source) => this.renderer.texture.initSource(source));
  private readonly root = new Container();
  private shown: Node | null = null;
  /** True until the scene is drawn for the first time. */
  private isNew = false;
  /** Pixels of the canvas per CSS pixel. */
  private fineness = 1;
  /** Pixels. The canvas gets this size right before it is drawn, because a new size clears it. */
  private size = { width: 1, height: 1 };
  private finest = FINEST;
  private slowFrames = 0;
  /** Number of quick frames of the coarser picture. */
  private quickFrames = 0;
  /** Number of times that slow frames have changed `finest`. */
  private attempts = 0;
  private followEnd = 0;
  /** Nodes whose children are not all drawn yet. */
  private unfinished: Node[] = [];
  /** Changed nodes that are still drawn as before. See `director.linger`. */
  private still: Node[] = [];
  /** Views of destroyed nodes. */
  private forgotten: NodeView[] = [];
  private lastFrame = 0;
  private lettering = Promise.resolve();

  private constructor(private readonly renderer: WebGLRenderer) {
    director.changedNodes = [];
    director.onForget = (node) => this.forget(node);
    director.render = () => this.draw();
    countDraws(renderer.gl);
  }

  static async create(canvas: HTMLCanvasElement): Promise<Picture> {
    // Not visible on screens with small pixels, where it would cost a phone a quarter of its time.
    const antialias = window.devicePixelRatio < 2;
    const context = canvas.getContext('webgl2', {
      antialias,
      stencil: true,
      powerPreference: 'high-performance',
    });
    // With WebGL 1, PixiJS would draw only the texts. With a lost context, it would try forever to compile a shader.
    if (!context || context.isContextLost()) throw new Error('WebGL 2 is not available');
    const renderer = new WebGLRenderer();
    await renderer.init({
      canvas,
      context,
      backgroundAlpha: 0,
      antialias,
      manageImports: false,
      autoDensity: false,
      resolution: 1,
      width: 1,
      height: 1,
    });
    // It would compile that shader again when a lost context is restored, and the context may be lost again by then.
    renderer.runners.contextChange.remove(renderer.limits);
    const picture = new Picture(renderer);
    // Compiles the shader for shapes now, because that takes a while, and the first mask needs it. This shape is outside the canvas.
    renderer.render(new Pen().rect(1, 1, 1, 1).fill(0));
    // PixiJS restores everything except its cached state and the textures.
    canvas.addEventListener('webglcontextrestored', () => {
      renderer.resetState();
      picture.sheets.renew();
      picture.drawTextsAnew();
    });
    return picture;
  }

  /** Sets the size of the picture, in CSS pixels. */
  resize(width: number, height: number): void {
    this.fineness = pixelRatio(this.finest);
    this.size = { width: Math.round(width * this.fineness), height: Math.round(height * this.fineness) };
    this.place();
  }

  /** Sets the transform from the world, where y points up, to the canvas, where it points down. */
  place(): void {
    const scale = screen.scale * this.fineness;
    this.root.setFromMatrix(new Matrix(scale, 0, 0, -scale, 0, this.size.height));
    if (Math.abs(this.texts.density - scale) < 0.01) return;
    this.texts.density = scale;
    this.drawTextsAnew();
  }

  /** Loads a font. Texts use another one until then. */
  loadFont(family: string, url: string): Promise<void> {
    const loaded = loadFont(family, url).then(() => {
      this.shown?.walk((node) => textOf(node)?.measure());
      this.drawTextsAnew();
    });
    this.lettering = Promise.race([loaded, new Promise<void>((goOn) => setTimeout(goOn, FONT_PATIENCE))]);
    return loaded;
  }

  private drawTextsAnew(): void {
    this.texts.edition++;
    this.shown?.walk((node) => {
      if (textOf(node)) node.changed(Change.content);
    });
  }

  draw(): void {
    // Without a graphics context, PixiJS would throw in each frame.
    if (this.renderer.context.isLost) return;
    if (window.devicePixelRatio > FINE && this.attempts < SLOW.length) this.watchPace();
    this.follow();
    this.texts.send();
    // The last picture stays until the topmost node is complete. It may be a cover that hides the others.
    if (this.isNew) this.isNew = this.lacksCover();
    if (!this.isNew) {
      director.drawCalls = 0;
      this.renderer.resize(this.size.width, this.size.height);
      this.renderer.render(this.root);
    }
    this.clearAway();
    this.sheets.tidy();
  }

  private watchPace(): void {
    const now = performance.now();
    const time = ((now - this.lastFrame) * director.frameRate) / 1000;
    this.lastFrame = now;
    const [least, most] = SLOW[this.attempts];
    const isSlow = time > least && time < most;
    const isCoarse = this.finest === FINE;
    if (isCoarse && time < least && ++this.quickFrames === QUICK) this.attempts = SLOW.length;
    // A few other frames are enough to keep the coarser picture.
    this.slowFrames = Math.max(0, this.slowFrames + (isSlow ? 1 : isCoarse ? -5 : -1));
    if (this.slowFrames < PATIENCE) return;
    this.slowFrames = 0;
    this.attempts++;
    this.finest = isCoarse ? FINEST : FINE;
    const { visibleSize, scale } = screen;
    this.resize(visibleSize.width * scale, visibleSize.height * scale);
  }

  /** Resolves when everything in the scene is loaded and drawn. */
  async settled(): Promise<void> {
    await this.lettering;
    do {
      await new Promise((seen) => requestAnimationFrame(() => requestAnimationFrame(seen)));
    } while (this.unfinished.length || (await this.sheets.arrived()));
  }

  private follow(): void {
    this.followEnd = performance.now() + LEAST_TIME;
    for (const node of this.unfinished.splice(0)) if (node.view) node.changed(Change.children);
    if (this.shown !== director.scene) {
      this.shown = director.scene;
      this.isNew = true;
      this.root.removeChildren();
      if (this.shown) this.root.addChild(this.viewOf(this.shown));
    }
    const changed = director.changedNodes!;
    const { lingering } = director;
    changed.push(...this.still.splice(0));
    // If this loop creates the view of a node that follows in the array, the node's `changes` are 0 when it is reached.
    for (let i = 0; i < changed.length; i++) {
      const node = changed[i];
      if (lingering && node.isWithin(lingering)) {
        this.still.push(node);
        continue;
      }
      const { changes } = node;
      node.changes = 0;
      const view = node.view as NodeView | null;
      if (view && changes) this.update(view, changes);
      // A node that was never drawn has no view.
      if (changes & Change.active && node.parent?.view) this.arrange(node.parent.view as NodeView);
    }
    changed.length = 0;
  }

  /** True if the topmost node of the scene is not complete. */
  private lacksCover(): boolean {
    const cover = this.shown?.children.findLast((child) => child.active);
    return !!cover && (!cover.view || this.unfinished.some((node) => node.isWithin(cover)));
  }

  private get hasTime(): boolean {
    return !director.isLate || performance.now() < this.followEnd;
  }

  private viewOf(node: Node): NodeView {
    if (node.view) return node.view as NodeView;
    const view = new NodeView(node);
    node.view = view;
    node.changes = 0;
    this.update(view, Change.transform | Change.colour | Change.content | Change.children);
    return view;
  }

  private update(view: NodeView, changes: number): void {
    const node = view.source;
    if (changes & Change.transform) this.move(view);
    if (changes & Change.colour) {
      view.alpha = node.opacity / 255;
      view.visible = node.opacity > 0;
      const { color } = node;
      view.tintBgr = ((color & 0xff) << 16) | (color & 0xff00) | (color >> 16);
      if (textOf(node)) changes |= Change.content;
      view.refresh();
    }
    if (changes & Change.content) {
      this.fill(view);
      changes |= Change.children;
    }
    if (changes & Change.children) this.arrange(view);
    else if (changes & Change.pose) view.refresh();
  }

  private move(view: NodeView): void {
    const node = view.source;
    if (node.cameraMatrix) {
      const { a, b, c, d, tx, ty } = multiply(node.cameraMatrix, node.matrix);
      view.setFromMatrix(new Matrix(a, b, c, d, tx, ty));
      // In a render group, a camera movement changes only one matrix.
      view.isRenderGroup = true;
      return;
    }
    view.position.set(node.x, node.y);
    view.scale.set(node.scaleX, node.scaleY);
    view.rotation = (node.angle * Math.PI) / 180;
  }

  private fill(view: NodeView): void {
    const contents: Content[] = [];
    for (const component of view.source.components) {
      const content = component.enabled ? this.contentOf(component, view) : null;
      if (content) contents.push(content);
    }
    if (!contents.length && !view.contents.length) return;
    if (view.mask) view.mask = null as never;
    view.show(contents.length ? contents : NO_CONTENT);
    const mask = contents.find((content) => content.mask)?.mask;
    if (mask) view.setMask({ mask: mask.shape, inverse: mask.inverted });
    view.own = contents.flatMap((content) => content.object ?? content.mask?.shape ?? []);
  }

  private contentOf(component: Component, view: NodeView): Content | null {
    if (component instanceof Sprite) return spriteContent(component, view, this.sheets);
    if (component instanceof Label) return labelContent(component, view, this.texts);
    if (component instanceof RichText) return richTextContent(component, view, this.texts, this.sheets);
    if (component instanceof Figure) return new FigureContent(component, view, this.sheets);
    if (component instanceof Graphics) return graphicsContent(component);
    if (component instanceof Mask) return maskContent(component, view, this.sheets);
    return null;
  }

  private arrange(view: NodeView): void {
    const wanted: Container[] = [...view.own];
    const { lingering } = director;
    if (lingering?.view && lingering.parent === view.source) wanted.push(lingering.view as NodeView);
    // Creates the topmost nodes first, because a new scene isn't drawn without them.
    if (view.source === this.shown) {
      for (const child of [...view.source.children].reverse())
        if (child.active && this.hasTime) this.viewOf(child);
    }
    let isWhole = true;
    for (const child of view.source.children) {
      if (!child.active || child === lingering) continue;
      if (child.view || this.hasTime) wanted.push(this.viewOf(child));
      else isWhole = false;
    }
    if (!isWhole) this.unfinished.push(view.source);
    view.order(wanted);
  }

  private forget(node: Node): void {
    const view = node.view as NodeView | null;
    if (!view) return;
    node.view = null;
    this.forgotten.push(view);
  }

  /** Destroys the views of destroyed nodes over several frames, because they may belong to a whole scene. Parents come first. */
  private clearAway(): void {
    const end = performance.now() + LEAST_TIME;
    let done = 0;
    for (const view of this.forgotten) {
      if (performance.now() > end) break;
      done++;
      if (view.mask) view.mask = null as never;
      for (const content of view.contents) content.release?.();
      view.destroy();
    }
    this.forgotten.splice(0, done);
  }
}

/** The node's text, or null. Texts must be drawn again for another colour, font or density of the screen. */
const textOf = (node: Node): Label | RichText | null =>
  node.getComponent(Label) ?? node.getComponent(RichText);

/** Counts the draw calls for the developers' overlay. */
function countDraws(gl: WebGL2RenderingContext): void {
  const draw = gl.drawElements.bind(gl);
  gl.drawElements = (...what) => {
    director.drawCalls++;
    draw(...what);
  };
}
