import type { ExerciseSet, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { withOrderedSets } from '../workout/sets/cellLocks.ts';
import { hasProgress } from '../workout/log/loggedProgress.ts';

/**
 * What somebody has logged is theirs: when a partner removes it, it stays in their own workout, under a name that is no
 * longer shared. It comes back to the others if they take the removal back.
 */
const OWN = 'own_';

export const isKeptAlone = (collabId: string) => collabId.startsWith(OWN);
/** The name under which everybody knew it. */
export const sharedName = (collabId: string) =>
  isKeptAlone(collabId) ? collabId.slice(OWN.length) : collabId;
export const keepAlone = (collabId: string) => (isKeptAlone(collabId) ? collabId : `${OWN}${collabId}`);

export const isSharedEntry = (entry: WorkoutDataEntry): entry is WorkoutDataEntry & { collabId: string } =>
  Boolean(entry.collabId) && !isKeptAlone(entry.collabId ?? '');

/** Partners' values are shown by the number of their set, so a set that they don't have comes after the others. */
export function withOwnSetsLast(entry: WorkoutDataEntry): WorkoutDataEntry {
  const sets = entry.exerciseData ?? [];
  const isOwn = ({ collabSetId = '' }: ExerciseSet) => isKeptAlone(collabSetId);
  const isInOrder = sets.every((set, at) => at === 0 || isOwn(set) || !isOwn(sets[at - 1] ?? {}));
  if (isInOrder) return entry;
  return withOrderedSets(entry, [...sets.filter((set) => !isOwn(set)), ...sets.filter(isOwn)]);
}

export const hasLogged = ({ exerciseData = [] }: WorkoutDataEntry) => exerciseData.some(hasProgress);
