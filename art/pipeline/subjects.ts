import { basename, join } from 'node:path';
import { pathToFileURL } from 'node:url';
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

/** Every file of art/pictures, and the parts of the jointed figures. */
export async function loadSubjects(only?: string): Promise<Subject[]> {
  const files = [
    ...filesBelow(join(artFolder, 'pictures'), '.ts'),
    ...filesBelow(join(artFolder, 'figures'), 'pictures.ts'),
  ];
  const subjects: Subject[] = [];
  for (const file of files) {
    const name = file.includes('figures') ? 'figures' : basename(file, '.ts');
    if (only && name !== only) continue;
    const content = (await import(pathToFileURL(file).href)) as SubjectFile;
    if (content.default) subjects.push({ name, bundle: content.bundle ?? 'game', pictures: content.default });
  }
  return subjects;
}
