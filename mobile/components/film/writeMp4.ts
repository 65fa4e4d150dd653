/** One encoded picture, or a few milliseconds of sound. Times are in microseconds, as encoders give them. */
export interface MediaChunk {
  data: Uint8Array;
  durationUs: number;
  /** A picture that needs no other. All sounds are such. */
  isKey: boolean;
}

interface MediaTrack {
  chunks: readonly MediaChunk[];
  /** What a decoder has to know before the first chunk. */
  setup: Uint8Array;
}

export interface FilmTracks {
  /** In H.264. */
  video: MediaTrack & { width: number; height: number };
  audio?: (MediaTrack & { codec: 'aac' | 'opus'; sampleRate: number; channels: number }) | null;
}

type Part = Uint8Array | number[];

/** Units of time in a second. */
const TIMESCALE = 90_000;
const toUnits = (microseconds: number) => Math.round((microseconds * TIMESCALE) / 1_000_000);

const bytes = (value: number, count: number) =>
  Array.from({ length: count }, (_none, place) => Math.floor(value / 256 ** (count - 1 - place)) % 256);
const u16 = (...values: number[]) => values.flatMap((value) => bytes(value, 2));
const u32 = (...values: number[]) => values.flatMap((value) => bytes(value, 4));
const text = (name: string) => Array.from(name, (character) => character.charCodeAt(0));

function join(parts: readonly Part[]): Uint8Array<ArrayBuffer> {
  const joined = new Uint8Array(parts.reduce((sum, part) => sum + part.length, 0));
  let at = 0;
  for (const part of parts) {
    joined.set(part, at);
    at += part.length;
  }
  return joined;
}

function box(name: string, ...parts: Part[]): Uint8Array<ArrayBuffer> {
  const content = join(parts);
  return join([u32(content.length + 8), text(name), content]);
}

/** A box with a version, which is 0, and flags. */
const fullBox = (name: string, flags: number, ...parts: Part[]) => box(name, u32(flags), ...parts);

const IDENTITY = u32(0x1_00_00, 0, 0, 0, 0x1_00_00, 0, 0, 0, 0x40_00_00_00);

/** A film as one file, whose description comes first, so that it can be played while it still loads. */
export function writeMp4({ video, audio }: FilmTracks): Uint8Array<ArrayBuffer> {
  const tracks = [
    { ...video, handler: 'vide', head: fullBox('vmhd', 1, u16(0, 0, 0, 0)), entry: videoEntry(video) },
    ...(audio
      ? [
          {
            ...audio,
            width: 0,
            height: 0,
            handler: 'soun',
            head: fullBox('smhd', 0, u16(0, 0)),
            entry: audioEntry(audio),
          },
        ]
      : []),
  ];
  const kind = box('ftyp', text('isom'), u32(0x2_00), text('isomiso2avc1mp41'));
  const describe = (firstByte: number) => {
    let start = firstByte;
    const duration = Math.max(...tracks.map(({ chunks }) => lengthOf(chunks)));
    const parts = tracks.map((track, place) => {
      const written = writeTrack(track, place + 1, start);
      start += sizeOf(track.chunks);
      return written;
    });
    const head = [u32(0, 0, TIMESCALE, duration, 0x1_00_00), u16(0x1_00, 0), u32(0, 0), IDENTITY];
    const nextTrack = u32(0, 0, 0, 0, 0, 0, tracks.length + 1);
    return box('moov', fullBox('mvhd', 0, ...head, nextTrack), ...parts);
  };
  // Where the content begins depends on how long the description is, which is the same wherever it begins.
  const start = kind.length + describe(0).length + 8;
  const content = tracks.flatMap(({ chunks }) => chunks.map(({ data }) => data));
  return join([
    kind,
    describe(start),
    u32(content.reduce((sum, { length }) => sum + length, 8)),
    text('mdat'),
    ...content,
  ]);
}

