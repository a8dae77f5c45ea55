import sharp, { type Sharp } from 'sharp';
import type { Label } from '../../src/engine/components';
import type { BrowserBench } from './browser_bench';

/** Pixels by which the position of a text may differ, because browsers place letters differently. */
const SLACK = 3;

/**
 * Measures how well a text can be read on the screen. 1 means that its letters look exactly as the browser draws them, and 0
 * that there are none. The letters are the pixels that change when the text is removed.
 */
export async function legibility(player: BrowserBench, name: string): Promise<number> {
  const { page } = player;
  const isBare = await page.evaluate((n) => globalThis.reader.canTouch(n), name);
  if (!isBare) return 0;
  const { area, letters } = await page.evaluate(stopAndWrite, name);
  const before = await page.screenshot();
  const text = await page.evaluate(rewrite, { name, text: '' });
  const after = await page.screenshot();
  await page.evaluate(rewrite, { name, text });
  await page.evaluate(() => globalThis.engine.director.resume());
  const [seen, bare, wanted] = await Promise.all([
    greys(sharp(before).extract(area)),
    greys(sharp(after).extract(area)),
    greys(sharp(Buffer.from(letters, 'base64'))),
  ]);
  const ink = seen.map((value, i) => Math.abs(value - bare[i]));
  let best = 0;
  for (let x = -SLACK; x <= SLACK; x++)
    for (let y = -SLACK; y <= SLACK; y++)
      best = Math.max(
        best,
        likeness(ink, (i) => wanted[i + x + y * area.width] ?? 0),
      );
  return best;
}

/** Contrast between a colour and the ground behind a text, from 1 to 21. The outline of the text doesn't count. */
export async function contrast({ page }: BrowserBench, name: string, color: number): Promise<number> {
  const { area } = await page.evaluate(stopAndWrite, name);
  const text = await page.evaluate(rewrite, { name, text: '' });
  const { channels } = await sharp(
    await sharp(await page.screenshot())
      .extract(area)
      .toBuffer(),
  ).stats();
  await page.evaluate(rewrite, { name, text });
  const ground = luminance(channels.map(({ mean }) => mean));
  const ink = luminance([color >> 16, (color >> 8) & 0xff, color & 0xff]);
  return (Math.max(ink, ground) + 0.05) / (Math.min(ink, ground) + 0.05);
}

/** Relative luminance of an sRGB colour, as in the accessibility guidelines of the web. */
function luminance(color: number[]): number {
  const [red, green, blue] = color.map((value) =>
    value <= 10 ? value / 255 / 12.92 : ((value / 255 + 0.055) / 1.055) ** 2.4,
  );
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

const greys = async (picture: Sharp): Promise<number[]> => [
  ...(await picture.removeAlpha().greyscale().raw().toBuffer()),
];

/** Similarity of two pictures: the cosine of the angle between their pixel vectors. */
function likeness(ink: number[], wanted: (i: number) => number): number {
  let [both, one, other] = [0, 0, 0];
  ink.forEach((value, i) => {
    both += value * wanted(i);
    one += value ** 2;
    other += wanted(i) ** 2;
  });
  return both / Math.sqrt(one * other || 1);
}

/** Runs in the page. Pauses the game, and returns the text's position and how the browser draws it, white on black. */
function stopAndWrite(name: string) {
  const { director, screen } = globalThis.engine;
  director.pause();
  const node = globalThis.reader.get(name);
  const { text, shownFontSize } = node.components.find((each) => 'shownFontSize' in each) as Label;
  const { x, y, width, height } = node.contentRect;
  const corner = (x: number, y: number) => screen.toWindow(node.localToScreen({ x, y }));
  const [from, to] = [corner(x, y + height), corner(x + width, y)];
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(to.x - from.x);
  canvas.height = Math.round(to.y - from.y);
  const pen = canvas.getContext('2d')!;
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.fillStyle = 'white';
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.font = `bold ${(shownFontSize * canvas.height) / height}px display`;
  pen.fillText(text, canvas.width / 2, canvas.height / 2);
  const game = document.querySelector('canvas')!.getBoundingClientRect();
  return {
    area: {
      left: Math.round(from.x + game.left),
      top: Math.round(from.y + game.top),
      width: canvas.width,
      height: canvas.height,
    },
    letters: canvas.toDataURL().split(',')[1],
  };
}

/** Runs in the page. Changes a text, draws it, and returns the old one. */
async function rewrite({ name, text }: { name: string; text: string }): Promise<string> {
  const label = globalThis.reader.get(name).components.find((each) => 'shownFontSize' in each) as Label;
  const before = label.text;
  label.text = text;
  globalThis.engine.director.render!();
  await new Promise((seen) => requestAnimationFrame(() => requestAnimationFrame(seen)));
  return before;
}
