/*
 * Checks that a drawing with a name in capitals moves under dark/, while lowercase names stay, and
 * so does an address already there, since dark/ itself is lowercase.
 */
import { expect, test } from 'vitest';
import { inDarkAppearance } from './drawnPictures.ts';

test.each([
  [
    'http://10.0.2.2:5000/content/media/exercises/JUMP.ROPE.mp4',
    'http://10.0.2.2:5000/content/media/exercises/dark/JUMP.ROPE.mp4',
  ],
  ['https://media.example/exercises/dark/PULL-UP.webp', 'https://media.example/exercises/dark/PULL-UP.webp'],
  ['https://people.example/exercises/my-row.webp', 'https://people.example/exercises/my-row.webp'],
])('in the dark, %s is %s', (address, expected) => {
  expect(inDarkAppearance(address)).toBe(expected);
});
