/*
 * Lays out figures from the game's bundle in a grid of square cells that fits the screen. The
 * query first filters the paths, then each match becomes one entry with a list of animations, or
 * one entry per animation if a name is given. Each entry turns into a playing figure with a title
 * below it. The bundle must be registered before the page is made.
 */
import { assets, FigureAsset } from '../../src/engine/assets';
import { node } from '../../src/engine/build';
import { label, shapes } from '../../src/engine/components';
import { Figure } from '../../src/engine/figure/figure';
import type { FigureData } from '../../src/engine/figure/figure_data';
import type { Node } from '../../src/engine/node';
import type { Page } from '../page';

/**
 * Figures, at most as large as in a battle. "figures" shows all of them, each with one animation after another.
 * "figures?name=spine/…" shows all animations of one figure, and "figures?match=soldier/" the figures whose path contains
 * this text. "&time=0.3" stops them after 0.3 seconds.
 */
const figures: Page = (query) => {
  const name = query.get('name');
  const paths = (assets.getBundle('game')?.paths('figures') ?? []).filter((path) =>
    name ? path === name : path.includes(query.get('match') ?? ''),
  );
  const shown = paths.flatMap((path) => {
    const data = figureData(path);
    const animations = Object.keys(data.animations);
    return name
      ? animations.map((animation) => ({ path, data, play: [animation] }))
      : { path, data, play: animations };
  });
  // Picks columns so that square cells suit the tall screen. 32 entries give √18, rounded up to 5
  // columns and 7 rows, and a cell of min(136, 177) = 136. Without entries, one column avoids a
  // division by zero.
  const columns = Math.ceil(Math.sqrt((shown.length * 720) / 1280)) || 1;
  const cell = Math.min(680 / columns, 1240 / Math.ceil(shown.length / columns));
  return node(
    'figures',
    {},
    shapes('ground', [{ kind: 'rect', x: -360, y: -640, width: 720, height: 1280, fill: 0xbfe3b4 }]),
    shown.map(({ path, data, play }, i) => {
      const x = ((i % columns) - (columns - 1) / 2) * cell;
      // This is the bottom edge of the cell, since title and figure are placed upwards from it.
      const y = 620 - (Math.floor(i / columns) + 1) * cell;
      const title = name ? play[0] : path.split('/').at(-1)!;
      return node(
        path,
        { x, y },
        figure(data, play, Number(query.get('time') ?? Number.NaN), cell),
        label('title', title, { y: 6, w: cell - 4, h: 18, size: 13, color: 0x335533 }),
      );
    }),
  );
};

function figureData(path: string): FigureData {
  // Relies on `load` calling back before it returns, because the data is read right after it.
  let data: unknown;
  assets.getBundle('game')!.load(path, FigureAsset, (_error, asset) => {
    data = asset?.data;
  });
  return data as FigureData;
}

function figure(data: FigureData, play: string[], time: number, cell: number): Node {
  const moving = new Figure();
  moving.setData(data);
  moving.setAnimation(0, play[0], true);
  let round = 0;
  // With three animations, the indexes run 0, 1, 2, 0. A single one simply keeps looping.
  moving.setCompleteListener(() => {
    round++;
    if (play.length > 1) moving.setAnimation(0, play[round % play.length], true);
  });
  // NaN means that no time was given, so 0 still freezes the figure at its start.
  if (!Number.isNaN(time)) {
    moving.advance(time);
    moving.paused = true;
  }
  // The longest picture side limits the scale. With a cell of 136 and a side of 200, the scale is
  // min(1.4, 0.91, 0.48) = 0.48.
  const largest = Math.max(...data.pictures.map(({ width, height }) => Math.max(width, height)));
  return node('figure', { y: 20, scale: Math.min(1.4, cell / 150, (cell * 0.7) / largest) }, moving);
}

export default figures;
