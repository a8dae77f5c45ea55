import type { SoundPiece } from '../host';
import { AbsentError } from '../retry';
import { download } from './download';

/**
 * The sounds that the network has brought. Short ones stay decoded. Of music only the files stay, and each piece is
 * decoded when its time comes: a whole tune would take 14 MB, and the picture would stop while the browser copies it.
 */
export class SoundFiles {
  private readonly kept = new Map<string, Promise<AudioBuffer | ArrayBuffer | null>>();

  /** Fetches all pieces, in their order. */
  async fetch(sound: SoundPiece[]): Promise<void> {
    for (const { file } of sound) if (!(await this.keep(file, sound.length > 1))) return;
  }

  /** The samples of a piece; null when it cannot be had. */
  async load(sound: SoundPiece[], { file }: SoundPiece): Promise<AudioBuffer | null> {
    const content = await this.keep(file, sound.length > 1);
    // Decoding takes the bytes away.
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
      // What the network lost is fetched anew when it is to be heard again.
      if (!(error instanceof AbsentError)) this.kept.delete(file);
      return null;
    };
  }
}

async function bring(file: string, encoded: boolean): Promise<AudioBuffer | ArrayBuffer> {
  const bytes = await (await download(file)).arrayBuffer();
  return encoded ? bytes : decode(bytes);
}

/** Needs no leave to be heard, and an offline context does not make the browser warn about it. */
const decode = (bytes: ArrayBuffer): Promise<AudioBuffer> =>
  new OfflineAudioContext(2, 1, 44100).decodeAudioData(bytes).catch((error) => {
    throw new AbsentError('this is no sound', { cause: error });
  });
