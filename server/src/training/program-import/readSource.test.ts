/*
 * Checks that readSource puts a blank line between typed text and an attached text file, and
 * refuses a body that has neither.
 */
import { expect, test } from 'vitest';
import { readSource } from './readSource.ts';

test('what somebody writes beside a document belongs to the plan', () => {
  const base64 = Buffer.from('Day 2\nBench 3x5').toString('base64');
  const source = { text: 'Day 1\nSquat 3x5', files: [{ base64, contentType: 'text/plain' }] };
  expect(readSource(source)).toBe('Day 1\nSquat 3x5\n\nDay 2\nBench 3x5');
  expect(() => readSource({})).toThrow('missing');
});
