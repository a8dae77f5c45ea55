import { createMp3Encoder } from 'wasm-media-encoders';
import { rate, type Samples } from '../sounds/synth/sound';

/** Samples by which the encoder delays what it is given. */
const delay = 576;
/** Samples by which every decoder delays them again. */
const decoderDelay = 529;
const samplesPerFrame = 1152;
/** Where a frame of one channel says how long the whole sound is. */
const tag = 21;

/** `quality` goes from 0, the best, to 10. */
export async function encode(sound: Samples, quality: number): Promise<Buffer> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: rate, channels: 1, vbrQuality: quality, outputSampleRate: rate });
  // The encoder answers with its own memory, which the next call overwrites.
  const frames = Buffer.concat([Buffer.from(encoder.encode([sound])), Buffer.from(encoder.finalize())]);
  return Buffer.concat([lengthFrame(sound.length), frames]);
}

/** The seconds that a file says it takes. */
export function secondsOf(file: Buffer): number {
  const padding = file.readUIntBE(tag + 33, 3) & 0xfff;
  return (file.readUInt32BE(tag + 8) * samplesPerFrame - delay - padding) / rate;
}

/** A silent first frame that tells decoders how much silence the encoder has put around the sound. */
function lengthFrame(samples: number): Buffer {
  const count = Math.ceil((samples + delay + decoderDelay) / samplesPerFrame);
  const frame = Buffer.alloc(288);
  // 64 kbit/s, 32 kHz, one channel, without a checksum.
  frame.writeUInt32BE(0xfffb58c4, 0);
  frame.write('Xing', tag, 'latin1');
  frame.writeUInt32BE(1, tag + 4);
  frame.writeUInt32BE(count, tag + 8);
  frame.write('LAME3.100', tag + 12, 'latin1');
  frame.writeUIntBE((delay << 12) | (count * samplesPerFrame - delay - samples), tag + 33, 3);
  return frame;
}
