import { beforeEach, expect, test } from 'vitest';
import { dispatchWatchVoiceListening, registerWatchVoiceController } from './voiceBridge';
import {
  getWatchVoiceState,
  isWatchVoiceSessionLive,
  resetWatchVoiceState,
  setWatchVoiceState,
  subscribeWatchVoiceState,
  updateWatchVoiceState,
} from './voiceState';

beforeEach(() => {
  resetWatchVoiceState();
});

test('the watch hears of changes alone, once it follows', () => {
  let told = 0;
  updateWatchVoiceState({ status: 'listening' });
  expect(getWatchVoiceState()).toBeNull();
  const stopFirst = subscribeWatchVoiceState(() => (told += 100));
  subscribeWatchVoiceState(() => (told += 1));
  stopFirst();
  setWatchVoiceState({ status: 'idle' });
  setWatchVoiceState({ status: 'idle' });
  updateWatchVoiceState({ caption: 'What size?' });
  expect(told).toBe(2);
  updateWatchVoiceState({ status: 'error' });
  expect(isWatchVoiceSessionLive()).toBe(false);
});

test('the watch starts and ends listening through the last controller', () => {
  expect(dispatchWatchVoiceListening(false)).toBe(false);
  const calls: string[] = [];
  const takeBack = registerWatchVoiceController({
    start: () => {
      throw new Error('busy');
    },
    stop: () => calls.push('stop'),
  });
  expect([dispatchWatchVoiceListening(true), dispatchWatchVoiceListening(false)]).toEqual([false, true]);
  registerWatchVoiceController({ start: async () => {}, stop: () => {} });
  takeBack();
  expect(dispatchWatchVoiceListening(true)).toBe(true);
  expect(calls).toEqual(['stop']);
});
