import type { VideoPlayer } from 'expo-video';
import { expect, test } from 'vitest';
import { loadLittle } from '#/platform/video/loadLittle';
import { setPlaying, toRepeated } from './playerState';

test.each([
  ['https://media.example/exercises/AIR.SQUAT.mp4', true],
  ['https://media.example/exercises/dark/AIR.SQUAT.mp4', true],
  ['https://media.example/uploads/0b9d2c', false],
  ['file:///clips/mine.mp4', false],
])('whether a phone keeps %s, which repeats: %s', (address, isKept) => {
  expect(toRepeated(address)).toEqual({ uri: address, useCaching: isKept });
});

test('a film loads a few seconds until it is played, and then as much as ever', () => {
  const player = { muted: true, play: () => {} } as VideoPlayer;
  loadLittle(player);
  expect(player.bufferOptions.preferredForwardBufferDuration).toBeLessThan(10);
  setPlaying(player, true);
  expect(player.bufferOptions).toEqual({ minBufferForPlayback: 2 });
});
