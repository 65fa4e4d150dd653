import type { OptimOutcome } from '@corvanta/shared/src/training/optim/outcome';
import { cleanOptimPlanRecords, type OptimPlanRecord } from '@corvanta/shared/src/training/optim/planRecords';
import { createTurns } from '#/lib/turns/createTurns';
import type { KeyValueStore } from '#/platform/storage/storage';
import { PLAN_RECORDS_KEY } from './plan/storedKeys';

/** Remembers which made workouts were started, and what was done of them. */
export function createOptimOutcomeStore({ get, set }: Pick<KeyValueStore, 'get' | 'set'>) {
  // Each change is made to what the one before has stored.
  const inTurn = createTurns();

  async function read(nowMs: number): Promise<OptimPlanRecord[]> {
    try {
      return cleanOptimPlanRecords(JSON.parse((await get(PLAN_RECORDS_KEY)) ?? '[]'), nowMs);
    } catch {
      return [];
    }
  }
  const change = (nowMs: number, toChanged: (records: OptimPlanRecord[]) => OptimPlanRecord[]) =>
    inTurn(async () => {
      const records = await read(nowMs);
      const changed = toChanged(records);
      if (changed !== records) {
        await set(PLAN_RECORDS_KEY, JSON.stringify(cleanOptimPlanRecords(changed, nowMs)));
      }
    });

  return {
    /** Newest first. */
    readOptimPlanRecords: (nowMs: number) => inTurn(() => read(nowMs)),
    recordOptimPlanStarted: (record: OptimPlanRecord) =>
      change(Date.parse(record.startedAt), (records) => [...records, record]),
    /** Does nothing for a workout that wasn't made. */
    attachOptimOutcome: (workoutId: string, outcome: OptimOutcome) =>
      change(Date.parse(outcome.completedAt), (records) =>
        records.some((record) => record.workoutId === workoutId && !record.outcome)
          ? records.map((record) => (record.workoutId === workoutId ? { ...record, outcome } : record))
          : records,
      ),
    clearOptimPlanRecords: () => inTurn(() => set(PLAN_RECORDS_KEY, '[]')),
  };
}
