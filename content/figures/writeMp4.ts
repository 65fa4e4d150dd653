/** One encoded picture: H.264 with the length before each unit. */
export interface Mp4Frame {
  data: Uint8Array;
  isKey: boolean;
}

export interface Mp4Video {
  width: number;
  height: number;
  framesPerSecond: number;
  /** The decoder's settings, as the encoder gives them. */
  settings: Uint8Array;
  frames: readonly Mp4Frame[];
}

/** A file of one silent video track, with its index before its pictures so that it starts to play at once. */
export function writeMp4(video: Mp4Video): Buffer {
  const start = box('ftyp', text('isom'), u32(512), text('isomiso2avc1mp41'));
  const indexBytes = toIndex(video, 0).length;
  const index = toIndex(video, start.length + indexBytes + 8);
  return Buffer.concat([start, index, box('mdat', ...video.frames.map(({ data }) => Buffer.from(data)))]);
}

function toIndex({ width, height, framesPerSecond, settings, frames }: Mp4Video, firstByte: number): Buffer {
  const count = frames.length;
  const keys = frames.flatMap(({ isKey }, position) => (isKey ? [u32(position + 1)] : []));
  const samples = box(
    'stbl',
    full('stsd', 0, u32(1), sampleEntry(width, height, settings)),
    full('stts', 0, u32(1), u32(count), u32(1)),
    full('stss', 0, u32(keys.length), ...keys),
    full('stsc', 0, u32(1), u32(1), u32(count), u32(1)),
    full('stsz', 0, u32(0), u32(count), ...frames.map(({ data }) => u32(data.length))),
    full('stco', 0, u32(1), u32(firstByte)),
  );
  const source = box('dinf', full('dref', 0, u32(1), full('url ', 1)));
  const media = box(
    'mdia',
    full('mdhd', 0, u32(0), u32(0), u32(framesPerSecond), u32(count), u16(0x55c4), u16(0)),
    full('hdlr', 0, u32(0), text('vide'), Buffer.alloc(12), text('Video\0')),
    box('minf', full('vmhd', 1, Buffer.alloc(8)), source, samples),
  );
  const track = box(
    'trak',
    full('tkhd', 3, ...[0, 0, 1, 0, count, 0, 0, 0, 0].map(u32), MATRIX, u32(width << 16), u32(height << 16)),
    media,
  );
  const header = full(
    'mvhd',
    0,
    ...[0, 0, framesPerSecond, count, 0x10000].map(u32),
    u16(0x100),
    Buffer.alloc(10),
    MATRIX,
    Buffer.alloc(24),
    u32(2),
  );
  return box('moov', header, track);
}

const sampleEntry = (width: number, height: number, settings: Uint8Array) =>
  box(
    'avc1',
    Buffer.alloc(6),
    u16(1),
    Buffer.alloc(16),
    u16(width),
    u16(height),
    u32(72 << 16),
    u32(72 << 16),
    u32(0),
    u16(1),
    Buffer.alloc(32),
    u16(24),
    u16(0xffff),
    box('avcC', Buffer.from(settings)),
  );

const text = (value: string) => Buffer.from(value, 'latin1');
const u16 = (value: number) => Buffer.from([value >> 8, value & 0xff]);
function u32(value: number) {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value >>> 0);
  return bytes;
}

const box = (name: string, ...parts: Buffer[]) =>
  Buffer.concat([u32(8 + parts.reduce((sum, part) => sum + part.length, 0)), text(name), ...parts]);
/** A box that begins with a version, always 0 here, and flags. */
const full = (name: string, flags: number, ...parts: Buffer[]) => box(name, u32(flags), ...parts);

/** Neither turned nor stretched. */
const MATRIX = Buffer.concat([0x10000, 0, 0, 0, 0x10000, 0, 0, 0, 0x40000000].map(u32));
