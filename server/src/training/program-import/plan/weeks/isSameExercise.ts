import type { Entry } from '../Entry.ts';

const RUN = /^(?:runs?|running|jogs?|jogging|correr)$/i;
const WALK = /^walk(?:s|ing)?$/i;
export const isRun = ({ exerciseName }: Entry): boolean => RUN.test(exerciseName);
export const isAround = ({ group }: Entry): boolean => group?.type === 'WARMUP' || group?.type === 'COOLDOWN';
export const isInTurn = ({ group }: Entry): boolean => group?.type === 'CIRCUIT';

/** "Deadlift" and "deadlifts" */
const toKey = ({ exerciseName }: Entry) => exerciseName.toLowerCase().replaceAll(/s(?!\p{L})/gu, '');
export const isSameExercise = (one: Entry, other: Entry): boolean =>
  toKey(one) === toKey(other) ||
  [RUN, WALK].some((way) => [one, other].every((entry) => way.test(entry.exerciseName)));
