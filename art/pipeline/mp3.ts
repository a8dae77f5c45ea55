import { createMp3Encoder } from 'wasm-media-encoders';
import { rate, type Samples } from '../sounds/synth/sound';

/** Samples of silence that the encoder adds before the sound. */
const encoderDelay = 576;
/** Samples of silence that every decoder adds. */
const decoderDelay = 529;
const samplesPerFrame = 1152;
/** Bytes from the start of the file to the tag with the length of the sound. */
const tagOffset = 21;

/** `quality` is 0 (best) to 10 (smallest). */
export async function encode(sound: Samples, quality: number): Promise<Buffer> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: rate, channels: 1, vbrQuality: quality, outputSampleRate: rate });
  // The encoder returns a view of its own memory, which the next call overwrites. So it is copied.
  const frames = Buffer.concat([Buffer.from(encoder.encode([sound])), Buffer.from(encoder.finalize())]);
  return Buffer.concat([lengthFrame(sound.length), frames]);
}

/** Reads the length of the sound from its tag. */
export function secondsOf(file: Buffer): number {
  const padding = file.readUIntBE(tagOffset + 33, 3) & 0xfff;
  return (file.readUInt32BE(tagOffset + 8) * samplesPerFrame - encoderDelay - padding) / rate;
}

/** A silent first frame. It tells decoders how much silence the encoder has added, so that they can remove it. */
function lengthFrame(samples: number): Buffer {
  const count = Math.ceil((samples + encoderDelay + decoderDelay) / samplesPerFrame);
  const frame = Buffer.alloc(288);
  // 64 kbit/s, 32 kHz, one channel, without a checksum.
  frame.writeUInt32BE(0xfffb58c4, 0);
  frame.write('Xing', tagOffset, 'latin1');
  frame.writeUInt32BE(1, tagOffset + 4);
  frame.writeUInt32BE(count, tagOffset + 8);
  frame.write('LAME3.100', tagOffset + 12, 'latin1');
  frame.writeUIntBE(
    (encoderDelay << 12) | (count * samplesPerFrame - encoderDelay - samples),
    tagOffset + 33,
    3,
  );
  return frame;
}
