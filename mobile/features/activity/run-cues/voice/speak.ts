import {
  runCoachRecorderKeys,
  type SpokenWord,
} from '@corvanta/shared/src/activity/recording/runAnnouncements';
import { inTime } from '@corvanta/shared/src/utils/inTime';
import { intervalSoundSettings } from '#/lib/workout-sounds/intervalSoundSettings';
import { ensureWorkoutAudioMode, setAudioInterruptionMode } from '#/lib/workout-sounds/workoutAudioMode';
import { createSoundPlayer } from '#/platform/audio/audio';
import type { SoundPlayer } from '#/platform/audio/sound';
import { canSpeak, say, stopSaying } from '#/platform/speech/speaking';
import { prepareRunCoach, runCoachAudioUri } from '../runCoachPack';
import { readVoiceCueSetting } from '../voiceCueSetting';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const LOADING_MS = 5000;
const LONGEST_CLIP_MS = 15_000;

/** Each speech silences the one before. */
let speech = 0;
let players: SoundPlayer[] = [];

export function speakWords(words: readonly SpokenWord[], setting = readVoiceCueSetting()): Promise<void> {
  return setting === 'off' ? Promise.resolve() : speakClips(runCoachRecorderKeys(words));
}

/** Says recordings one after another: all of them, or nothing while one is missing. Never rejects. */
export async function speakClips(keys: readonly string[]): Promise<void> {
  const sources = keys.map(runCoachAudioUri).filter((uri) => uri !== null);
  if (sources.length < keys.length) void prepareRunCoach();
  if (sources.length < keys.length || sources.length === 0) return;
  stopClips();
  const own = speech;
  const isCurrent = () => own === speech;
  try {
    await ensureWorkoutAudioMode();
    if (!isCurrent()) return;
    setAudioInterruptionMode(true);
    players = sources.map((source) => createSoundPlayer(source));
    const mine = players;
    await inTime(Promise.all(mine.map(whenLoaded)), LOADING_MS, () => {
      throw new Error('Voice clips did not load in time');
    });
    for (const player of mine) if (isCurrent()) await playToCompletion(player);
  } catch (error) {
    console.warn('[Run voice] Something could not be said:', error);
  }
  if (isCurrent()) stopClips();
}

/** With the phone's own voice, for what can't be recorded beforehand. */
export async function speakRouteGuidance(text: string): Promise<void> {
  if (readVoiceCueSetting() === 'off' || !canSpeak()) return;
  stopClips();
  const own = speech;
  try {
    await stopSaying().catch(reportUnexpected);
    await ensureWorkoutAudioMode();
    setAudioInterruptionMode(true);
    await say(text, { language: 'en' });
  } catch (error) {
    console.warn('[Run voice] A turn could not be said:', error);
  }
  if (own === speech) restoreMusic();
}

function stopClips() {
  speech += 1;
  players.forEach((player) => player.release());
  players = [];
  restoreMusic();
}

/** Other apps' music is as loud again as the person wants it. */
const restoreMusic = () => setAudioInterruptionMode(intervalSoundSettings.getSnapshot().lowersMusic);

const whenStatus = (
  player: SoundPlayer,
  isReached: (status: ReturnType<SoundPlayer['getStatus']>) => boolean,
) =>
  new Promise<void>((resolve) => {
    const stop = player.onStatus((status) => {
      if (!isReached(status)) return;
      stop();
      resolve();
    });
    if (isReached(player.getStatus())) {
      stop();
      resolve();
    }
  });

const whenLoaded = (player: SoundPlayer) =>
  whenStatus(player, ({ isLoaded, hasFailed }) => isLoaded || hasFailed);

/** A clip that never ends is given up, and the next one follows. */
function playToCompletion(player: SoundPlayer): Promise<void> {
  const isOver = whenStatus(player, ({ hasJustEnded, hasFailed }) => hasJustEnded || hasFailed);
  player.play();
  return inTime(isOver, LONGEST_CLIP_MS, () => {}).catch(() => {});
}
