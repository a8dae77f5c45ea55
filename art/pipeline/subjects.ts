import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { FigureSet } from '../figures/index';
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
  for (const { bundle, pictures } of await loadFigures()) {
    const name = bundle === 'game' ? 'figures' : `figures_${bundle}`;
    if (!only || only === name) subjects.push({ name, bundle, pictures });
  }
  return subjects;
}

/** The jointed figures of each bundle: their parts, and how they are put together and move. */
export async function loadFigures(): Promise<FigureSet[]> {
  const content = await load<{ default: FigureSet[] }>(join(artFolder, 'figures', 'index.ts'));
  return content?.default ?? [];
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
