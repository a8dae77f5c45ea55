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

/** Loads all files of art/pictures, and the pictures of figures. `only` is the name of a single subject. */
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

/** Loads the figures of each bundle: the pictures of their parts, and their skeletons and animations. */
export async function loadFigures(): Promise<FigureSet[]> {
  const content = await load<{ default: FigureSet[] }>(join(artFolder, 'figures', 'index.ts'));
  return content?.default ?? [];
}

/** If a file is broken, logs the error and continues without it. The program then ends with exit code 1. */
async function load<T>(file: string): Promise<T | undefined> {
  try {
    return (await import(pathToFileURL(file).href)) as T;
  } catch (error) {
    console.error(`Cannot load ${basename(file)}:`, error);
    process.exitCode = 1;
  }
}
