import { existsSync } from 'node:fs';
import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { FigureData } from '../../src/engine/figure/figure_data';
import type { Bundle, Pictures } from '../kit';
import { artFolder, filesBelow } from './folders';

export interface Subject {
  name: string;
  bundle: Bundle;
  pictures: Pictures;
}

interface SubjectFile {
  default?: Pictures;
  bundle?: Bundle;
}

/** Every file of art/pictures. */
export async function loadSubjects(only?: string): Promise<Subject[]> {
  const subjects: Subject[] = [];
  for (const file of filesBelow(join(artFolder, 'pictures'), '.ts')) {
    const name = basename(file, '.ts');
    if (only && name !== only) continue;
    const content = await load<SubjectFile>(file);
    if (content?.default)
      subjects.push({ name, bundle: content.bundle ?? 'game', pictures: content.default });
  }
  if (!only || only === 'figures') {
    const { figurePictures } = await loadFigures();
    subjects.push({ name: 'figures', bundle: 'game', pictures: figurePictures });
  }
  return subjects;
}

/** The jointed soldiers: their parts, and how they are put together and move. */
export async function loadFigures(): Promise<{
  figurePictures: Pictures;
  figures: Record<string, FigureData>;
}> {
  const file = join(artFolder, 'figures', 'index.ts');
  const figures = existsSync(file) && (await load<Awaited<ReturnType<typeof loadFigures>>>(file));
  return figures || { figurePictures: {}, figures: {} };
}

/** One broken file costs its own pictures only; the run reports it and ends as failed. */
async function load<T>(file: string): Promise<T | undefined> {
  try {
    return (await import(pathToFileURL(file).href)) as T;
  } catch (error) {
    console.error(`${basename(file)} was left out:`, error);
    process.exitCode = 1;
  }
}
