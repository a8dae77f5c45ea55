// Portals forbid making code from text; with this PixiJS does without.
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
import { graphicsContent, maskContent } from './shape_content';
import { Sheets } from './sheets';
import { spriteContent } from './sprite_content';
import { labelContent, richTextContent } from './text_content';
import { TextPictures } from './text_pictures';
import { Uploads } from './uploads';

/** Pixels for each point of the page: more of them cost time and heat, and nobody sees them. */
const FINEST = 3;
/** Fine enough where the graphics card is too slow for all pixels of the screen. */
const FINE = 2;
/** Slow frames, less the quick ones, after which the card counts as too slow. */
const PATIENCE = 40;
/** Milliseconds that a late frame still has for what was not seen before, and as many for what is gone. */
const LEAST_TIME = 6;
const NO_CONTENT: Content[] = [];

/** Shows the running scene, and follows only what has changed since the last frame. */
export class Picture {
  private readonly uploads = new Uploads((source) => this.renderer.texture.initSource(source));
  readonly sheets = new Sheets((source, image) => this.uploads.add(source, image));
  private readonly texts = new TextPictures((source) => this.renderer.texture.initSource(source));
  private readonly root = new Container();
  private shown: Node | null = null;
  /** Nothing of the scene has been seen yet. */
  private isNew = false;
  /** Pixels of the canvas for each CSS pixel. */
  private fineness = 1;
  private finest = FINEST;
  private slowFrames = 0;
  private followEnd = 0;
  /** Nodes with children that had to wait for another frame. */
  private unfinished: Node[] = [];
  /** Nodes that have changed, but linger as they were. */
  private still: Node[] = [];
  /** Views of nodes that are gone for good. */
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
    const renderer = new WebGLRenderer();
    await renderer.init({
      canvas,
      backgroundAlpha: 0,
      // On a fine screen nobody sees the steps, and a phone saves a quarter of its work.
      antialias: window.devicePixelRatio < 2,
      preference: 'webgl',
      manageImports: false,
      autoDensity: false,
      resolution: 1,
      width: 1,
      height: 1,
      powerPreference: 'high-performance',
    } as Parameters<WebGLRenderer['init']>[0]);
    // PixiJS would make do with version 1, and draw the words but no pictures.
    if (renderer.context.webGLVersion < 2) throw new Error('there is no WebGL 2');
    const picture = new Picture(renderer);
    // The card's program for plain shapes takes a while to make; the first mask of the game needs it at once.
    renderer.render(new Pen().rect(0, 0, 1, 1).fill(0));
    // PixiJS brings back all else, but still believes in the old card's settings.
    canvas.addEventListener('webglcontextrestored', () => {
      renderer.resetState();
      picture.sheets.renew();
      picture.drawTextsAnew();
    });
    return picture;
  }

  /** Fits the picture to its canvas, whose size on the page is given in CSS pixels. */
  resize(width: number, height: number): void {
    this.fineness = Math.min(window.devicePixelRatio || 1, this.finest);
    const wide = Math.round(width * this.fineness);
    const high = Math.round(height * this.fineness);
    // A new size clears the canvas, even when it is the old one.
    if (wide !== this.renderer.width || high !== this.renderer.height) this.renderer.resize(wide, high);
    this.place();
  }

  /** Lays the world on the canvas: the one place where up becomes down. */
  place(): void {
    const scale = screen.scale * this.fineness;
    this.root.setFromMatrix(new Matrix(scale, 0, 0, -scale, 0, this.renderer.height));
    if (Math.abs(this.texts.density - scale) < 0.01) return;
    this.texts.density = scale;
    this.drawTextsAnew();
  }

  /** Fetches a face. Until it is there, texts stand in another one. */
  loadFont(family: string, url: string): Promise<void> {
    this.lettering = loadFont(family, url).then(() => {
      this.shown?.walk((node) => textOf(node)?.measure());
      this.drawTextsAnew();
    });
    return this.lettering;
  }

  private drawTextsAnew(): void {
    this.texts.edition++;
    this.shown?.walk((node) => {
      if (textOf(node)) node.changed(Change.content);
    });
  }

  draw(): void {
    // Without its card PixiJS would fail in every frame.
    if (this.renderer.context.isLost) return;
    if (this.fineness > FINE) this.watchPace();
    this.follow();
    this.texts.send();
    // Nobody should see what a cover is there to hide: the last picture stays until all of it stands.
    if (this.isNew) this.isNew = this.lacksCover();
    if (!this.isNew) {
      director.drawCalls = 0;
      this.renderer.render(this.root);
    }
    this.clearAway();
    this.sheets.tidy();
  }

  private watchPace(): void {
    const now = performance.now();
    const slow = now - this.lastFrame > 1600 / director.frameRate;
    this.lastFrame = now;
    this.slowFrames = Math.max(0, this.slowFrames + (slow ? 1 : -1));
    if (this.slowFrames < PATIENCE) return;
    this.finest = FINE;
    this.resize(this.renderer.width / this.fineness, this.renderer.height / this.fineness);
  }

  /** Answers when everything that the scene shows has arrived and is drawn. */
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
    // What is built on the way may be in the list as well: its changes are taken back to 0 by then.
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
      // A node that has not been seen yet has no view of its own.
      if (changes & Change.active && node.parent?.view) this.arrange(node.parent.view as NodeView);
    }
    changed.length = 0;
  }

  /** Whether something is still missing of what lies on top of the scene. */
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
      // Looking elsewhere then moves one matrix, not everything that is looked at.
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
    // What lies on top of the scene comes first: a new one is not seen before.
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

  /** A whole scene may have gone at once. Parents come first: then each view goes in one short step. */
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

/** Texts are drawn in their colour, and for one density of the screen. */
const textOf = (node: Node): Label | RichText | null =>
  node.getComponent(Label) ?? node.getComponent(RichText);

/** For the developers' overlay. */
function countDraws(gl: WebGL2RenderingContext): void {
  const draw = gl.drawElements.bind(gl);
  gl.drawElements = (...what) => {
    director.drawCalls++;
    draw(...what);
  };
}
