import {
  buildIntervalPhaseCueSchedule,
  type IntervalCueAction,
  type IntervalCueEvent,
  type IntervalSound,
  type IntervalSoundMode,
  resolveIntervalCueActions,
} from '@corvanta/shared/src/training/intervals/intervalCues';
import type { IntervalSessionPhase } from '@corvanta/shared/src/training/intervals/intervalSession';
import { haptics } from '#/lib/haptics/haptics';
import { logDiagnosticsEvent } from '#/lib/reporting/diagnosticsLog';
import { prefetchExerciseNameAudio } from '#/lib/voice-clips/exerciseNames';
import { findVoiceClip, prefetchVoiceClips } from '#/lib/voice-clips/voiceClips';
import { getAppPhase } from '#/platform/app-state/appState';
import { intervalSoundSettings } from './intervalSoundSettings';
import { sayName } from './sayName';
import { scheduleTimerCues } from './timerCues';
import { setAudioInterruptionMode } from './workoutAudioMode';
import {
  playIntervalBeginFeedback,
  playIntervalKeepGoingTone,
  playIntervalWorkoutFinishedFeedback,
  playIntervalWorkSetFinishedFeedback,
  playRecording,
  playCountdownBeep,
} from './workoutSounds';

/** Plays a sound and a vibration for what comes next, because the phone may lie on the floor. */
export function playIntervalCue(event: IntervalCueEvent) {
  const settings = intervalSoundSettings.getSnapshot();
  note(`${event.kind} (${settings.isOn ? settings.mode : 'muted'})`);
  vibrate(event, settings.isOn);
  if (settings.isOn) run(resolveIntervalCueActions(event, settings));
}

/** Whoever trains without sounds still feels that work is over. */
function vibrate(event: IntervalCueEvent, isHeard: boolean) {
  if (isHeard && event.kind === 'sessionComplete') haptics.success();
  else if (isHeard) haptics.medium();
  else if ('workCompleted' in event) haptics.impact(event.workCompleted ? 'medium' : 'light');
}

/** Sounds mostly fail while nobody looks, so the log of those who send it tells where the app was. */
const note = (cue: string) => logDiagnosticsEvent('interval-audio', cue, getAppPhase());

const TONES: Record<IntervalSound, { play: () => Promise<void>; ms: number }> = {
  start: { play: playIntervalBeginFeedback, ms: 560 },
  rest: { play: playIntervalWorkSetFinishedFeedback, ms: 610 },
  complete: { play: playIntervalWorkoutFinishedFeedback, ms: 1200 },
  'keep-going': { play: playIntervalKeepGoingTone, ms: 400 },
};

/** Between a sound and the words after it. */
const BREATH_MS = 60;
const LEAST_DELAY_MS = 150;

let cancelName = () => {};

function run(actions: readonly IntervalCueAction[]) {
  cancelName();
  const { voice, lowersMusic } = intervalSoundSettings.getSnapshot();
  setAudioInterruptionMode(lowersMusic);
  let wordsAfterMs = LEAST_DELAY_MS;
  for (const action of actions) {
    if (action.kind === 'name') {
      cancelName = scheduleTimerCues([
        { atMs: Date.now() + wordsAfterMs, play: () => void sayName(action.exercise, voice) },
      ]);
    } else {
      wordsAfterMs = Math.max(wordsAfterMs, playSound(action.sound, action.kind) + BREATH_MS);
    }
  }
}

/** Returns how long it sounds. A clip that is not on the device yet is fetched, and a tone stands in for it. */
function playSound(sound: IntervalSound, kind: 'tone' | 'clip'): number {
  const { voice } = intervalSoundSettings.getSnapshot();
  const clip = kind === 'clip' && findVoiceClip({ clip: `interval-${sound}`, voice });
  if (clip) {
    void playRecording(clip.uri);
    return clip.durationMs;
  }
  if (kind === 'clip') void prefetchVoiceClips(voice);
  const { play, ms } = TONES[sound];
  void play();
  return ms;
}

interface PhaseTiming {
  phase: IntervalSessionPhase;
  phaseEndAtMs: number;
  phaseTargetMs: number;
}

/** Counts down the phase's last seconds and encourages in long work. Returns a function that stops it. */
export const scheduleIntervalPhaseCueTimers = (phase: PhaseTiming) =>
  scheduleTimerCues(
    buildIntervalPhaseCueSchedule(phase, {
      nowMs: Date.now(),
      keepsGoing: intervalSoundSettings.getSnapshot().keepsGoing,
    }).map(({ atMs, cue }) => ({ atMs, play: cue === 'tick' ? countDown : keepGoing })),
  );

function countDown() {
  note('countdown beep');
  if (intervalSoundSettings.getSnapshot().isOn) void playCountdownBeep();
}

const keepGoing = () => playIntervalCue({ kind: 'keepGoing' });

const SAMPLE = { name: 'Push-ups', exerciseCode: 'PUSH-UP' };

/** Lets people hear a choice before they keep it. Each plays what was stored last. */
export const preview = {
  async mode(mode: IntervalSoundMode) {
    if (mode === 'voice') await prefetchVoiceClips(intervalSoundSettings.getSnapshot().voice);
    run([{ kind: mode === 'voice' ? 'clip' : 'tone', sound: 'start' }]);
  },
  async voice() {
    const { speaksNames, voice } = intervalSoundSettings.getSnapshot();
    await prefetchVoiceClips(voice);
    await prefetchExerciseNameAudio([SAMPLE.exerciseCode], voice);
    run([
      { kind: 'clip', sound: 'start' },
      ...(speaksNames ? [{ kind: 'name', exercise: SAMPLE } as const] : []),
    ]);
  },
  async names() {
    await prefetchExerciseNameAudio([SAMPLE.exerciseCode], intervalSoundSettings.getSnapshot().voice);
    run([{ kind: 'name', exercise: SAMPLE }]);
  },
  keepGoing,
};
