import { Container, Rectangle, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import { node } from '../src/engine/build';
import { director } from '../src/engine/director';
import { Figure } from '../src/engine/figure/figure';
import { frames } from '../src/engine/frames';
import { host } from '../src/engine/host';
import { soldierFigures } from './army';

const FRAMES = 100;
const ROUNDS = 21;
/** Rounds before measuring, in which the browser optimizes the code. */
const WARM_UP = 10;

const soldiers = (): Figure[] => director.scene!.getComponentsInChildren(Figure);

/** Measures the battle on the open page, and a plain PixiJS scene with the same number of sprites. */
export async function measureFrames(): Promise<{
  figures: number;
  parts: number;
  drawCalls: number;
  /** Milliseconds for each frame. */
  engine: number;
  plain: number;
}> {
  const figures = soldiers();
  const parts = figures.reduce((sum, figure) => sum + figure.data!.order.length, 0);
  const engineStep = (): void => director.step(1 / 60);
  const { step: plainStep, canvas } = await plainScene(figures);

  const own = document.querySelector<HTMLCanvasElement>('#game canvas')!;
  plainStep(0);
  const drawCalls = countDraws(own, engineStep);
  withoutDriver(own);
  withoutDriver(canvas);
  for (let round = 0; round < WARM_UP; round++) {
    timeOf(engineStep);
    timeOf(plainStep);
  }
  const engine: number[] = [];
  const plain: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    engine.push(timeOf(engineStep));
    plain.push(timeOf(plainStep));
  }
  // The fastest rounds, because other programs disturb the slower ones.
  const quickest = { engine: Math.min(...engine), plain: Math.min(...plain) };
  return { figures: figures.length, parts, drawCalls, ...quickest };
}

/**
 * Waits for the first soldiers, then runs the battle for some seconds without drawing it. Drawing would be too slow
 * without a graphics card.
 */
export async function letFight(seconds: number): Promise<void> {
  while (!soldiers().length) await new Promise((later) => setTimeout(later, 50));
  const { render } = director;
  director.render = null;
  for (let frame = 0; frame < seconds * 30; frame++) director.step(1 / 30);
  director.render = render;
  await host.picturesShown?.();
}

/** Makes a PixiJS scene with a sprite for each part of the figures, from the same atlases. `step` moves and draws them. */
async function plainScene(
  figures: Figure[],
): Promise<{ step: (frame: number) => void; canvas: HTMLCanvasElement }> {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 720, height: 1280, antialias: true, backgroundAlpha: 0 });
  const sheets = new Map<string, Texture>();
  const field = new Container();
  const sprites: { sprite: Sprite; x: number; y: number }[] = [];
  for (const { data } of figures) {
    const x = Math.random() * 1500;
    const y = Math.random() * 300 + 400;
    for (const picture of data!.pictures.slice(0, data!.order.length)) {
      const frame = frames.find(picture.frame)!;
      if (!sheets.has(frame.sheet)) sheets.set(frame.sheet, await loadSheet(frame.sheet));
      const { x: left, y: top, width, height } = frame.area;
      const { source } = sheets.get(frame.sheet)!;
      const sprite = new Sprite(new Texture({ source, frame: new Rectangle(left, top, width, height) }));
      sprite.anchor.set(0.5);
      sprite.scale.set(0.5);
      field.addChild(sprite);
      sprites.push({ sprite, x: x + picture.x, y: y - picture.y });
    }
  }
  const stage = new Container();
  stage.addChild(field);
  const step = (frame: number): void => {
    field.x = Math.sin(frame / 100) * 300;
    for (let i = 0; i < sprites.length; i++) {
      const { sprite, x, y } = sprites[i];
      sprite.position.set(x + frame, y + Math.sin(frame / 5 + i) * 3);
      sprite.rotation = Math.sin(frame / 7 + i) * 0.4;
    }
    renderer.render(stage);
  };
  return { step, canvas: renderer.canvas as HTMLCanvasElement };
}

async function loadSheet(url: string): Promise<Texture> {
  return Texture.from(await createImageBitmap(await (await fetch(url)).blob()));
}

function timeOf(step: (frame: number) => void): number {
  const start = performance.now();
  for (let i = 0; i < FRAMES; i++) step(i);
  return (performance.now() - start) / FRAMES;
}

type Calls = Record<string, (...args: unknown[]) => unknown>;
const cardOf = (canvas: HTMLCanvasElement): Calls => canvas.getContext('webgl2') as unknown as Calls;

function countDraws(canvas: HTMLCanvasElement, step: () => void): number {
  const card = cardOf(canvas);
  const draw = card.drawElements;
  let calls = 0;
  card.drawElements = (...args) => {
    calls++;
    draw.apply(card, args);
  };
  step();
  card.drawElements = draw;
  return calls;
}

/** Replaces all WebGL functions by empty ones, so that only the work of the program is measured. */
function withoutDriver(canvas: HTMLCanvasElement): void {
  const card = cardOf(canvas);
  for (const name in card) if (typeof card[name] === 'function') card[name] = () => null;
}

/** Creates and destroys soldiers in the running scene, ten at a time. Call it after `measureFrames`. */
export function spawnAndDestroy(count: number): void {
  const looks = soldierFigures();
  for (let i = 0; i < count; i += 10) {
    const group = Array.from({ length: 10 }, (_, j) => {
      const figure = new Figure();
      figure.setData(looks[(i + j) % looks.length]);
      figure.setAnimation(0, 'move', true);
      return node('passer-by', { x: j * 20 }, figure);
    });
    for (const each of group) director.scene!.addChild(each);
    director.step(1 / 60);
    for (const each of group) each.destroy();
    director.step(1 / 60);
  }
}
