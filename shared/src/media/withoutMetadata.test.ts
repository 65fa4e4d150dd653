import { expect, test } from 'vitest';
import { withoutMetadata } from './withoutMetadata.ts';

const PLACE = '47.3769 N, 8.5417 E';
/** A camera that was held upright: field 0x0112, a short number, 6. */
const DIRECTION = [0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, 6];

type Part = string | readonly number[];
const bytesOf = (...parts: Part[]): number[] =>
  parts.flatMap((part) => (typeof part === 'string' ? [...Buffer.from(part, 'latin1')] : [...part]));
const number = (value: number, length = 4) =>
  Array.from({ length }, (_, place) => (value >>> (8 * (length - 1 - place))) & 0xff);

/** The direction, and the place in a list of its own. */
const TIFF = bytesOf(
  'MM',
  [0, 42, ...number(8)],
  [0, 2, ...DIRECTION, 0, 0, 0x88, 0x25, 0, 4, ...number(1), ...number(38), ...number(0)],
  [0, 1, 0, 2, 0, 2, ...number(PLACE.length), ...number(56), ...number(0)],
  PLACE,
);
const XMP = `<x:xmpmeta>${PLACE}</x:xmpmeta>`;

const segment = (marker: number, ...parts: Part[]) => {
  const content = bytesOf(...parts);
  return [0xff, marker, ...number(content.length + 2, 2), ...content];
};
const chunk = (type: string, ...parts: Part[]) => {
  const content = bytesOf(...parts);
  return [...number(content.length), ...bytesOf(type, content), 0, 0, 0, 0];
};
const riff = (type: string, ...parts: Part[]) => {
  const content = bytesOf(...parts);
  return [
    ...bytesOf(type),
    ...number(content.length).toReversed(),
    ...content,
    ...(content.length % 2 ? [0] : []),
  ];
};
const box = (type: string, ...parts: Part[]) => {
  const content = bytesOf(...parts);
  return [...number(content.length + 8), ...bytesOf(type, content)];
};

const PIXELS = 'PIXELS';
/** Two notes of a place lie among the pictures and sounds of the film, one in each chunk. */
const filmWithNotes = (sizes: number[]) => {
  const groups = box('stsc', number(0), number(1), number(1), number(1), number(1));
  const chunks = box('stco', number(0), number(2), number(26), number(26 + PLACE.length + 5));
  const tables = box('minf', box('stbl', sizes, groups, chunks));
  return bytesOf(
    box('ftyp', 'isom'),
    box('mdat', PIXELS, PLACE, 'SOUND', PLACE, PIXELS),
    box(
      'moov',
      box('trak', box('mdia', box('hdlr', number(0, 8), 'meta'), tables)),
      box('trak', box('tkhd')),
    ),
  );
};
const COLOURS = 'ICC_PROFILE\0colours';

test.each([
  [
    'a JPEG',
    bytesOf(
      [0xff, 0xd8],
      segment(0xe1, 'Exif\0\0', TIFF),
      segment(0xe1, 'http://ns.adobe.com/xap/1.0/\0', XMP),
      segment(0xe2, COLOURS),
      segment(0xfe, PLACE),
      segment(0xda, [1]),
      PIXELS,
      [0xff, 0xd9],
      PLACE,
    ),
    [PIXELS, COLOURS, DIRECTION],
  ],
  [
    'a PNG',
    bytesOf(
      [0x89],
      'PNG\r\n\x1a\n',
      chunk('iCCP', COLOURS),
      chunk('eXIf', TIFF),
      chunk('tEXt', PLACE),
      chunk('IDAT', PIXELS),
    ),
    [PIXELS, COLOURS, DIRECTION],
  ],
  [
    'a WebP',
    bytesOf('RIFF', [0, 0, 0, 0], 'WEBP', riff('VP8 ', PIXELS), riff('EXIF', TIFF), riff('XMP ', XMP)),
    [PIXELS, DIRECTION],
  ],
  [
    'a picture of a newer phone',
    bytesOf(box('ftyp', 'heic'), box('meta', 'items'), box('mdat', PIXELS, 'Exif\0\0', TIFF, XMP)),
    [PIXELS, 'items'],
  ],
  [
    'a film',
    bytesOf(
      box('ftyp', 'isom'),
      box('mdat', PIXELS),
      box('moov', box('trak', box('tkhd', 'track'), box('meta', PLACE)), box('udta', box('\xa9xyz', PLACE))),
    ),
    [PIXELS],
  ],
  [
    'a film of an action camera',
    filmWithNotes(box('stsz', number(0), number(0), number(2), number(PLACE.length), number(PLACE.length))),
    [`${PIXELS}\0`, 'SOUND', `\0${PIXELS}`],
  ],
])('%s tells no place, and keeps what it is shown with', (_what, file, kept) => {
  const bytes = Buffer.from(withoutMetadata(Uint8Array.from(file)));
  expect(bytes.toString('latin1')).not.toContain('47.3769');
  for (const part of kept) expect(bytes.includes(Buffer.from(bytesOf(part)))).toBe(true);
});

test('a film stays whole when it has no list of its notes that can be read', () => {
  const film = Uint8Array.from(filmWithNotes(box('stz2', number(0), number(8), number(2), [19, 19])));
  expect(withoutMetadata(film)).toEqual(film);
});
