import { expect, test } from 'vitest';
import { loudspeaker } from '#/platform/audio/audio.node';
import { backgroundAudioOwners, tickInBackground } from '#/platform/audio/backgroundAudio.node';
import { keepTicking } from './keepTicking';

test('the end of a timer does not silence the run that goes on', () => {
  let ticks = 0;
  const start = (owner: string) =>
    keepTicking({ owner, title: owner, everyMs: 60_000, onTick: () => void (ticks += 1) });
  const stopRun = start('run');
  const stopTimer = start('timer');
  stopTimer();
  tickInBackground();
  expect(ticks).toBe(1);
  expect(loudspeaker.mode).toMatchObject({ playsInBackground: true });

  stopRun();
  expect(backgroundAudioOwners()).toEqual([]);
  expect(loudspeaker.mode).toMatchObject({ playsInBackground: false });
});
