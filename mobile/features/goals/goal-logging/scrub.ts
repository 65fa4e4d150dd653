import { getEmojiOptions } from '@corvanta/shared/src/goals/emojiTheme';
import type { GoalInstance } from '@corvanta/shared/src/goals/GoalInstance';
import { clamp } from '@corvanta/shared/src/utils/clamp';

/** How a finger that sweeps across a goal's card changes its value. */
export type ScrubModel =
  | { kind: 'binary' }
  | { kind: 'delta'; pxPerStep: number }
  | { kind: 'emoji'; count: number }
  | { kind: 'scale'; step: number; max: number };

/** More steps than that are too fine for a finger on a phone. */
const MOST_STEPS = 24;

/** Null for goals that are not logged by a number. */
export function scrubModelOf(goal: GoalInstance): ScrubModel | null {
  const { measurementType, target } = goal;
  switch (measurementType) {
    case 'CHECKBOX':
      return { kind: 'binary' };
    case 'STAR_RATING':
      return { kind: 'scale', step: 1, max: 10 };
    case 'EMOJI_CHOICE':
      return { kind: 'emoji', count: getEmojiOptions(goal).length };
    case 'COUNTER':
      return { kind: 'delta', pxPerStep: 24 };
    case 'GOAL_COUNT':
      return target && target <= MOST_STEPS && goal.cadence === 'DAILY'
        ? { kind: 'scale', step: 1, max: target }
        : { kind: 'delta', pxPerStep: 16 };
    case 'COUNTDOWN_TIMER':
      return null;
  }
}

interface Sweep {
  /** The value when the finger came down. */
  start: number;
  /** The finger's place on the card, and how far it has moved. */
  x: number;
  dx: number;
  /** The card's. */
  width: number;
}

/** Where the card's track begins, and as much room at its end. */
export const TRACK_INSET = 14;
const NOTHING_UNTIL = 7;

export function scrubbedValue(model: ScrubModel, { start, x, dx, width }: Sweep): number {
  const share = clamp((x - TRACK_INSET) / Math.max(1, width - 2 * TRACK_INSET), 0, 1);
  switch (model.kind) {
    case 'binary':
      return dx >= 0 ? 1 : 0;
    case 'delta':
      return Math.max(0, Math.round(start + dx / model.pxPerStep));
    case 'emoji':
      return x <= NOTHING_UNTIL ? 0 : clamp(Math.ceil(share * model.count), 0, model.count);
    case 'scale':
      return clamp(Math.round((share * model.max) / model.step) * model.step, 0, model.max);
  }
}
