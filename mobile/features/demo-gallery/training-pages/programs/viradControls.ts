/*
 * Holds the settings of the workout trial, the choices offered for them, and two pure functions
 * that turn a state into text and into counts. The counts come from the pool table and from the
 * shared exercise calculation, so nothing is worked out about single exercises here.
 */
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { OPTIM_SPLITS } from '@corvanta/shared/src/training/optim/defaultInputs';
import { calculateOptimExerciseCounts } from '@corvanta/shared/src/training/optim/positions';
import type { OptimSplit } from '@corvanta/shared/src/training/optim/types';
import type { OptimGoal } from '@corvanta/shared/src/training/progression/goals';
import { POOL } from './viradPool.table';

export interface ViradState {
  minutes: number;
  focus: OptimSplit;
  goal: OptimGoal;
  /**
   * Taken from the keys of POOL, so a gym that has no counts doesn't compile.
   */
  gym: keyof typeof POOL;
  style: 'straight' | 'supersets' | 'circuits';
  warmup: boolean;
  cardio: boolean;
}

/** What the controls show at first. */
export const VIRAD_START: ViradState = {
  minutes: 45,
  focus: 'upper',
  goal: 'general',
  gym: 'gym',
  style: 'straight',
  warmup: true,
  cardio: false,
};

/** Steps of one minute would show fewer exercises at 31 minutes than at 30. */
export const TIME = { least: 20, most: 90, step: 5, unit: 'minutes' };

/** What cardio takes of a session. */
const CARDIO_MINUTES = 10;

interface Option<Value> {
  value: Value;
  label: string;
}

/**
 * Each list is tied to the type of its own field, so a wrong value fails to compile. A value left
 * out does not: it would have no chip, and controlValue would give an empty text for it.
 */
export const OPTIONS: { [Name in 'focus' | 'goal' | 'gym' | 'style']: readonly Option<ViradState[Name]>[] } =
  {
    focus: OPTIM_SPLITS.map(({ value, label }) => ({ value, label: inEnglish(label) })),
    goal: [
      { value: 'strength', label: 'Strength' },
      { value: 'bodybuilding', label: 'Muscle' },
      { value: 'general', label: 'Fitness' },
      { value: 'muscleTone', label: 'Tone' },
    ],
    gym: [
      { value: 'gym', label: 'Gym' },
      { value: 'home', label: 'Home gym' },
      { value: 'dumbbells', label: 'Two dumbbells' },
      { value: 'bodyweight', label: 'Nothing' },
    ],
    style: [
      { value: 'straight', label: 'One after another' },
      { value: 'supersets', label: 'Supersets' },
      { value: 'circuits', label: 'Circuit' },
    ],
  };

export type ControlName = 'time' | 'extras' | keyof typeof OPTIONS;

/** What a control is set to, in a few words. */
export function controlValue(control: ControlName, state: ViradState): string {
  if (control === 'time') return `${state.minutes} ${TIME.unit}`;
  if (control === 'extras') {
    // A true flag counts as 1. The start has warm-up on and cardio off, which reads "1 on".
    const count = Number(state.warmup) + Number(state.cardio);
    return count === 0 ? 'None' : `${count} on`;
  }
  // Widened to plain strings, since the four lists have different value types and control may name
  // any of them.
  const options: readonly Option<string>[] = OPTIONS[control];
  return options.find(({ value }) => value === state[control])?.label ?? '';
}

/** How many exercises are left after each choice, the last of them those that the session has. */
export function funnelOf({ minutes, goal, gym, focus, cardio }: ViradState) {
  // Cardio takes its minutes before the count: 45 becomes 35, and the least time of 20 becomes 10.
  // The fullBody count stands for equipment alone, before the focus narrows it.
  const { nonCore, core } = calculateOptimExerciseCounts(minutes - (cardio ? CARDIO_MINUTES : 0), goal);
  return { afterGear: POOL[gym].fullBody, afterFocus: POOL[gym][focus], picked: nonCore + core };
}
