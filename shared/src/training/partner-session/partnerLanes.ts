/*
 * Keeps the store's partner cells and training volumes in step with the shared document. Observers
 * on each followed partner's two lanes mark that partner as changed, and a single microtask then
 * reads all marked partners, compares their cells with those shown last and passes only the
 * differences on. The exercises and their index are cached between runs, so `readAgain` has to be
 * called once the exercises change. `stop` ends both the observers and a run that is still queued.
 */
import type { Doc } from 'yjs';
import { readNumber } from '../measurements/measurementValue.ts';
import type { WorkoutDataEntry } from '../measurements/WorkoutDataEntry.ts';
import { makeCellKey } from './cellKey.ts';
import { COLLAB_ORIGIN } from './collabOrigin.ts';
import { computeCompletedSetVolumeKg } from './completedVolume.ts';
import { applyUserLaneFromDoc, completedLaneMap, parseLaneCellId, valuesLaneMap } from './lanes.ts';
import type { PartnerPresenceStore } from './PartnerPresenceStore.ts';
import { buildLaneKeyIndex, type LaneKeyIndex, mergeDocIntoLocal } from './sessionDocument.ts';

interface Cell {
  value: number;
  measurementCode: string;
}

/**
 * Shows what partners have logged. Each partner's lane is read again only when it has changed, or when the exercises have,
 * since those say in which cell a value stands.
 */
export function followPartnerLanes(doc: Doc, store: PartnerPresenceStore) {
  const stops = new Map<string, () => void>();
  const shown = new Map<string, Map<string, Cell>>();
  // Kept for every partner, since the store is handed all volumes at once and a run recomputes
  // just the changed ones.
  const volumes = new Map<string, number>();
  const changed = new Set<string>();
  let workout: { exercises: WorkoutDataEntry[]; index: LaneKeyIndex } | null = null;
  let isPending = false;
  let isStopped = false;

  function applyLater() {
    // A burst of changes, such as a value and its tick, ends in one run.
    if (isPending || isStopped) return;
    isPending = true;
    queueMicrotask(() => {
      isPending = false;
      if (!isStopped) apply();
    });
  }

  function apply() {
    workout ??= { exercises: mergeDocIntoLocal(doc, [], new Set()), index: buildLaneKeyIndex(doc) };
    for (const partnerId of changed) {
      volumes.set(
        partnerId,
        computeCompletedSetVolumeKg(applyUserLaneFromDoc(doc, partnerId, workout.exercises)),
      );
      const before = shown.get(partnerId) ?? new Map<string, Cell>();
      const cells = readCells(doc, partnerId, workout.index);
      for (const cellKey of before.keys())
        if (!cells.has(cellKey)) store.clearContribution(cellKey, partnerId);
      for (const [cellKey, cell] of cells) {
        // A new cell has no value before, so it differs from any number. An equal value is not
        // logged again.
        if (before.get(cellKey)?.value !== cell.value) store.logValue(cellKey, { partnerId, ...cell });
      }
      shown.set(partnerId, cells);
    }
    changed.clear();
    store.setSessionVolumes(Object.fromEntries(volumes));
  }

  return {
    /** Each partner is followed once. */
    follow(partnerIds: Iterable<string>) {
      for (const partnerId of partnerIds) {
        if (stops.has(partnerId)) continue;
        const onChange = (_event: unknown, { origin }: { origin: unknown }) => {
          if (origin === COLLAB_ORIGIN) return;
          changed.add(partnerId);
          applyLater();
        };
        // Ticking a set off changes the volume but no value, so the completed lane is watched too.
        const lanes = [valuesLaneMap(doc, partnerId), completedLaneMap(doc, partnerId)];
        for (const lane of lanes) lane.observe(onChange);
        stops.set(partnerId, () => lanes.forEach((lane) => lane.unobserve(onChange)));
        // What the partner logged earlier raises no event, so a first read is asked for here.
        changed.add(partnerId);
        applyLater();
      }
    },
    /** A changed exercise may have moved the sets of everybody. */
    readAgain() {
      workout = null;
      for (const partnerId of stops.keys()) changed.add(partnerId);
      applyLater();
    },
    stop() {
      // A microtask already queued still runs, and finds this flag.
      isStopped = true;
      for (const stop of stops.values()) stop();
    },
  };
}

function readCells(doc: Doc, partnerId: string, index: LaneKeyIndex): Map<string, Cell> {
  const cells = new Map<string, Cell>();
  for (const [id, stored] of valuesLaneMap(doc, partnerId).entries()) {
    const { exId = '', setId = '', measurementCode = '' } = parseLaneCellId(id) ?? {};
    const exercise = index.get(exId);
    const setNumber = exercise?.setNumberBySetId.get(setId);
    const value = readNumber(stored);
    // A cell left out here that was shown before gets cleared by `apply`.
    if (!exercise || setNumber === undefined || value === null) continue;
    // Lanes go by set id, cells by set number: when set 1 of 3 is removed, the value of set 3
    // moves to the key of set 2.
    cells.set(makeCellKey(exercise.exerciseCode, setNumber, measurementCode), { value, measurementCode });
  }
  return cells;
}
