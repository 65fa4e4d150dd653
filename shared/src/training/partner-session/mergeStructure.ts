import { isEmptyValue } from '../measurements/measurementValue.ts';
import type { ExerciseSet, SetMeasurement, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { isAlike } from '../../utils/isAlike.ts';
import { withOrderedSets } from '../workout/sets/cellLocks.ts';
import { hasProgress } from '../workout/log/loggedProgress.ts';
import { NO_GROUP } from '../workout/normalizeExerciseGroups.ts';
import { hasLogged, keepAlone } from './keptAlone.ts';
import {
  findColumn,
  parseStructureExercise,
  type StructureExercise,
  withSharedFields,
} from './sharedStructure.ts';

type Ids = ReadonlySet<string>;
const NONE: Ids = new Set();

/** What didn't change stays the same object, so that nothing is drawn or stored anew. */
const keep = <Item>(before: Item | null | undefined, after: Item): Item =>
  before !== null && before !== undefined && isAlike(before, after) ? before : after;

/**
 * One's own exercise as everybody has it now. Values and ticks stay; a set that others have removed stays only if something
 * is logged in it, behind those that all have, because partners' values are shown by the set's number. `syncedIds` are the
 * names of what others knew of.
 */
export function mergeExercise(
  structure: StructureExercise,
  local: WorkoutDataEntry | null,
  collabId: string,
  syncedIds: Ids = NONE,
): WorkoutDataEntry {
  const ownSets = local?.exerciseData ?? [];
  const taken = new Set<ExerciseSet>();
  const findOwn = (id = '') => {
    const own = ownSets.find(({ collabSetId }) => collabSetId === id || collabSetId === keepAlone(id));
    return own && !taken.has(own) ? own : undefined;
  };
  const shared = structure.exerciseData.map((set): ExerciseSet => {
    const own = findOwn(set.collabSetId) ?? {};
    taken.add(own);
    return own;
  });
  const others = ownSets.filter(
    (set) => !taken.has(set) && (!syncedIds.has(set.collabSetId ?? '') || hasProgress(set)),
  );
  const placed = withOrderedSets(local ?? {}, [...shared, ...others]);
  const exerciseData = (placed.exerciseData ?? []).map((set, at): ExerciseSet => {
    const own = [...shared, ...others][at];
    const common = structure.exerciseData[at];
    const isNew = !own || !ownSets.includes(own);
    if (common) return keep(isNew ? null : own, mergeSet(common, set, isNew ? ownSets : null));
    const isRemoved = set.collabSetId && syncedIds.has(set.collabSetId);
    return isRemoved ? { ...set, collabSetId: keepAlone(set.collabSetId ?? '') } : keep(own, set);
  });
  return keep(local, {
    ...withSharedFields(local && placed, structure),
    collabId,
    exerciseData: keep(local?.exerciseData, exerciseData),
  });
}

/** `ownSets` are given for a set that is new here: its plan comes from the one above it. */
function mergeSet(
  common: ExerciseSet,
  own: ExerciseSet,
  ownSets: readonly ExerciseSet[] | null,
): ExerciseSet {
  const columns = common.setMeasurements ?? [];
  const ownColumns = own.setMeasurements ?? [];
  const merged = columns.map((column): SetMeasurement => {
    const mine = findColumn(ownColumns, column.measurementCode);
    return {
      ...mine,
      measurementCode: column.measurementCode,
      preferredUnit: mine?.preferredUnit ?? column.preferredUnit ?? null,
      measurementValue: mine?.measurementValue ?? null,
      measurementPlaceholder:
        mine?.measurementPlaceholder ??
        column.measurementPlaceholder ??
        (ownSets && planFromAbove(ownSets, own.setNumber ?? 0, column.measurementCode)),
    };
  });
  // An empty column that the others don't have was switched off.
  const more = ownColumns.filter(
    ({ measurementCode, measurementValue }) =>
      !findColumn(columns, measurementCode) && !isEmptyValue(measurementValue),
  );
  return {
    ...own,
    ...(common.collabSetId && { collabSetId: common.collabSetId }),
    setType: common.setType ?? null,
    isDropsetStart: common.isDropsetStart ?? null,
    setCompleted: own.setCompleted ?? false,
    setMeasurements: [
      ...merged.map((one) => keep(findColumn(ownColumns, one.measurementCode), one)),
      ...more,
    ],
  };
}

function planFromAbove(sets: readonly ExerciseSet[], setNumber: number, code: string) {
  const above = sets
    .filter((set) => (set.setNumber ?? 0) < setNumber)
    .toSorted((a, b) => (a.setNumber ?? 0) - (b.setNumber ?? 0))
    .at(-1);
  const column = findColumn(above?.setMeasurements, code);
  const planned = isEmptyValue(column?.measurementValue)
    ? column?.measurementPlaceholder
    : column?.measurementValue;
  return planned ?? null;
}

/**
 * One's own workout as everybody has it now. Exercises that nobody else knew of yet stay, and so does what others have
 * removed or swapped if something is logged in it.
 */
export function mergeStructureIntoLocal(
  structureById: ReadonlyMap<string, string>,
  order: readonly string[],
  local: WorkoutDataEntry[],
  syncedIds: Ids,
): WorkoutDataEntry[] {
  const placed = new Set<string>();
  const used = new Set<WorkoutDataEntry>();
  const merged: WorkoutDataEntry[] = [];
  for (const id of [...order, ...structureById.keys()]) {
    const structure = placed.has(id) ? null : parseStructureExercise(structureById.get(id) ?? '');
    if (!structure) continue;
    placed.add(id);
    const candidates = local.filter(({ collabId }) => collabId === id || collabId === keepAlone(id));
    const same = candidates.find(({ exerciseCode }) => exerciseCode === structure.exerciseCode);
    const swapped = same ? undefined : candidates.find((entry) => entry.collabId === id && !hasLogged(entry));
    const own = same ?? (swapped && withoutPlans(swapped)) ?? null;
    for (const one of [same, swapped]) if (one) used.add(one);
    merged.push(mergeExercise(structure, own, id, syncedIds));
  }
  const others = local.filter(
    (entry) => !used.has(entry) && (!syncedIds.has(entry.collabId ?? '') || hasLogged(entry)),
  );
  const kept = others.map((entry) => {
    const isRemoved = entry.collabId && (syncedIds.has(entry.collabId) || placed.has(entry.collabId));
    return isRemoved ? { ...entry, ...NO_GROUP, collabId: keepAlone(entry.collabId ?? '') } : entry;
  });
  const all = [...merged, ...kept].map((entry, exerciseOrder) =>
    entry.exerciseOrder === exerciseOrder ? entry : { ...entry, exerciseOrder },
  );
  return all.length === local.length && all.every((entry, at) => entry === local[at]) ? local : all;
}

/** Another exercise has taken its place: what was planned for the old one doesn't fit it. */
const withoutPlans = ({
  entryKey,
  exerciseOrder,
  exerciseData = [],
}: WorkoutDataEntry): WorkoutDataEntry => ({
  ...(entryKey && { entryKey }),
  ...(exerciseOrder !== undefined && { exerciseOrder }),
  exerciseData: exerciseData.map(({ setKey, collabSetId, setNumber }) => ({
    ...(setKey && { setKey }),
    ...(collabSetId && { collabSetId }),
    ...(setNumber !== undefined && { setNumber }),
  })),
});
