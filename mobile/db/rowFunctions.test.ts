/*
 * Covers reading stored values back: times of several types become epoch milliseconds or ISO text,
 * and payloads become objects whether or not they were compressed.
 */
import { expect, test } from 'vitest';
import {
  decompressPayloadString,
  isCompressedPayload,
  maybeCompressPayloadString,
} from './payloadCompression';
import { parseJsonSafely, toEpochMs, toIsoOrNull } from './rowFunctions';

test.each([
  ['2024-01-02T03:04:05.678Z', 1704164645678],
  [1704164645678, 1704164645678],
  [new Date(5), 5],
  ['no date', 0],
  ['', 0],
  [null, 0],
  [{}, 0],
  [Number.NaN, 0],
])('%o is the instant %i', (value, expected) => {
  expect(toEpochMs(value)).toBe(expected);
  // An expected 0 means "no time", so one table of values serves both functions: 5 gives a text, 0
  // gives null.
  expect(toIsoOrNull(value)).toBe(expected ? new Date(expected).toISOString() : null);
});

test('a large record is stored shorter and reads as it was', () => {
  const weeks = Array.from({ length: 400 }, (_, week) => ({
    week,
    title: `Week ${week} 💪`,
    days: [1, 2, 3],
  }));
  const json = JSON.stringify({ weeks });
  const stored = maybeCompressPayloadString(json);
  expect(isCompressedPayload(stored)).toBe(true);
  expect(stored.length).toBeLessThan(json.length / 2);
  expect(decompressPayloadString(stored)).toBe(json);
  expect(parseJsonSafely(stored)).toEqual({ weeks });
});

// `7` is valid JSON and still gives null, because only objects count as payloads.
test.each(['', '{', '7', null, '\u0001z1:{"a"\u0002zzzzz'])('%j does not read and gives nothing', (text) => {
  expect(parseJsonSafely(text)).toBeNull();
});
