import type { SoundPiece } from '../host';
import { AbsentError } from '../retry';
import { download, RefusedError } from './download';

/** Milliseconds until a refused sound can be requested again. It may not exist, and a battle plays it often. */
const REFUSAL_PAUSE = 5000;

/**
 * Downloaded sounds. Short ones are kept decoded. Music is kept as files, and each piece is decoded just before it plays. A whole
 * decoded tune would need 14 MB, and stop the picture while the browser copies it.
 */
export class SoundFiles {
  private readonly kept = new Map<string, Promise<AudioBuffer | ArrayBuffer | null>>();

  /** Downloads all pieces, in their order. */
  async fetch(sound: SoundPiece[]): Promise<void> {
    for (const { file } of sound) if (!(await this.keep(file, sound.length > 1))) return;
  }

  /** Decodes a piece. Null if it can't be loaded. */
  async load(sound: SoundPiece[], { file }: SoundPiece): Promise<AudioBuffer | null> {
    const content = await this.keep(file, sound.length > 1);
    // Copied, because decoding empties the buffer.
    return content instanceof ArrayBuffer ? decode(content.slice(0)).catch(this.lost(file)) : content;
  }

  private keep(file: string, encoded: boolean): Promise<AudioBuffer | ArrayBuffer | null> {
    let content = this.kept.get(file);
    if (!content) {
      content = bring(file, encoded).catch(this.lost(file));
      this.kept.set(file, content);
    }
    return content;
  }

  private lost(file: string): (error: unknown) => null {
    return (error) => {
      console.warn(`[sound] "${file}" cannot be played`, error);
      // A failed download is tried again when the sound is played again.
      if (error instanceof RefusedError) setTimeout(() => this.kept.delete(file), REFUSAL_PAUSE);
      else if (!(error instanceof AbsentError)) this.kept.delete(file);
      return null;
    };
  }
}

async function bring(file: string, encoded: boolean): Promise<AudioBuffer | ArrayBuffer> {
  const bytes = await (await download(file)).arrayBuffer();
  return encoded ? bytes : decode(bytes);
}

/** Uses an offline context, because browsers warn about a normal one before the first touch. */
const decode = (bytes: ArrayBuffer): Promise<AudioBuffer> =>
  new OfflineAudioContext(2, 1, 44100).decodeAudioData(bytes).catch((error) => {
    throw new AbsentError('this is no sound', { cause: error });
  });
