import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { keyValueStore } from '#/platform/storage/keyValueStore';

export const MAX_REMEMBERED_BARS = 60;

const STORAGE_KEY = 'plateCalculatorBarWeights';
const VERSION = 1;

/** The one that was used longest ago comes first. */
const bars = new Map<string, number>();
let hydration: Promise<void> | undefined;

type Code = string | null | undefined;

const keyOf = (exerciseCode: string, system: MeasurementSystem) => `${normalizeCode(exerciseCode)}|${system}`;

/** The bar last used for the exercise, in the system's own unit. */
export const getRememberedBarWeight = (exerciseCode: Code, system: MeasurementSystem) =>
  exerciseCode ? bars.get(keyOf(exerciseCode, system)) : undefined;

export function rememberBarWeight(exerciseCode: Code, system: MeasurementSystem, weight: number) {
  if (!exerciseCode || !isBarWeight(weight)) return;
  const key = keyOf(exerciseCode, system);
  bars.delete(key);
  bars.set(key, weight);
  forgetOldest();
  const record = { version: VERSION, bars: Object.fromEntries(bars) };
  keyValueStore.set(STORAGE_KEY, JSON.stringify(record)).catch(() => {});
}

/** Adds the bars of earlier runs once. Bars that were chosen in the meantime stay. */
export function hydrateBarWeightMemory(): Promise<void> {
  hydration ??= readBars().catch(() => {});
  return hydration;
}

async function readBars() {
  const record: unknown = JSON.parse((await keyValueStore.get(STORAGE_KEY)) ?? 'null');
  if (!isRecord(record) || record.version !== VERSION || !isRecord(record.bars)) return;
  const recent = [...bars];
  bars.clear();
  for (const [key, weight] of Object.entries(record.bars)) if (isBarWeight(weight)) bars.set(key, weight);
  for (const [key, weight] of recent) {
    bars.delete(key);
    bars.set(key, weight);
  }
  forgetOldest();
}

function forgetOldest() {
  for (const key of bars.keys()) {
    if (bars.size <= MAX_REMEMBERED_BARS) return;
    bars.delete(key);
  }
}

const isBarWeight = (weight: unknown): weight is number =>
  typeof weight === 'number' && Number.isFinite(weight) && weight >= 0;