const lengthOf = (chunks: readonly MediaChunk[]) =>
  chunks.reduce((sum, { durationUs }) => sum + toUnits(durationUs), 0);
const sizeOf = (chunks: readonly MediaChunk[]) => chunks.reduce((sum, { data }) => sum + data.length, 0);

interface WrittenTrack extends MediaTrack {
  width: number;
  height: number;
  handler: string;
  head: Uint8Array;
  entry: Uint8Array;
}

function writeTrack(
  { chunks, width, height, handler, head, entry }: WrittenTrack,
  id: number,
  start: number,
) {
  const duration = lengthOf(chunks);
  const isSound = handler === 'soun';
  const keys = chunks.flatMap(({ isKey }, place) => (isKey ? place + 1 : []));
  return box(
    'trak',
    fullBox(
      'tkhd',
      3, // it is on, and belongs to the film
      u32(0, 0, id, 0, duration, 0, 0),
      u16(0, 0, isSound ? 0x1_00 : 0, 0),
      IDENTITY,
      u32(width * 0x1_00_00, height * 0x1_00_00),
    ),
    box(
      'mdia',
      fullBox('mdhd', 0, u32(0, 0, TIMESCALE, duration), u16(0x55_c4, 0)), // in no language
      fullBox('hdlr', 0, u32(0), text(handler), u32(0, 0, 0), [0]),
      box(
        'minf',
        head,
        box('dinf', fullBox('dref', 0, u32(1), fullBox('url ', 1))), // its content lies in this file
        box(
          'stbl',
          fullBox('stsd', 0, u32(1), entry),
          fullBox(
            'stts',
            0,
            u32(chunks.length),
            ...chunks.map(({ durationUs }) => u32(1, toUnits(durationUs))),
          ),
          ...(isSound ? [] : [fullBox('stss', 0, u32(keys.length, ...keys))]),
          fullBox('stsc', 0, u32(1, 1, chunks.length, 1)),
          fullBox('stsz', 0, u32(0, chunks.length), ...chunks.map(({ data }) => u32(data.length))),
          fullBox('stco', 0, u32(1, start)),
        ),
      ),
    ),
  );
}

const FIRST_ENTRY = [...bytes(0, 6), ...u16(1)];
const DPI = 0x48_00_00;

const videoEntry = ({ width, height, setup }: FilmTracks['video']) =>
  box(
    'avc1',
    FIRST_ENTRY,
    u32(0, 0, 0, 0),
    u16(width, height),
    u32(DPI, DPI, 0),
    u16(1),
    bytes(0, 32),
    u16(0x18, 0xff_ff),
    box('avcC', setup),
  );

function audioEntry({ codec, setup, sampleRate, channels }: NonNullable<FilmTracks['audio']>) {
  const head = [FIRST_ENTRY, u32(0, 0), u16(channels, 16, 0, 0), u32(sampleRate * 0x1_00_00)];
  return codec === 'opus'
    ? box('Opus', ...head, box('dOps', toOpusBox(setup)))
    : box(
        'mp4a',
        ...head,
        fullBox('esds', 0, descriptor(3, u16(0), [0], aacConfig(setup), descriptor(6, [2]))),
      );
}

const descriptor = (tag: number, ...parts: Part[]) => {
  const content = join(parts);
  return join([[tag, content.length], content]);
};

const AAC = 0x40;
const SOUND_STREAM = 0x15;
const aacConfig = (setup: Uint8Array) =>
  descriptor(4, [AAC, SOUND_STREAM], bytes(0, 3), u32(0, 0), descriptor(5, setup));

/** Encoders describe Opus as its own files do: with a name in front, and numbers the other way round. */
function toOpusBox(setup: Uint8Array): number[] {
  const head = new DataView(setup.buffer, setup.byteOffset, setup.byteLength);
  return [
    0,
    head.getUint8(9),
    ...u16(head.getUint16(10, true)),
    ...u32(head.getUint32(12, true)),
    ...u16(head.getUint16(16, true)),
    0,
  ];
}
