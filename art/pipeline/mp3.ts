import { createMp3Encoder } from 'wasm-media-encoders';
import { rate, type Samples } from '../sounds/synth/sound';

/** Seconds around the repeated part of a loop, so that a decoder may shift it a little without a seam. */
const margin = 0.1;
/** Samples by which the encoder delays what it is given. */
const delay = 576;
/** Samples by which every decoder delays them again. */
const decoderDelay = 529;
const samplesPerFrame = 1152;
/** Where a frame of one channel says how long the whole sound is. */
const tag = 21;

export async function encode(sound: Samples, loop = false): Promise<Buffer> {
  const encoder = await createMp3Encoder();
  const samples = loop ? withLead(sound) : sound;
  encoder.configure({ sampleRate: rate, channels: 1, vbrQuality: loop ? 7.8 : 5, outputSampleRate: rate });
  // The encoder answers with its own memory, which the next call overwrites.
  const frames = Buffer.concat([Buffer.from(encoder.encode([samples])), Buffer.from(encoder.finalize())]);
  return Buffer.concat([lengthFrame(samples.length), frames]);
}

/** What a file says about itself: its seconds, and those between which it repeats. */
export function times(file: Buffer, loop = false): { duration: number; loop?: [number, number] } {
  const padding = file.readUIntBE(tag + 33, 3) & 0xfff;
  const duration = (file.readUInt32BE(tag + 8) * samplesPerFrame - delay - padding) / rate;
  return { duration, ...(loop && { loop: [margin, duration - margin] }) };
}

/** Begins with the loop's own end, so that the repeated part has its true neighbours on both sides. */
function withLead(samples: Samples): Samples {
  const lead = Math.round(2 * margin * rate);
  const output = new Float32Array(samples.length + lead);
  output.set(samples.subarray(samples.length - lead));
  output.set(samples, lead);
  const fade = lead / 4;
  for (let i = 0; i < fade; i++) output[i]! *= i / fade;
  return output;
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
