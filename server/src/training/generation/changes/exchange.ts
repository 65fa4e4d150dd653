import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { MUSCLE_BUCKETS, type MuscleBucket } from '@corvanta/shared/src/training/optim/muscleBuckets';
import { settleEntries } from '@corvanta/shared/src/training/workout/arrangeEntries';
import { withOrderedSets } from '@corvanta/shared/src/training/workout/sets/cellLocks';
import { Refusal } from '../../../api/refusal.ts';
import { hasGear } from '../exercises/hasGear.ts';
import { planByWords, planOne } from '../planByWords.ts';
import { codesOf } from '../toPreferences.ts';
import { readLessEffort, readPlace } from '../words/changeEffort.ts';
import type { RequestWords } from '../words/readRequestWords.ts';
import { isUnwantedName } from '../words/refusals.ts';
import { fitIn } from './fitIn.ts';
import type { Change } from './hearChange.ts';
import { codesIn, planInstead, swapFor } from './planInstead.ts';

/** Whoever says so wants less, and so does whoever refuses what they have written down themselves. */
const TAKES_OUT = /\b(?:take out|remove|drop|skip|delete|leave out)\b/i;
const isWritten = (entry: WorkoutDataEntry) => 'writtenAs' in entry && Boolean(entry.writtenAs);

export type Exchanged = ReturnType<typeof exchange>;

/** The workout with what is swapped, left out, added and put in another order. */
export function exchange(change: Change) {
  const { changed, wanted, possible } = swapOrLeaveOut(change);
  const more = planMore(change, changed);
  const kept = [...inOrder(changed, change), ...wanted.map((exercise) => planOne(change.maker, exercise))];
  return { ...change, possible, hasMore: more.length > 0, entries: settleEntries(fitIn(kept, more, change)) };
}

/** Whoever wishes for nothing else gets just that. */
export function leaveAtThat({ all, entries, said, isMoved, strained, asksForMore }: Exchanged) {
  if (asksForMore) return null;
  const isChanged = codesIn(entries).join() !== codesIn(all).join();
  if (isChanged && entries.length === 0)
    throw new Refusal(422, 'No exercises fit this description. Ask for less.', 'no_exercises');
  // A workout may strain nothing of what hurts.
  if (isChanged || readLessEffort(said) || isMoved || strained.length > 0) return entries;
  throw new Refusal(
    422,
    'Say what to change: an exercise, the sets, the time or the equipment.',
    'unclear_change',
  );
}

/** Each exercise stays, goes, or makes way for another. */
function swapOrLeaveOut(change: Change) {
  const { maker, all, prompt, said, words, strained, gear, bucketOf } = change;
  const isNamedSwap = /\b(?:replace|swap|instead of)\b/i.test(prompt);
  // Who says what hurts wants to train all the same.
  const isSwap = isNamedSwap || strained.length > 0;
  const isLess = TAKES_OUT.test(said);
  const unwanted = new Set(codesOf([...words.unwanted, ...strained]));
  const isDisliked = ({ exerciseName }: Pick<WorkoutDataEntry, 'exerciseName'>) =>
    isUnwantedName(exerciseName, words.unwantedNames);
  const isRefused = (entry: WorkoutDataEntry) => isDisliked(entry) || unwanted.has(entry.exerciseCode ?? '');
  const possible = maker.sources.exercises.filter(
    (exercise) =>
      !unwanted.has(exercise.exerciseCode) &&
      !change.leftOut.includes(exercise.exerciseCode) &&
      hasGear(exercise, gear) &&
      // Another kind of lunge may take a lunge's place, but not where all are refused.
      (isNamedSwap || !isDisliked(exercise)),
  );
  // What isn't there can't be swapped for rows.
  const isAbsent = isNamedSwap && words.unwantedNames.length > 0 && !all.some(isRefused);
  const wanted = isAbsent ? [] : [...change.wanted];
  const isPlaced = readPlace(prompt) !== null && (isLess || /\b(?:replace|swap|change)\b/i.test(said));
  const parts = partsWithout(words);
  const changed: WorkoutDataEntry[] = [];
  const instead = (entry: WorkoutDataEntry): WorkoutDataEntry[] => {
    const sets = entry.exerciseData ?? [];
    const logged = sets.filter(({ setCompleted }) => setCompleted);
    const isFinished = sets.length > 0 && logged.length === sets.length;
    // Who needs no rack any more may lose it. Only "squats instead of lunges" puts right what was done.
    if (isFinished && !(isNamedSwap && wanted.length > 0)) return [entry];
    if (parts.some((part) => part === bucketOf(entry))) return [];
    const isMeant = isPlaced && change.meant.includes(entry);
    if (!isMeant && !isRefused(entry)) return [entry];
    const next = wanted.shift();
    if (next) return swapFor(next, entry);
    const done = logged.length > 0 ? [withOrderedSets(entry, logged)] : [];
    const isLeftOut = isMeant
      ? isLess
      : !isSwap && isDisliked(entry) && (isLess || words.buckets.length > 0 || isWritten(entry));
    if (isLeftOut) return done;
    // Whoever can't lie down, hates push-ups, or finds the rack taken, trains the same muscles in another way.
    const isOther = !isSwap || change.isMoved || change.isAnother;
    return [
      ...done,
      ...planInstead(maker, entry, { present: [...all, ...changed], possible, gear, isOther }),
    ];
  };
  for (const entry of all) changed.push(...instead(entry));
  return { changed, wanted, possible };
}

/** "No more core" names all other parts of the body, and wants no more of them. */
const partsWithout = ({ split, buckets }: RequestWords): MuscleBucket[] =>
  split === null && buckets.length >= MUSCLE_BUCKETS.length - 2
    ? MUSCLE_BUCKETS.map(({ key }) => key).filter((key) => !buckets.includes(key))
    : [];

/** "Put the squats first" */
function inOrder(entries: WorkoutDataEntry[], { said, present }: Change): WorkoutDataEntry[] {
  const isNamed = ({ exerciseCode }: WorkoutDataEntry) => present.includes(exerciseCode ?? '');
  const [moved, rest] = [entries.filter(isNamed), entries.filter((entry) => !isNamed(entry))];
  if (/\b(?:first|start with|begin with)\b/i.test(said)) return [...moved, ...rest];
  return /\b(?:last|at the end|finish with)\b/i.test(said) ? [...rest, ...moved] : entries;
}

const MORE = 2;

/** "More arms" brings two further exercises for them. */
function planMore({ maker, words, strained, gear }: Change, present: readonly WorkoutDataEntry[]) {
  // "Biceps curls" are one exercise, not all that the biceps can do.
  if (words.buckets.length === 0 || words.wanted.length > 0 || partsWithout(words).length > 0) return [];
  const unwanted = [...words.unwanted, ...strained];
  const known = new Set(codesIn(present));
  return planByWords(maker, gear, { ...words, unwanted })
    .filter((entry) => !known.has(entry.exerciseCode?.toUpperCase()))
    .slice(0, MORE);
}
