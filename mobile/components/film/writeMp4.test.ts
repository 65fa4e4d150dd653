import { expect, test } from 'vitest';
import { type MediaChunk, writeMp4 } from './writeMp4';

interface Box {
  name: string;
  content: DataView;
  inside: Box[];
}

/** Boxes that hold nothing but others. */
const HOLDERS = ['moov', 'trak', 'mdia', 'minf', 'dinf', 'stbl'];

/** Fails unless the boxes fill the bytes to the last one. */
function readBoxes(view: DataView): Box[] {
  const boxes: Box[] = [];
  let at = 0;
  while (at < view.byteLength) {
    const size = view.getUint32(at);
    const name = String.fromCharCode(...[4, 5, 6, 7].map((place) => view.getUint8(at + place)));
    expect(size).toBeGreaterThanOrEqual(8);
    const content = new DataView(view.buffer, view.byteOffset + at + 8, size - 8);
    boxes.push({ name, content, inside: HOLDERS.includes(name) ? readBoxes(content) : [] });
    at += size;
  }
  expect(at).toBe(view.byteLength);
  return boxes;
}

const all = (boxes: readonly Box[], name: string): Box[] =>
  boxes.flatMap((box) => [...(box.name === name ? [box] : []), ...all(box.inside, name)]);

/** The numbers of a table, after its version and flags. */
function numbersOf(track: Box, name: string): number[] {
  const [table] = all([track], name);
  if (!table) throw new Error(`There is no ${name}.`);
  return Array.from({ length: table.content.byteLength / 4 - 1 }, (_none, place) =>
    table.content.getUint32(4 + place * 4),
  );
}

const chunk = (durationUs: number, isKey: boolean, ...data: number[]): MediaChunk => ({
  data: Uint8Array.from(data),
  durationUs,
  isKey,
});

const setup = Uint8Array.from({ length: 19 }, (_none, place) => place);
const pictures = [chunk(33_333, true, 1, 2, 3), chunk(33_333, false, 4), chunk(33_334, true, 5, 6)];
const sounds = [chunk(20_000, true, 7, 8), chunk(20_000, true, 9)];
const video = { chunks: pictures, setup, width: 720, height: 1280 };

test.each(['aac', 'opus', null] as const)('a player finds each picture and sound of a film (%s)', (codec) => {
  const audio = codec && { chunks: sounds, setup, codec, sampleRate: 48_000, channels: 1 };
  const film = writeMp4({ video, audio });
  const boxes = readBoxes(new DataView(film.buffer));
  expect(boxes.map(({ name }) => name)).toEqual(['ftyp', 'moov', 'mdat']);

  const written = all(boxes, 'trak').map((track) => {
    const [, count, ...sizes] = numbersOf(track, 'stsz');
    const [, firstChunk, inChunk] = numbersOf(track, 'stsc');
    expect([count, firstChunk, inChunk]).toEqual([sizes.length, 1, sizes.length]);
    let [, at = 0] = numbersOf(track, 'stco');
    return sizes.map((size) => [...film.subarray(at, (at += size))]);
  });
  const given = [pictures, ...(codec ? [sounds] : [])];
  expect(written).toEqual(given.map((chunks) => chunks.map(({ data }) => [...data])));

  const [picture] = all(boxes, 'trak');
  expect(picture && numbersOf(picture, 'stts')).toEqual([3, 1, 3000, 1, 3000, 1, 3000]);
  expect(picture && numbersOf(picture, 'stss')).toEqual([2, 1, 3]);
  expect(picture && numbersOf(picture, 'mdhd')[3]).toBe(9000);
});
