import { nameEntry } from '@corvanta/shared/src/training/workout/entryMedia';
import type { Translate } from '@corvanta/shared/src/localization/phrase';
import type { IntervalCueEvent } from '@corvanta/shared/src/training/intervals/intervalCues';
import type { CircuitTransition } from './circuitEngine';
import type { CircuitStep } from './circuitSteps';

/** What is heard of a phase's change. */
export function cueFor(
  transition: CircuitTransition,
  workCompleted: boolean,
  t: Translate,
): IntervalCueEvent {
  const announced = ({ exercise }: CircuitStep) => ({
    name: nameEntry(exercise, t),
    exerciseCode: exercise.exerciseCode ?? null,
  });
  switch (transition.kind) {
    case 'firstWork':
      return { kind: 'firstWorkBegin' };
    case 'work':
      return transition.afterRest
        ? { kind: 'workBeginAfterRest' }
        : { kind: 'nextWorkBegin', workCompleted, exercise: announced(transition.step) };
    case 'rest':
      return { kind: 'restBegin', workCompleted, exercise: announced(transition.next) };
    case 'complete':
      return { kind: 'sessionComplete', workCompleted };
  }
}
