import { strFromU8, strToU8, zipSync } from 'fflate';
import { expect, test } from 'vitest';
import { openArchive } from './openArchive.ts';

test('packed and stored files are read by their place', () => {
  const text = 'day,food\n'.repeat(20_000);
  const bytes = zipSync({ 'a/döner.csv': strToU8(text), 'b.txt': [strToU8('b'), { level: 0 }] });
  const { paths, read } = openArchive(bytes, 1_000_000);
  expect(paths).toEqual(['a/döner.csv', 'b.txt']);
  expect([strFromU8(read(0)), strFromU8(read(1))]).toEqual([text, 'b']);
});

test('an archive that unpacks to more than it may is given up, also when its files are small one by one', () => {
  const bomb = zipSync({ a: new Uint8Array(600_000), b: new Uint8Array(600_000) });
  expect(bomb.length).toBeLessThan(2000);
  const { read } = openArchive(bomb, 1_000_000);
  expect(read(0)).toHaveLength(600_000);
  expect(() => read(1)).toThrow('more than it may');
});

test.each([[''], ['PK'], ['no archive at all, but long enough for one']])('"%s" is no archive', (text) => {
  expect(() => openArchive(strToU8(text), 1000)).toThrow();
});
