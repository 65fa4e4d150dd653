import {
  durationWords,
  runCoachDurationPhraseKeys,
  runCoachRecorderKeys,
} from '@corvanta/shared/src/activity/recording/runAnnouncements';
import type { CoachCueKey } from '@corvanta/shared/src/activity/run-plans/runCoachScripts';
import {
  playIntervalBeginFeedback,
  playIntervalWorkoutFinishedFeedback,
  playIntervalWorkSetFinishedFeedback,
  playCountdownBeep,
} from '#/lib/workout-sounds/workoutSounds';
import { prepareRunCoach, runCoachAudioUri } from '../runCoachPack';
import { readVoiceCueSetting } from '../voiceCueSetting';
import { speakClips } from './speak';

/** What the coach says in a guided run. Until the recording is on the device, a sound stands for it. */
export async function speakCoach(cue: CoachCueKey, remainingSeconds = 0): Promise<void> {
  if (readVoiceCueSetting() === 'off') return;
  if (!runCoachAudioUri(cue)) {
    void prepareRunCoach();
    return playBeep(cue);
  }
  return speakClips([cue, ...(remainingSeconds > 0 ? durationKeys(remainingSeconds) : [])]);
}

function durationKeys(seconds: number): string[] {
  const phrase = runCoachDurationPhraseKeys(seconds);
  return phrase.length > 0 && phrase.every(runCoachAudioUri)
    ? phrase
    : runCoachRecorderKeys(durationWords(seconds));
}

function playBeep(cue: CoachCueKey): Promise<void> {
  if (cue === 'complete') return playIntervalWorkoutFinishedFeedback();
  if (cue === 'ten') return playCountdownBeep();
  if (cue === 'recovery' || cue === 'cooldown') return playIntervalWorkSetFinishedFeedback();
  return playIntervalBeginFeedback();
}
