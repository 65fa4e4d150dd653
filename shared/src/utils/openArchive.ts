import { Inflate, strFromU8 } from 'fflate';

export interface Archive {
  paths: string[];
  /** The file at a place of `paths`. */
  read: (place: number) => Uint8Array;
}

interface Entry {
  path: string;
  method: number;
  packed: Uint8Array;
}

const END_OF_LIST = 0x06054b50;
const LISTED_FILE = 0x02014b50;
const STORED = 0;
const DEFLATED = 8;
const LONGEST_COMMENT = 65_535;
/** Even a slice that unpacks a thousandfold stays small. */
const SLICE = 16_384;

/**
 * Opens a ZIP archive in memory. A small one can unpack to gigabytes, so reading throws as soon as all that was read
 * exceeds a limit.
 */
export function openArchive(bytes: Uint8Array, mostBytes: number): Archive {
  const entries = listEntries(bytes);
  let left = mostBytes;
  const take = (part: Uint8Array) => {
    left -= part.length;
    if (left < 0) throw new Error('The archive unpacks to more than it may.');
    return part;
  };
  return {
    paths: entries.map(({ path }) => path),
    read: (place) => {
      const entry = entries[place];
      if (!entry) throw new Error('The archive has no such file.');
      const { method, packed } = entry;
      if (method === STORED) return take(packed);
      if (method !== DEFLATED) throw new Error(`The archive is packed with the unknown method ${method}.`);
      return inflate(packed, take);
    },
  };
}

function inflate(packed: Uint8Array, take: (part: Uint8Array) => Uint8Array): Uint8Array {
  const parts: Uint8Array[] = [];
  const stream = new Inflate((part) => parts.push(take(part)));
  for (let at = 0; at < packed.length; at += SLICE) {
    stream.push(packed.subarray(at, at + SLICE), at + SLICE >= packed.length);
  }
  const whole = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0));
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.length;
  }
  return whole;
}

/** The files by the list at the archive's end, which also knows the sizes that were unknown while it was written. */
function listEntries(bytes: Uint8Array): Entry[] {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  let end = bytes.length - 22;
  const first = Math.max(0, end - LONGEST_COMMENT);
  while (end >= first && view.getUint32(end, true) !== END_OF_LIST) end -= 1;
  if (end < first) throw new Error('This is no archive.');

  const entries: Entry[] = [];
  let at = view.getUint32(end + 16, true);
  for (let count = view.getUint16(end + 10, true); count > 0; count -= 1) {
    if (view.getUint32(at, true) !== LISTED_FILE) throw new Error('The archive is damaged.');
    const [nameLength, extraLength, commentLength] = [28, 30, 32].map((field) =>
      view.getUint16(at + field, true),
    ) as [number, number, number];
    const file = view.getUint32(at + 42, true);
    const start = file + 30 + view.getUint16(file + 26, true) + view.getUint16(file + 28, true);
    const name = at + 46;
    entries.push({
      path: strFromU8(bytes.subarray(name, name + nameLength)),
      method: view.getUint16(at + 10, true),
      packed: bytes.subarray(start, start + view.getUint32(at + 20, true)),
    });
    at = name + nameLength + extraLength + commentLength;
  }
  return entries;
}
