import type { Doc } from 'yjs';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { isRecord } from '../../utils/isRecord.ts';
import { COLLAB_ORIGIN } from './collabOrigin.ts';
import { adoptCollabIdsIntoLocal } from './collabIds.ts';
import { isSharedEntry } from './keptAlone.ts';
import { applyLane, copyLane } from './lanes.ts';
import { mergeStructureIntoLocal } from './mergeStructure.ts';
import { isAmount, readCompletionStats, readParticipant } from './readParticipant.ts';
import type { CompletionStats, Participant } from './SessionPartner.ts';
import { parseStructureExercise, stableStringify, toStructureExercise } from './sharedStructure.ts';

/** The layout of a session's document, which all phones share. `README.md` explains it. */

export const COLLAB_SCHEMA_VERSION = 1;

/** One text for each exercise, by its name in the session. */
export const structureOf = (doc: Doc) => doc.getMap<string>('exercisesById');
const orderOf = (doc: Doc) => doc.getArray<string>('order');
const metaOf = (doc: Doc) => doc.getMap<unknown>('meta');
export const participantsOf = (doc: Doc) => doc.getMap<unknown>('participants');

/** Calls the listener whenever exercises, their order or the title have changed. */
export function observeStructure(doc: Doc, listener: (origin: unknown) => void): () => void {
  const parts = [structureOf(doc), orderOf(doc), metaOf(doc)];
  const onChange = (_event: unknown, transaction: { origin: unknown }) => listener(transaction.origin);
  for (const part of parts) part.observe(onChange);
  return () => {
    for (const part of parts) part.unobserve(onChange);
  };
}

/** Nobody has put a workout into it yet. */
export const isDocEmpty = (doc: Doc) => structureOf(doc).size === 0 && !metaOf(doc).has('schemaVersion');

export function setMeta(doc: Doc, key: 'schemaVersion' | 'title', value: unknown) {
  if (metaOf(doc).get(key) === value) return;
  doc.transact(() => metaOf(doc).set(key, value), COLLAB_ORIGIN);
}

export function getTitleFromDoc(doc: Doc): string | null {
  const title = metaOf(doc).get('title');
  return typeof title === 'string' ? title : null;
}

/** How a participant stands in the document, also while they aren't connected. */
export interface ParticipantMeta extends Participant {
  status: 'active' | 'left' | 'completed';
  lastSeenAt: number;
  /** Null in a record that doesn't tell it. */
  joinedAt: number | null;
  completionStats?: CompletionStats;
}

export const readParticipants = (doc: Doc): Map<string, ParticipantMeta> =>
  new Map(
    [...participantsOf(doc).entries()].flatMap(([id, value]) => {
      const meta = readParticipantMeta(value);
      return meta ? [[id, meta] as const] : [];
    }),
  );

function readParticipantMeta(value: unknown): ParticipantMeta | null {
  const participant = readParticipant(value);
  if (!participant || !isRecord(value)) return null;
  const { status, lastSeenAt, joinedAt } = value;
  const completionStats = readCompletionStats(value.completionStats);
  return {
    ...participant,
    status: status === 'left' || status === 'completed' ? status : 'active',
    lastSeenAt: isAmount(lastSeenAt) ? lastSeenAt : 0,
    joinedAt: isAmount(joinedAt) ? joinedAt : null,
    ...(completionStats && { completionStats }),
  };
}

export const writeParticipantMeta = (doc: Doc, meta: ParticipantMeta) =>
  doc.transact(() => participantsOf(doc).set(meta.id, meta), COLLAB_ORIGIN);

/**
 * Writes which exercises there are, with their sets and their order. `ownedIds` names those that this phone has had: only
 * they can have been removed here.
 */
export function reconcileStructureFromLocal(
  doc: Doc,
  exercises: readonly WorkoutDataEntry[],
  ownedIds: ReadonlySet<string>,
) {
  const [structure, order] = [structureOf(doc), orderOf(doc)];
  const shared = exercises.filter(isSharedEntry);
  const localIds = shared.map(({ collabId }) => collabId);
  doc.transact(() => {
    const local = new Set(localIds);
    for (const id of structure.keys()) if (ownedIds.has(id) && !local.has(id)) structure.delete(id);
    for (const entry of shared) {
      const stored = structure.get(entry.collabId);
      if (stored !== undefined && written.get(entry) === stored) continue;
      const text = stableStringify(toStructureExercise(entry, parseStructureExercise(stored ?? '')));
      if (text !== stored) structure.set(entry.collabId, text);
      written.set(entry, text);
    }
    const newOrder = [...localIds, ...[...structure.keys()].filter((id) => !local.has(id))];
    // Two phones that write it at once leave names twice, or one that is gone. Both would mend that again and again.
    const known = [...new Set(order.toArray())].filter((id) => structure.has(id));
    if (known.length === newOrder.length && known.every((id, at) => id === newOrder[at])) return;
    order.delete(0, order.length);
    order.insert(0, newOrder);
  }, COLLAB_ORIGIN);
}

/** What an entry was last written as: a key press changes one of them, and the others needn't be compared again. */
const written = new WeakMap<WorkoutDataEntry, string>();

/**
 * How the document changes a list of exercises. It is copied now, so that the function can run later. With a `laneOwner`,
 * that person's values come along.
 */
export function createDocWorkoutMerge(doc: Doc, syncedIds: ReadonlySet<string>, laneOwner?: string) {
  const structure = new Map(structureOf(doc).entries());
  const order = orderOf(doc).toArray();
  const lane = laneOwner === undefined ? null : copyLane(doc, laneOwner);
  return (local: WorkoutDataEntry[]): WorkoutDataEntry[] => {
    const merged = mergeStructureIntoLocal(structure, order, local, syncedIds);
    return lane ? applyLane(merged, lane) : merged;
  };
}

export const mergeDocIntoLocal = (doc: Doc, local: WorkoutDataEntry[], syncedIds: ReadonlySet<string>) =>
  createDocWorkoutMerge(doc, syncedIds)(local);

/** Recognises exercises that somebody brings along among those of the document. */
export const adoptDocIdsIntoLocal = (doc: Doc, local: WorkoutDataEntry[]) =>
  adoptCollabIdsIntoLocal(mergeDocIntoLocal(doc, [], new Set()), local);

/** How presence's cells are found from a lane's. */
export type LaneKeyIndex = ReadonlyMap<
  string,
  { exerciseCode: string; setNumberBySetId: ReadonlyMap<string, number> }
>;

export function buildLaneKeyIndex(doc: Doc): LaneKeyIndex {
  return new Map(
    [...structureOf(doc).entries()].flatMap(([collabId, text]) => {
      const { exerciseCode, exerciseData = [] } = parseStructureExercise(text) ?? {};
      if (!exerciseCode) return [];
      const numbers = exerciseData.flatMap(({ collabSetId, setNumber }) =>
        collabSetId && setNumber ? [[collabSetId, setNumber] as const] : [],
      );
      return [[collabId, { exerciseCode, setNumberBySetId: new Map(numbers) }] as const];
    }),
  );
}
