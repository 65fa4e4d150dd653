import { isRecord } from '../../utils/isRecord.ts';
import type { OptimGrouping } from './generateOptimUserWorkout.ts';
import type { OptimGoal } from '../progression/goals.ts';
import type { OptimOutcome } from './outcome.ts';
import type { OptimStartedShape } from './startedShape.ts';
import type { OptimDemoInputs, OptimDemoResult, OptimSplit } from './types.ts';

/** What the generator wanted, to compare plans with sessions later. */
export interface OptimPlanAggregates {
  goal: OptimGoal;
  split: OptimSplit;
  grouping: OptimGrouping;
  seed: number;
  requestedMinutes: number;
  /** Sets and rests alone, as far as it was estimated. */
  projectedMinutes: number | null;
  strengthCount: number;
  coreCount: number;
}

interface GeneratedPlan {
  result: OptimDemoResult;
  inputs: OptimDemoInputs;
  grouping: OptimGrouping;
  seed: number;
}

export const buildOptimPlanAggregates = ({
  result,
  inputs,
  grouping,
  seed,
}: GeneratedPlan): OptimPlanAggregates => ({
  goal: inputs.goal,
  split: inputs.split,
  grouping,
  seed,
  requestedMinutes: inputs.durationMinutes,
  projectedMinutes: result.durationEstimate?.projectedMinutes ?? null,
  strengthCount: result.counts.generatedStrength,
  coreCount: result.counts.generatedCore,
});

/** A made workout that was started, and once it is finished, what was done of it. */
export interface OptimPlanRecord {
  workoutId: string;
  startedAt: string;
  shape: OptimStartedShape;
  plan: OptimPlanAggregates;
  outcome?: OptimOutcome;
}

const DAY_MS = 86_400_000;
/** A workout that wasn't finished by then was given up. */
const UNFINISHED_FOR_MS = 14 * DAY_MS;
/** About a year of training, which fits into one stored text. */
const MOST_FINISHED = 150;
const MOST_UNFINISHED = 10;

const timeOf = ({ outcome, startedAt }: OptimPlanRecord) => Date.parse(outcome?.completedAt ?? startedAt);

/** The stored records that still count: one for each workout, newest first. */
export function cleanOptimPlanRecords(stored: unknown, nowMs: number): OptimPlanRecord[] {
  const byId = new Map<string, OptimPlanRecord>();
  for (const record of Array.isArray(stored) ? stored.filter(isPlanRecord) : []) {
    if (!record.outcome && nowMs - Date.parse(record.startedAt) > UNFINISHED_FOR_MS) continue;
    const kept = byId.get(record.workoutId);
    if (!kept || isBetter(record, kept)) byId.set(record.workoutId, record);
  }
  const newestFirst = [...byId.values()].sort((a, b) => timeOf(b) - timeOf(a));
  const isOf = (isFinished: boolean) => (record: OptimPlanRecord) => Boolean(record.outcome) === isFinished;
  return [
    ...newestFirst.filter(isOf(true)).slice(0, MOST_FINISHED),
    ...newestFirst.filter(isOf(false)).slice(0, MOST_UNFINISHED),
  ].sort((a, b) => timeOf(b) - timeOf(a));
}

const isBetter = (record: OptimPlanRecord, kept: OptimPlanRecord) =>
  (record.outcome && !kept.outcome) || timeOf(record) > timeOf(kept);

const isTime = (value: unknown) => typeof value === 'string' && Number.isFinite(Date.parse(value));

function isPlanRecord(value: unknown): value is OptimPlanRecord {
  if (!isRecord(value)) return false;
  const { workoutId, startedAt, shape, plan, outcome } = value;
  const isOutcome = outcome === undefined || (isRecord(outcome) && isTime(outcome['completedAt']));
  return (
    typeof workoutId === 'string' &&
    workoutId !== '' &&
    isTime(startedAt) &&
    isRecord(shape) &&
    isRecord(plan) &&
    isOutcome
  );
}
