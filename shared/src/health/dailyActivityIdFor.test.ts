import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { sha1 } from '../utils/sha1.ts';
import { dailyActivityIdFor } from './dailyActivityIdFor.ts';

test('a day of a person has one id everywhere', () => {
  const id = dailyActivityIdFor('0f8fad5b-d9cb-469f-a165-70867728950e', '2026-03-01');
  const name = Buffer.concat([
    Buffer.from('e6a3d2c14b5f4c8a9e7d1a2b3c4d5e6f', 'hex'),
    Buffer.from('0f8fad5b-d9cb-469f-a165-70867728950e:2026-03-01'),
  ]);
  const digest = createHash('sha1').update(name).digest('hex');
  expect(id).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-5[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  expect(id.slice(0, 13)).toBe(`${digest.slice(0, 8)}-${digest.slice(8, 12)}`);
  expect(id.slice(-12)).toBe(digest.slice(20, 32));
});

test.each([0, 1, 55, 56, 63, 64, 200])('digests %i bytes', (length) => {
  const bytes = Uint8Array.from({ length }, (_, index) => index * 7);
  expect(Buffer.from(sha1(bytes)).toString('hex')).toBe(createHash('sha1').update(bytes).digest('hex'));
});
