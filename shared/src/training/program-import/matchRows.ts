import { groupBy } from '../../utils/groupBy.ts';
import { normalizeCode } from '../../utils/normalizeCode.ts';
import {
  type ExerciseMatchChoice,
  type ExerciseMatchGroup,
  type ExerciseMatchItem,
  getAllExerciseMatchItems,
  setProgramExerciseMatchSelection,
} from './exerciseMatches.ts';
import type { Occurrence } from './places.ts';

type Groups = readonly ExerciseMatchGroup[];

/** What a program calls an exercise, once for all weeks and days in which it means the same. */
export interface MatchRow {
  key: string;
  itemIds: string[];
  sourceName: string;
  /** What was chosen, or what it could be. */
  match: ExerciseMatchChoice | null;
  isSettled: boolean;
  isLeftOut: boolean;
  isLoading: boolean;
  /** Given where rows of the same name have to be told apart. */
  place: Occurrence | null;
}

/** The names to settle and those that are, with a row for each place that is in another's way. */
export function toMatchRows(groups: Groups, conflictIds: readonly string[]): MatchRow[] {
  const conflicts = new Set(conflictIds);
  const keyOf = (item: ExerciseMatchItem) => {
    const [place] = item.occurrences;
    const name = `${item.normalizedName}:${item.deleted}`;
    return conflicts.has(item.id)
      ? `${name}:${place?.dayNumber}:${place?.exerciseOrder}`
      : `${name}:${normalizeCode(item.selectedMatch?.exerciseCode)}`;
  };
  const shown = getAllExerciseMatchItems(groups).filter(({ skipMatching }) => !skipMatching);
  return [...groupBy(shown, keyOf)].flatMap(([key, items]): MatchRow | [] => {
    const [first] = items;
    if (!first) return [];
    const isConflict = conflicts.has(first.id);
    return {
      key,
      itemIds: items.map(({ id }) => id),
      sourceName: first.sourceExerciseName,
      match: first.selectedMatch ?? first.proposedMatch,
      isSettled: first.deleted || (first.selectedMatch !== null && !isConflict),
      isLeftOut: first.deleted,
      isLoading: items.some(({ status }) => status === 'loading' || status === 'pending'),
      place: isConflict ? (first.occurrences[0] ?? null) : null,
    };
  });
}

export const chooseForAll = (
  groups: Groups,
  itemIds: readonly string[],
  match: ExerciseMatchChoice,
): ExerciseMatchGroup[] =>
  itemIds.reduce<ExerciseMatchGroup[]>(
    (changed, id) => setProgramExerciseMatchSelection(changed, id, match),
    [...groups],
  );

/** People who go back to the questions keep the exercises that they have chosen. */
export function withEarlierChoices(groups: Groups, earlier: Groups): ExerciseMatchGroup[] {
  const settled = getAllExerciseMatchItems(earlier).filter(
    ({ selectedMatch, deleted }) => selectedMatch || deleted,
  );
  const nameOf = ({ type, normalizedName }: ExerciseMatchItem) => `${type}:${normalizedName}`;
  const byPlace = new Map(settled.map((item) => [`${item.id}:${nameOf(item)}`, item]));
  // A row that was left out speaks for its own place alone.
  const byName = new Map(settled.filter(({ deleted }) => !deleted).map((item) => [nameOf(item), item]));
  const take = (item: ExerciseMatchItem): ExerciseMatchItem => {
    const known = byPlace.get(`${item.id}:${nameOf(item)}`) ?? byName.get(nameOf(item));
    if (!known) return item;
    const { selectedMatch, proposedMatch, status, deleted } = known;
    return { ...item, selectedMatch, proposedMatch, status, deleted };
  };
  return groups.map(({ primaryMatch, alternateMatches, choiceOptionMatches }) => ({
    primaryMatch: take(primaryMatch),
    alternateMatches: alternateMatches.map(take),
    choiceOptionMatches: choiceOptionMatches.map(take),
  }));
}
