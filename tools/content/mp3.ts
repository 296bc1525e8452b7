import { createMp3Encoder } from 'wasm-media-encoders';
import { RATE, type Sound } from '#content/sound/synth';

const SAMPLES_PER_FRAME = 1152;
/** Silence that the encoder puts before the sound; decoders add their own and know it. */
const ENCODER_DELAY = 576;
/** The offset of the info tag in the first frame of a mono file. */
const RECORD = 21;

export type Encode = (sound: Sound, kilobits: 48 | 64) => Uint8Array;

export async function mp3Encoder(): Promise<Encode> {
  const encoder = await createMp3Encoder();
  return (sound, kilobits) => {
    encoder.configure({ sampleRate: RATE, channels: 1, bitrate: kilobits });
    // The encoder reuses its output buffer, so each part is copied immediately.
    const frames = Buffer.concat([Buffer.from(encoder.encode([sound])), Buffer.from(encoder.finalize())]);
    const frameSize = (144 * kilobits * 1000) / RATE;
    return Buffer.concat([infoFrame(frames, frameSize, sound.length), frames]);
  };
}

/**
 * A silent first frame that specifies how much padding decoders must trim at both ends. Without it an effect would
 * start 35 ms late, and a loop would have a gap.
 */
function infoFrame(frames: Buffer, frameSize: number, samples: number): Buffer {
  const count = frames.length / frameSize;
  const frame = Buffer.alloc(frameSize);
  frames.copy(frame, 0, 0, 4);
  frame.write('Info', RECORD, 'latin1');
  frame.writeUInt32BE(0b11, RECORD + 4);
  frame.writeUInt32BE(count, RECORD + 8);
  frame.writeUInt32BE(frames.length + frameSize, RECORD + 12);
  frame.write('LAME3.100', RECORD + 16, 'latin1');
  const padding = count * SAMPLES_PER_FRAME - ENCODER_DELAY - samples;
  frame.writeUIntBE((ENCODER_DELAY << 12) | padding, RECORD + 37, 3);
  return frame;
}
