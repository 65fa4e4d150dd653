import type { ProgressionExercise, ProgressionOccurrence } from './progressionOccurrences.ts';

export type ProgressionCell =
  | { status: 'match'; entry: ProgressionExercise }
  | { status: 'absent' | 'ambiguous' | 'unavailable' };

export interface ProgressionAlignment {
  /** One for each exercise of the source, in its order. */
  cells: ProgressionCell[];
  /** What the other week has besides. */
  extras: ProgressionExercise[];
}

/** Finds the exercises of one week in another. Of one that stands there twice, the second use belongs to the second. */
export function alignProgressionExercises(
  source: ProgressionOccurrence,
  other: ProgressionOccurrence,
): ProgressionAlignment {
  if (other.kind !== 'training') {
    return { cells: source.exercises.map(() => ({ status: 'unavailable' })), extras: [] };
  }
  const [ours, theirs] = [groupByKey(source.exercises), groupByKey(other.exercises)];
  return {
    cells: source.exercises.map((one): ProgressionCell => {
      if (!one.key) return { status: 'ambiguous' };
      const uses = ours.get(one.key) ?? [];
      const matches = theirs.get(one.key);
      if (!matches) return { status: 'absent' };
      const entry = matches[uses.indexOf(one)];
      return entry && uses.length === matches.length ? { status: 'match', entry } : { status: 'ambiguous' };
    }),
    extras: other.exercises.filter(({ key }) => !key || !ours.has(key)),
  };
}

function groupByKey(exercises: readonly ProgressionExercise[]) {
  const groups = new Map<string, ProgressionExercise[]>();
  for (const one of exercises) {
    if (one.key) groups.set(one.key, [...(groups.get(one.key) ?? []), one]);
  }
  return groups;
}
