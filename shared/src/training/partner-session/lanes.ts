/*
 * Keeps each participant's logged values and set ticks in two Yjs maps of their own, and fills
 * such a lane back into a workout. Writing collects what the exercises hold into plain maps and
 * then brings the shared maps in line with them. Reading takes a copy first and matches it to the
 * sets cell by cell. Both directions build their keys from the collab ids, so exercises and sets
 * have to be named before anything of them can be written or found.
 */
import type { Doc, Map as SharedMap } from 'yjs';
import { isEmptyValue } from '../measurements/measurementValue.ts';
import type { MeasurementValue, WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { COLLAB_ORIGIN } from './collabOrigin.ts';
import { isKeptAlone, isSharedEntry } from './keptAlone.ts';

/** What one person has logged, beside the exercises that all share. Everybody reads it, and its owner alone writes it. */

export const valuesLaneMap = (doc: Doc, participantId: string): SharedMap<MeasurementValue> =>
  doc.getMap(`values:${participantId}`);
export const completedLaneMap = (doc: Doc, participantId: string): SharedMap<true> =>
  doc.getMap(`completed:${participantId}`);

export const makeLaneSetKey = (exerciseId: string, setId: string) => `${exerciseId}|${setId}`;
export const makeLaneCellId = (exerciseId: string, setId: string, measurementCode: string) =>
  `${exerciseId}|${setId}|${measurementCode}`;

export function parseLaneCellId(text: string) {
  // A bar inside an id or code would shift the parts, so a fourth part refuses the key:
  // "e1|s1|REPS" is read, while "e1|s1" and "e1|s|1|REPS" give null.
  const [exId, setId, measurementCode, ...more] = text.split('|');
  return exId && setId && measurementCode && more.length === 0 ? { exId, setId, measurementCode } : null;
}

/** Brings one's own lane up to date with one's workout. */
export function writeMyLaneToDoc(doc: Doc, selfId: string, exercises: readonly WorkoutDataEntry[]) {
  const values = new Map<string, MeasurementValue>();
  const completed = new Map<string, true>();
  for (const entry of exercises) {
    // What is left out here also disappears from the lane, since write deletes every key that
    // isn't wanted.
    if (!isSharedEntry(entry)) continue;
    for (const { collabSetId, setCompleted, setMeasurements = [] } of entry.exerciseData ?? []) {
      if (!collabSetId || isKeptAlone(collabSetId)) continue;
      if (setCompleted) completed.set(makeLaneSetKey(entry.collabId, collabSetId), true);
      for (const { measurementCode, measurementValue } of setMeasurements) {
        // A cleared cell counts as absent, so that its old value is deleted for the partners, too.
        if (measurementValue === undefined || isEmptyValue(measurementValue)) continue;
        values.set(makeLaneCellId(entry.collabId, collabSetId, measurementCode), measurementValue);
      }
    }
  }
  // One transaction lets observers see values and ticks change together.
  doc.transact(() => {
    write(valuesLaneMap(doc, selfId), values);
    write(completedLaneMap(doc, selfId), completed);
  }, COLLAB_ORIGIN);
}

function write<Value>(lane: SharedMap<Value>, wanted: ReadonlyMap<string, Value>) {
  // An empty workout therefore empties the whole lane.
  for (const key of lane.keys()) if (!wanted.has(key)) lane.delete(key);
  // Setting a key in a Yjs map makes an update even when the value is equal, so unchanged ones are
  // skipped.
  for (const [key, value] of wanted) if (lane.get(key) !== value) lane.set(key, value);
}

export interface Lane {
  values: ReadonlyMap<string, MeasurementValue>;
  completed: ReadonlyMap<string, true>;
}

/**
 * The map's type isn't checked at run time, and other clients fill it, so values of other kinds
 * are dropped on reading.
 */
const isValue = (value: unknown) => typeof value === 'number' || typeof value === 'string';

/** A lane as it is now. Later changes don't reach the copy. */
export const copyLane = (doc: Doc, participantId: string): Lane => ({
  values: new Map([...valuesLaneMap(doc, participantId).entries()].filter(([, value]) => isValue(value))),
  completed: new Map(completedLaneMap(doc, participantId).entries()),
});

/** Writes what a lane holds into the sets. It clears nothing and takes no tick away. */
export function applyLane(exercises: WorkoutDataEntry[], { values, completed }: Lane): WorkoutDataEntry[] {
  if (values.size === 0 && completed.size === 0) return exercises;
  const filled = exercises.map((entry) => {
    const { collabId, exerciseData = [] } = entry;
    if (!collabId) return entry;
    const sets = exerciseData.map((set) => {
      const { collabSetId, setMeasurements = [] } = set;
      if (!collabSetId) return set;
      const measurements = setMeasurements.map((one) => {
        // Only columns that the set already has are filled: with "e1|s1|REPS" at 8, a set s1
        // without a REPS column stays as it is.
        const value = values.get(makeLaneCellId(collabId, collabSetId, one.measurementCode));
        return value === undefined || value === one.measurementValue
          ? one
          : { ...one, measurementValue: value };
      });
      const isFilled = measurements.some((one, at) => one !== setMeasurements[at]);
      const isDone = !set.setCompleted && completed.has(makeLaneSetKey(collabId, collabSetId));
      if (!isFilled && !isDone) return set;
      return {
        ...set,
        ...(isFilled && { setMeasurements: measurements }),
        ...(isDone && { setCompleted: true }),
      };
    });
    // Untouched sets, entries and the list itself keep their identity, so a caller can tell by
    // comparing references that nothing changed.
    return sets.some((set, at) => set !== exerciseData[at]) ? { ...entry, exerciseData: sets } : entry;
  });
  return filled.some((entry, at) => entry !== exercises[at]) ? filled : exercises;
}

/** A participant's own workout, as far as the exercises name its sets. */
export const applyUserLaneFromDoc = (doc: Doc, participantId: string, exercises: WorkoutDataEntry[]) =>
  applyLane(exercises, copyLane(doc, participantId));
