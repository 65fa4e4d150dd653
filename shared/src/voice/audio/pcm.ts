import { bytesToBase64 } from '../../utils/bytesToBase64.ts';

/** Sound as signed 16-bit samples. */

export const PCM_RATE = 24_000;

/** Another rate, by drawing lines between the samples. */
export function resampleInt16(samples: Int16Array, from: number, to: number): Int16Array {
  if (from === to || samples.length === 0) return samples;
  const resampled = new Int16Array(Math.max(1, Math.floor((samples.length * to) / from)));
  const last = samples.length - 1;
  for (let at = 0; at < resampled.length; at += 1) {
    const position = (at * from) / to;
    const index = Math.floor(position);
    const share = position - index;
    const before = samples[index] ?? 0;
    const after = samples[Math.min(index + 1, last)] ?? 0;
    resampled[at] = Math.trunc(before * (1 - share) + after * share);
  }
  return resampled;
}

/** One channel of several that alternate. */
export function deinterleaveFirstChannel(samples: Int16Array, channels: number): Int16Array {
  if (channels <= 1) return samples;
  return Int16Array.from(
    { length: Math.floor(samples.length / channels) },
    (_, at) => samples[at * channels] ?? 0,
  );
}

/** Reads chunks of little-endian samples, which may be parted anywhere. */
export function int16FromBase64Chunks(chunks: readonly string[]): Int16Array {
  const parts = chunks.map((chunk) => Uint8Array.from(atob(chunk), (character) => character.charCodeAt(0)));
  const bytes = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    bytes.set(part, offset);
    offset += part.length;
  }
  const view = new DataView(bytes.buffer);
  return Int16Array.from({ length: Math.floor(bytes.length / 2) }, (_, at) => view.getInt16(at * 2, true));
}

export function toBase64(samples: Int16Array): string {
  const view = new DataView(new ArrayBuffer(samples.length * 2));
  samples.forEach((sample, at) => view.setInt16(at * 2, sample, true));
  return bytesToBase64(new Uint8Array(view.buffer));
}

const HEADER_BYTES = 44;

/** A file of one channel that recognisers can read. */
export function wavFromInt16(samples: Int16Array, rate: number): Uint8Array<ArrayBuffer> {
  const dataBytes = samples.length * 2;
  const view = new DataView(new ArrayBuffer(HEADER_BYTES + dataBytes));
  const write = (offset: number, text: string) =>
    new TextEncoder().encode(text).forEach((byte, at) => view.setUint8(offset + at, byte));
  write(0, 'RIFF');
  view.setUint32(4, HEADER_BYTES - 8 + dataBytes, true);
  write(8, 'WAVE');
  write(12, 'fmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true); // PCM
  view.setUint16(22, 1, true); // channels
  view.setUint32(24, rate, true);
  view.setUint32(28, rate * 2, true);
  view.setUint16(32, 2, true);
  view.setUint16(34, 16, true);
  write(36, 'data');
  view.setUint32(40, dataBytes, true);
  samples.forEach((sample, at) => view.setInt16(HEADER_BYTES + at * 2, sample, true));
  return new Uint8Array(view.buffer);
}
