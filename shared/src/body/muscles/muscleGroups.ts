import { type Phrase, phraseFromData } from '../../localization/phrase.ts';
import { MUSCLE_GROUPS, type MuscleGroup } from './muscleGroups.table.ts';

interface MuscleShare {
  muscleCode?: string;
  targetPercentage?: number | null;
}

export interface MuscleGroupUsage {
  muscleGroup: MuscleGroup;
  /** The share of the whole work, from 0 to 1. */
  share: number;
  /** To the most used group. */
  relative: number;
}

const rowByCode = new Map(MUSCLE_GROUPS.map((row) => [row.muscleGroupCode, row]));

/** The table's own row: not to be changed. */
export const muscleGroupOf = (muscleGroupCode: string | null | undefined): MuscleGroup | undefined =>
  rowByCode.get(muscleGroupCode ?? '');

/** The first row of each muscle is the one that counts. */
const rowByMuscle = new Map(
  MUSCLE_GROUPS.toReversed().flatMap((row) =>
    (row.muscleGroupMuscles ?? []).map((code): [string, MuscleGroup] => [code, row]),
  ),
);

export const findSubgroup = (row: MuscleGroup): MuscleGroup | null => {
  for (let group: MuscleGroup | undefined = row; group; group = parentOf(group)) {
    if (group.muscleGroupType === 'subgroup') return group;
  }
  return null;
};

const parentOf = ({ muscleGroupParent }: MuscleGroup) => muscleGroupOf(muscleGroupParent);

/** The table's own row: not to be changed. */
export function findMuscleGroup(muscleCode: string): MuscleGroup | null {
  const row = rowByMuscle.get(muscleCode);
  return row ? findSubgroup(row) : null;
}

/** The groups by their part of the work, the largest first. */
export const getMuscleGroupsFromMuscleData = (rows: readonly MuscleShare[]): MuscleGroup[] =>
  byUsage(foldIntoGroups(rows, percentageOf)).map(toResult);

/** The groups that the work is meant for; `limit` keeps those that do the most. */
export function getPrimaryMuscleGroups(
  muscles: readonly (MuscleShare & { isPrimary?: boolean })[] | null | undefined,
  limit?: number,
): MuscleGroup[] {
  const groups = getMuscleGroupsFromMuscleData((muscles ?? []).filter(({ isPrimary }) => isPrimary));
  return limit ? groups.slice(0, limit) : groups;
}

export const muscleGroupLabel = ({ muscleGroupName }: MuscleGroup): Phrase =>
  phraseFromData(muscleGroupName, 'muscle');

/** How much each group does. Without any percentages every muscle counts alike. */
export function getMuscleGroupUsageFromMuscleData(rows: readonly MuscleShare[]): MuscleGroupUsage[] {
  const isWeighted = rows.some((row) => percentageOf(row) > 0);
  const groups = byUsage(foldIntoGroups(rows, isWeighted ? percentageOf : () => 1));
  const total = groups.reduce((sum, { usage }) => sum + usage, 0);
  const top = groups[0]?.usage ?? 0;
  if (total <= 0) return [];
  return groups.map((group) => ({
    muscleGroup: toResult(group),
    share: group.usage / total,
    relative: group.usage / top,
  }));
}

interface Fold {
  group: MuscleGroup;
  usage: number;
  muscles: Set<string>;
}

function foldIntoGroups(rows: readonly MuscleShare[], usageOf: (row: MuscleShare) => number = () => 0) {
  const folds = new Map<string, Fold>();
  for (const row of rows) {
    const group = row.muscleCode ? findMuscleGroup(row.muscleCode) : null;
    if (!row.muscleCode || !group) continue;
    const fold = folds.get(group.muscleGroupCode) ?? { group, usage: 0, muscles: new Set() };
    fold.usage += usageOf(row);
    fold.muscles.add(row.muscleCode);
    folds.set(group.muscleGroupCode, fold);
  }
  return [...folds.values()];
}

const byUsage = (folds: Fold[]) => folds.toSorted((a, b) => b.usage - a.usage);
const percentageOf = ({ targetPercentage }: MuscleShare) => targetPercentage ?? 0;
const toResult = ({ group, muscles }: Fold): MuscleGroup => ({ ...group, muscleGroupMuscles: [...muscles] });
