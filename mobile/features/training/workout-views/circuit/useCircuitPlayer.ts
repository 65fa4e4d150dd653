import { getT } from '#/lib/localization/chosenLanguage';
import type { IntervalSessionPhase } from '@corvanta/shared/src/training/intervals/intervalSession';
import { exerciseCodeOf } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { playIntervalCue, scheduleIntervalPhaseCueTimers } from '#/lib/workout-sounds/intervalCues';
import { keepTicking } from '#/lib/workout-sounds/keepTicking';
import {
  type CircuitAdvance,
  type CircuitState,
  createCircuitState,
  finishCircuitStep,
  pauseCircuit,
  phaseEndsAt,
  playCircuit,
  restartCircuitPhase,
  skipCircuitStep,
  tickCircuit,
} from './circuitEngine';
import {
  circuitPlaybackKey,
  forgetCircuitPlayback,
  readCircuitPlayback,
  rememberCircuitPlayback,
} from './circuitPlayback';
import type { CircuitStep } from './circuitSteps';
import { cueFor } from './cueFor';
import { intervalTimer } from '../intervalTimer';

interface CircuitPlayerOptions {
  groupId: number;
  /** Shows on the lock screen. */
  title: string;
  workoutLogId: string | null;
  steps: readonly CircuitStep[];
  onCompleteSteps: (steps: readonly CircuitStep[]) => void;
  /** The person starts playing. */
  onRequestPlay?: (() => void) | undefined;
}

const TICK_MS = 250;
/** What happened longer ago is not announced any more. */
const CUE_TOLERANCE_MS = 1500;

const CUED_PHASES = { ready: 'countdown', work: 'exercise', rest: 'rest' } satisfies Record<
  Exclude<CircuitState['phase'], 'complete'>,
  IntervalSessionPhase
>;

/** Plays a circuit by the clock on the wall, so that it is right again after any time away. */
export function useCircuitPlayer({ groupId, title, workoutLogId, steps, ...handlers }: CircuitPlayerOptions) {
  const key = circuitPlaybackKey(workoutLogId, groupId);
  const [state, setState] = useState(() => readCircuitPlayback(key) ?? createCircuitState(steps));
  const [nowMs, setNowMs] = useState(Date.now);
  const current = useRef(state);
  const latest = useLatest({ steps, ...handlers });

  const enter = useCallback(
    (next: CircuitState) => {
      current.current = next;
      setState(next);
      rememberCircuitPlayback(key, next);
    },
    [key],
  );
  const apply = useCallback(
    ({ state: next, completed, transitions, overflowMs }: CircuitAdvance) => {
      if (next === current.current && completed.length === 0) return;
      enter(next);
      if (completed.length > 0) latest.current.onCompleteSteps(completed);
      if (overflowMs > CUE_TOLERANCE_MS) return;
      for (const transition of transitions) playIntervalCue(cueFor(transition, completed.length > 0, getT()));
    },
    [enter, latest],
  );
  const tick = useCallback(() => {
    const now = Date.now();
    apply(tickCircuit(current.current, latest.current.steps, now));
    setNowMs(now);
  }, [apply, latest]);

  const isRunning = state.runningStartedAt !== null;
  useEffect(() => {
    if (!isRunning) return;
    return keepTicking({ owner: 'circuit', title, everyMs: TICK_MS, onTick: tick });
  }, [isRunning, tick, title]);
  useEffect(() => {
    const phaseEndAtMs = phaseEndsAt(state);
    if (phaseEndAtMs === null || state.targetMs === null || state.phase === 'complete') return;
    const phase = CUED_PHASES[state.phase];
    return scheduleIntervalPhaseCueTimers({ phase, phaseEndAtMs, phaseTargetMs: state.targetMs });
  }, [state]);

  const pause = () => enter(pauseCircuit(current.current, Date.now()));
  /** A finished circuit starts from the beginning the next time. */
  const close = () => {
    pause();
    if (current.current.phase === 'complete') forgetCircuitPlayback(key);
  };
  const play = () => {
    const now = Date.now();
    intervalTimer.get().makeRoom?.();
    latest.current.onRequestPlay?.();
    setNowMs(now);
    const started = playCircuit(current.current, steps, now);
    const advance = tickCircuit(started, steps, now);
    apply(advance);
  };
  // Nothing may be logged while the person looks at something else, so the circuit pauses.
  const latestClose = useLatest(close);
  useEffect(() => () => latestClose.current(), [latestClose]);
  const exerciseCodes = [...new Set(steps.map(({ exercise }) => exerciseCodeOf(exercise)).filter(Boolean))];
  const codes = exerciseCodes.join();
  useEffect(() => intervalTimer.get().prepareVoice?.(codes.split(',')), [codes]);
  // Opening the player counts as pressing play.
  const start = useLatest(play);
  useEffect(() => start.current(), [start]);

  return {
    state,
    nowMs,
    isRunning,
    togglePlay: isRunning ? pause : play,
    finish: () => apply(finishCircuitStep(current.current, steps, Date.now())),
    skip: () => apply(skipCircuitStep(current.current, steps, Date.now())),
    restartPhase: () => enter(restartCircuitPhase(current.current, Date.now())),
  };
}
