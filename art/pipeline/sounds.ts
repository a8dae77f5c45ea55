import type { ArtIndex } from '../art_index';
import type { Bundle } from '../kit';

export async function addSounds(_bundles: Record<Bundle, ArtIndex>): Promise<void> {}
