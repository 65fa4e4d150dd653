import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { withTarget } from '@corvanta/shared/src/training/workout/sets/editSets';
import { findNamedExercises } from '../words/findNamedExercises.ts';
import type { Maker } from '../words/Maker.ts';
import { ALSO_RIDDEN, FIRST_ON_MACHINE, readFirstRide } from '../words/readMinutes.ts';
import { isForEndurance } from './tellKinds.ts';

interface Told {
  /** In English. */
  prompt: string;
  maker: Maker;
}

/** What somebody wants to do first or last, and how long they ride beside the rest. */
export const inToldOrder = (entries: readonly WorkoutDataEntry[], told: Told) =>
  rideAsTold(putLast(putFirst(entries, told), told), told);

/** "Bike 10 min, then legs" */
function putFirst(entries: readonly WorkoutDataEntry[], { prompt, maker }: Told) {
  const ridden = entries.find(({ exerciseCode }) =>
    maker.sources.exercises.some((one) => one.exerciseCode === exerciseCode && isForEndurance(one)),
  );
  if (!FIRST_ON_MACHINE.test(prompt) || !ridden) return entries;
  const seconds = 60 * readFirstRide(prompt);
  const sets = ridden.exerciseData ?? [];
  const exerciseData =
    seconds > 0 ? sets.slice(0, 1).map((set) => withTarget(set, 'DURATION', seconds)) : sets;
  return [{ ...ridden, exerciseData }, ...entries.filter((one) => one !== ridden)].map(
    (entry, exerciseOrder) => ({ ...entry, exerciseOrder }),
  );
}

/** "Legs, then 15 min treadmill" */
function rideAsTold(entries: readonly WorkoutDataEntry[], { prompt, maker }: Told) {
  const minutes = Number(/\d+/.exec(ALSO_RIDDEN.exec(prompt)?.[0] ?? '')?.[0]);
  const rides = maker.sources.exercises.filter(isForEndurance).map(({ exerciseCode }) => exerciseCode);
  const place = entries.findLastIndex(({ exerciseCode = '' }) => rides.includes(exerciseCode));
  const [ride, ...others] = entries[place]?.exerciseData ?? [];
  return ride && minutes > 0 && others.length === 0
    ? entries.with(place, {
        ...entries[place],
        exerciseData: [withTarget(ride, 'DURATION', 60 * minutes)],
      })
    : entries;
}

/** "Finish with lateral raises" */
const FINISH = /\b(?:finish|end)(?:ing)?(?: it| off| up| the \w+)* (?:with|on) ([^.;]+)/i;

function putLast(entries: readonly WorkoutDataEntry[], { prompt, maker }: Told): readonly WorkoutDataEntry[] {
  const [, ending] = FINISH.exec(prompt) ?? [];
  if (!ending) return entries;
  const named = findNamedExercises(ending, maker.sources.exercises).map(
    ({ exercise }) => exercise.exerciseCode,
  );
  const isLast = ({ exerciseCode = '' }: WorkoutDataEntry) => named.includes(exerciseCode);
  return [...entries.filter((one) => !isLast(one)), ...entries.filter(isLast)].map(
    (entry, exerciseOrder) => ({ ...entry, exerciseOrder }),
  );
}
