import { beforeEach, expect, test, vi } from 'vitest';
// The phone's file, with its library in place of a phone.
import { createSoundPlayer, setAudioMode } from './audio.ts';

type Listener = (status: { didJustFinish: boolean; error: string | null }) => void;

const phone = vi.hoisted(() => ({ isLowered: false, report: [] as Listener[] }));

vi.mock('expo-audio', () => ({
  setAudioModeAsync: async ({ interruptionMode }: { interruptionMode: string }) => {
    phone.isLowered = interruptionMode === 'duckOthers';
  },
  createAudioPlayer: () => ({
    addListener: (_: string, listener: Listener) => phone.report.push(listener),
    play: () => {},
    pause: () => {},
    release: () => {},
  }),
}));

beforeEach(() => {
  phone.report = [];
});

test('other music is low only while a sound of ours is heard', async () => {
  await setAudioMode({ lowersOthers: true, playsInBackground: true });
  expect(phone.isLowered).toBe(false);

  const [beep, voice] = [createSoundPlayer(1), createSoundPlayer('file:///voice.m4a')];
  beep.play();
  voice.play();
  expect(phone.isLowered).toBe(true);
  phone.report[0]?.({ didJustFinish: true, error: null });
  expect(phone.isLowered).toBe(true);
  voice.release();
  expect(phone.isLowered).toBe(false);
});

test('a sound that fails does not keep other music low', async () => {
  await setAudioMode({ lowersOthers: true, playsInBackground: false });
  createSoundPlayer('file:///missing.m4a').play();
  phone.report[0]?.({ didJustFinish: false, error: 'no such file' });
  expect(phone.isLowered).toBe(false);
});
