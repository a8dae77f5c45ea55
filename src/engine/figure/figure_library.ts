/*
 * Converts figures to a compact form for storage and back. Packing replaces the keys of each
 * channel by a number into a common list of curves, and opening looks them up again. Both ways go
 * through `eachAnimation`, which changes only the animations and leaves the input as it was.
 */
import type { FigureAnimation, FigureData } from './figure_data';

/**
 * Many figures in one file. Most figures share their movements, so each array of keys (a curve) is stored once. `channels` has
 * three numbers for each channel: part, property and index of the curve.
 */
export interface FigureLibrary {
  curves: number[][];
  figures: Record<string, Omit<FigureData, 'animations'> & { animations: Record<string, StoredAnimation> }>;
}

type StoredAnimation = Omit<FigureAnimation, 'channels'> & { channels: number[] };

export function packLibrary(figures: Record<string, FigureData>): FigureLibrary {
  const curves: number[][] = [];
  const numbers = new Map<string, number>();
  // Finds equal curves by their text, so separate arrays with the same numbers share one index.
  // `push` returns the new length, hence the - 1.
  const numberOf = (keys: number[]) => {
    const text = keys.join();
    if (!numbers.has(text)) numbers.set(text, curves.push(keys) - 1);
    return numbers.get(text)!;
  };
  const store = (animation: FigureAnimation): StoredAnimation => ({
    ...animation,
    channels: animation.channels.flatMap(({ part, property, keys }) => [part, property, numberOf(keys)]),
  });
  return { curves, figures: eachAnimation(figures, store) };
}

export function openLibrary({ curves, figures }: FigureLibrary): Record<string, FigureData> {
  return eachAnimation(figures, ({ channels, ...animation }: StoredAnimation): FigureAnimation => {
    const opened = { ...animation, channels: [] as FigureAnimation['channels'] };
    for (let i = 0; i < channels.length; i += 3) {
      // The keys are not copied: channels with the same curve share one array, and a change to it
      // would show in all of them.
      opened.channels.push({ part: channels[i], property: channels[i + 1], keys: curves[channels[i + 2]] });
    }
    return opened;
  });
}

function eachAnimation<From, To, Rest extends { animations: Record<string, From> }>(
  figures: Record<string, Rest>,
  change: (animation: From) => To,
): Record<string, Omit<Rest, 'animations'> & { animations: Record<string, To> }> {
  const map = <A, B>(record: Record<string, A>, to: (value: A) => B) =>
    Object.fromEntries(Object.entries(record).map(([name, value]) => [name, to(value)]));
  // The copy is shallow, so parts, pictures and skins are the same objects as in the input.
  return map(figures, (figure) => ({ ...figure, animations: map(figure.animations, change) }));
}
