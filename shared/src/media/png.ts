import { Unzlib, Zlib } from 'fflate';

/** Red, green, blue and alpha of each pixel, row by row. */
export interface Pixels {
  pixels: Uint8Array;
  width: number;
  height: number;
}

/** Lets other work run; long pictures take several frames. */
type Pause = () => Promise<void>;
const goOn: Pause = async () => {};

const SIGNATURE = [137, 80, 78, 71, 13, 10, 26, 10];
/** Bytes for each pixel by the colour type, as far as it is one byte for each part. */
const PARTS: Readonly<Record<number, number>> = { 0: 1, 2: 3, 4: 2, 6: 4 };
const SLICE = 64 * 1024;
/** Packed bytes become many times as much. */
const PACKED_SLICE = 8 * 1024;
const MOST_PIXELS = 40_000_000;

/** Reads a PNG of plain pixels: eight bits for each part, not interlaced, as cameras and servers write them. */
export async function decodePng(bytes: Uint8Array, pause = goOn): Promise<Pixels> {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  if (!SIGNATURE.every((byte, at) => bytes[at] === byte)) throw new Error('This is no PNG.');
  let [width, height, parts] = [0, 0, 0];
  const packed: Uint8Array[] = [];
  for (let at = 8; at + 12 <= bytes.length;) {
    const length = view.getUint32(at);
    const type = String.fromCharCode(...bytes.subarray(at + 4, at + 8));
    const data = bytes.subarray(at + 8, at + 8 + length);
    if (type === 'IHDR') {
      [width, height] = [view.getUint32(at + 8), view.getUint32(at + 12)];
      parts = data[8] === 8 && data[12] === 0 ? (PARTS[data[9] ?? -1] ?? 0) : 0;
    } else if (type === 'IDAT') packed.push(data);
    at += 12 + length;
  }
  if (!parts || !width || !height || width * height > MOST_PIXELS) {
    throw new Error('This kind of PNG is not read here.');
  }
  const lines = new Uint8Array(height * (1 + width * parts));
  let filled = 0;
  const unpack = new Unzlib((part) => {
    lines.set(part.subarray(0, lines.length - filled), filled);
    filled = Math.min(lines.length, filled + part.length);
  });
  for (const part of packed)
    for (let from = 0; from < part.length; from += PACKED_SLICE) {
      unpack.push(part.subarray(from, from + PACKED_SLICE));
      await pause();
    }
  if (filled < lines.length) throw new Error('This PNG is not complete.');
  return { pixels: await unfilter(lines, width, height, parts, pause), width, height };
}

async function unfilter(lines: Uint8Array, width: number, height: number, parts: number, pause: Pause) {
  const length = width * parts;
  const pixels = new Uint8Array(width * height * 4);
  let above: Uint8Array = new Uint8Array(length);
  for (let row = 0; row < height; row += 1) {
    const start = row * (length + 1);
    const filter = lines[start] ?? 0;
    const line = lines.subarray(start + 1, start + 1 + length);
    for (let at = 0; at < length; at += 1) {
      const left = at >= parts ? (line[at - parts] ?? 0) : 0;
      const up = above[at] ?? 0;
      const corner = at >= parts ? (above[at - parts] ?? 0) : 0;
      line[at] = (line[at] ?? 0) + predict(filter, left, up, corner);
    }
    spreadLine(line, parts, pixels.subarray(row * width * 4, (row + 1) * width * 4));
    above = line;
    if (row % 32 === 0) await pause();
  }
  return pixels;
}

function predict(filter: number, left: number, up: number, corner: number): number {
  if (filter === 0) return 0;
  if (filter === 1) return left;
  if (filter === 2) return up;
  if (filter === 3) return (left + up) >> 1;
  const [fromLeft, fromUp] = [Math.abs(up - corner), Math.abs(left - corner)];
  const fromCorner = Math.abs(left + up - 2 * corner);
  if (fromLeft <= fromUp && fromLeft <= fromCorner) return left;
  return fromUp <= fromCorner ? up : corner;
}

/** Grey and opaque pictures get all four parts, too. */
function spreadLine(line: Uint8Array, parts: number, to: Uint8Array) {
  const isGrey = parts < 3;
  const hasAlpha = parts % 2 === 0;
  for (let pixel = 0; pixel * parts < line.length; pixel += 1) {
    const from = pixel * parts;
    for (let part = 0; part < 3; part += 1) to[pixel * 4 + part] = line[from + (isGrey ? 0 : part)] ?? 0;
    to[pixel * 4 + 3] = hasAlpha ? (line[from + parts - 1] ?? 0) : 255;
  }
}

/** Writes a PNG with alpha. */
export async function encodePng({ pixels, width, height }: Pixels, pause = goOn) {
  const packed: Uint8Array[] = [];
  const pack = new Zlib({ level: 6 }, (part) => packed.push(part));
  const length = width * 4;
  const rows = Math.max(1, Math.floor(SLICE / length));
  for (let row = 0; row < height; row += rows) {
    const count = Math.min(rows, height - row);
    const lines = new Uint8Array(count * (length + 1));
    for (let line = 0; line < count; line += 1) {
      const start = (row + line) * length;
      // Each pixel as what it differs from the one above, which packs well.
      lines[line * (length + 1)] = 2;
      for (let at = 0; at < length; at += 1)
        lines[line * (length + 1) + 1 + at] =
          (pixels[start + at] ?? 0) - (row + line > 0 ? (pixels[start + at - length] ?? 0) : 0);
    }
    pack.push(lines, row + count >= height);
    await pause();
  }
  const head = new Uint8Array(13);
  const view = new DataView(head.buffer);
  view.setUint32(0, width);
  view.setUint32(4, height);
  head.set([8, 6, 0, 0, 0], 8);
  return joinPng({ IHDR: head, IDAT: joinBytes(packed) });
}

/** A PNG file of its parts, by their names and in their order. */
export const joinPng = (parts: Readonly<Record<string, Uint8Array>>) =>
  joinBytes([
    Uint8Array.from(SIGNATURE),
    ...Object.entries({ ...parts, IEND: new Uint8Array(0) }).map(([type, data]) => toChunk(type, data)),
  ]);

function toChunk(type: string, data: Uint8Array): Uint8Array {
  const chunk = new Uint8Array(data.length + 12);
  const view = new DataView(chunk.buffer);
  view.setUint32(0, data.length);
  for (let at = 0; at < type.length; at += 1) chunk[4 + at] = type.charCodeAt(at);
  chunk.set(data, 8);
  view.setUint32(data.length + 8, checkSum(chunk.subarray(4, data.length + 8)));
  return chunk;
}

const CHECKS = Uint32Array.from({ length: 256 }, (_, index) => {
  let value = index;
  for (let bit = 0; bit < 8; bit += 1) value = value & 1 ? 0xed_b8_83_20 ^ (value >>> 1) : value >>> 1;
  return value >>> 0;
});

export function checkSum(bytes: Uint8Array): number {
  let sum = 0xff_ff_ff_ff;
  for (const byte of bytes) sum = (CHECKS[(sum ^ byte) & 0xff] ?? 0) ^ (sum >>> 8);
  return (sum ^ 0xff_ff_ff_ff) >>> 0;
}

function joinBytes(parts: readonly Uint8Array[]): Uint8Array<ArrayBuffer> {
  const all = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0));
  let at = 0;
  for (const part of parts) {
    all.set(part, at);
    at += part.length;
  }
  return all;
}
