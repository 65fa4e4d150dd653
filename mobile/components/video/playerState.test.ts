import { expect, test } from 'vitest';
import { toRepeated } from './playerState';

test.each([
  ['https://media.example/exercises/AIR.SQUAT.mp4', true],
  ['https://media.example/exercises/dark/AIR.SQUAT.mp4', true],
  ['https://media.example/uploads/0b9d2c', false],
  ['file:///clips/mine.mp4', false],
])('whether a phone keeps %s, which repeats: %s', (address, isKept) => {
  expect(toRepeated(address)).toEqual({ uri: address, useCaching: isKept });
});
