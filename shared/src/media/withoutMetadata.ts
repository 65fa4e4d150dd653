import { blankNoteTrack } from './blankNoteTrack.ts';
import { blankFields, keepDirection } from './exif.ts';
import { checkSum } from './png.ts';

type Bytes = Uint8Array<ArrayBuffer>;

/**
 * A picture or film without what the camera noted: the place above all. The picture, its direction and its colours stay.
 * Notes are overwritten where they stand, since other parts of a file are found by their distance from its beginning.
 */
export function withoutMetadata(file: Uint8Array): Bytes {
  const bytes = Uint8Array.from(file);
  const view = new DataView(bytes.buffer);
  if (textAt(bytes, 1, 3) === 'PNG') blankPng(bytes, view);
  else if (textAt(bytes, 8, 4) === 'WEBP') blankWebp(bytes, view);
  else if (textAt(bytes, 4, 4) === 'ftyp') blankBoxes(bytes, view, { from: 0, until: bytes.length });
  else if (bytes[0] === 0xff && bytes[1] === 0xd8) return bytes.slice(0, blankJpeg(bytes, view));
  return bytes;
}

const textAt = (bytes: Uint8Array, at: number, length: number) =>
  String.fromCharCode(...bytes.subarray(at, at + length));

const write = (bytes: Uint8Array, at: number, text: string) =>
  bytes.set(
    Uint8Array.from(text, (letter) => letter.charCodeAt(0)),
    at,
  );

const EXIF = 'Exif\0\0';

/** Tells where the picture ends. Phones put more behind it: a film of the moment, or the picture before it was cut. */
function blankJpeg(bytes: Bytes, view: DataView): number {
  let at = 2;
  while (at + 4 <= bytes.length) {
    const marker = bytes[at] === 0xff ? (bytes[at + 1] ?? 0) : 0;
    if (marker === 0xd9) return at + 2;
    const hasLength = marker >= 0xc0 && marker !== 0xff && !(marker >= 0xd0 && marker <= 0xd8);
    if (!hasLength) {
      at += 1;
      continue;
    }
    const end = at + 2 + view.getUint16(at + 2);
    const content = bytes.subarray(at + 4, end);
    const isColours = marker === 0xee || (marker === 0xe2 && textAt(content, 0, 11) === 'ICC_PROFILE');
    if (marker === 0xe1 && textAt(content, 0, 6) === EXIF) keepDirection(content.subarray(6));
    else if (marker === 0xfe || (marker > 0xe0 && marker <= 0xef && !isColours)) content.fill(0);
    at = Math.max(end, at + 2);
  }
  return bytes.length;
}

const PNG_NOTES = new Set(['tEXt', 'zTXt', 'iTXt', 'tIME']);

function blankPng(bytes: Bytes, view: DataView) {
  for (let at = 8; at + 12 <= bytes.length;) {
    const end = at + 8 + view.getUint32(at);
    const type = textAt(bytes, at + 4, 4);
    const content = bytes.subarray(at + 8, end);
    const isNote = PNG_NOTES.has(type);
    if (isNote) {
      write(bytes, at + 4, 'noNe'); // a name that every reader passes over
      content.fill(0);
    }
    if (type === 'eXIf') keepDirection(content);
    if ((isNote || type === 'eXIf') && end + 4 <= bytes.length) {
      view.setUint32(end, checkSum(bytes.subarray(at + 4, end)));
    }
    at = end + 4;
  }
}

function blankWebp(bytes: Bytes, view: DataView) {
  for (let at = 12; at + 8 <= bytes.length;) {
    const size = view.getUint32(at + 4, true);
    const type = textAt(bytes, at, 4);
    const content = bytes.subarray(at + 8, at + 8 + size);
    if (type === 'EXIF') keepDirection(textAt(content, 0, 6) === EXIF ? content.subarray(6) : content);
    if (type === 'XMP ') content.fill(0);
    at += 8 + size + (size % 2);
  }
}

interface Part {
  from: number;
  until: number;
  depth?: number;
}

const DEEPEST = 4;

/** Films, and the pictures of newer phones, are made of boxes in boxes. */
function blankBoxes(bytes: Bytes, view: DataView, { from, until, depth = 0 }: Part) {
  const isPicture = /^(hei|mif|msf|avi)/.test(textAt(bytes, 8, 4));
  for (let at = from; at + 8 <= until;) {
    const size = view.getUint32(at);
    const isLong = size === 1 && at + 16 <= until;
    const length = isLong ? Number(view.getBigUint64(at + 8)) : size || until - at;
    const end = Math.min(until, at + Math.max(8, length));
    const type = textAt(bytes, at + 4, 4);
    const content = bytes.subarray(at + (isLong ? 16 : 8), end);
    const isHolder = type === 'moov' || type === 'trak';
    if (type === 'trak') blankNoteTrack(bytes, view, { from: at + 8, until: end });
    if (isHolder && depth < DEEPEST) blankBoxes(bytes, view, { from: at + 8, until: end, depth: depth + 1 });
    else if (type === 'uuid' || type === 'udta' || (type === 'meta' && !isPicture)) {
      write(bytes, at + 4, 'free');
      content.fill(0);
    } else if (isPicture && (type === 'mdat' || type === 'meta')) blankNotes(content);
    at = end;
  }
}

/** The notes of such a picture may lie anywhere in its data. Its direction is kept elsewhere. */
function blankNotes(content: Uint8Array) {
  for (let at = content.indexOf(0x45); at >= 0; at = content.indexOf(0x45, at + 1)) {
    if (textAt(content, at, 6) === EXIF) blankFields(content.subarray(at + 6));
  }
  for (let at = content.indexOf(0x3c); at >= 0; at = content.indexOf(0x3c, at + 1)) {
    if (textAt(content, at, 10) !== '<x:xmpmeta') continue;
    let end = at;
    while (end < content.length && textAt(content, end, 12) !== '</x:xmpmeta>') end += 1;
    content.fill(0x20, at, end);
  }
}
