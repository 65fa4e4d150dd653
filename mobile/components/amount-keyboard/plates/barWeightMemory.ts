import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { normalizeCode } from '@corvanta/shared/src/utils/normalizeCode';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { formerlyShared } from '#/lib/stores/formerlyShared';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export const MAX_REMEMBERED_BARS = 60;

/** Weights by exercise and system. The one that was used longest ago comes first. */
type Bars = Readonly<Record<string, number>>;

const remembered = createPersonalStore<{ version: 1; bars: Bars }>(
  { version: 1, bars: {} },
  formerlyShared('plateCalculatorBarWeights', (stored) => ({ version: 1, bars: readBars(stored) })),
);

function readBars(record: unknown): Bars {
  if (!isRecord(record) || record.version !== 1 || !isRecord(record.bars)) return {};
  return Object.fromEntries(
    Object.entries(record.bars).filter((entry): entry is [string, number] => isBarWeight(entry[1])),
  );
}

type Code = string | null | undefined;

const keyOf = (exerciseCode: string, system: MeasurementSystem) => `${normalizeCode(exerciseCode)}|${system}`;

/** The bar last used for the exercise, in the system's own unit. */
export const getRememberedBarWeight = (exerciseCode: Code, system: MeasurementSystem): number | undefined =>
  exerciseCode ? remembered.getSnapshot().bars[keyOf(exerciseCode, system)] : undefined;

export function rememberBarWeight(exerciseCode: Code, system: MeasurementSystem, weight: number) {
  if (!exerciseCode || !isBarWeight(weight)) return;
  const key = keyOf(exerciseCode, system);
  void remembered
    .update(({ bars: { [key]: _before, ...others } }) => ({
      version: 1,
      bars: Object.fromEntries(Object.entries({ ...others, [key]: weight }).slice(-MAX_REMEMBERED_BARS)),
    }))
    .catch(reportUnexpected); // it lasts until the app closes
}

/** Resolves once the bars of earlier runs are there. Bars that were chosen in the meantime stay. */
export const hydrateBarWeightMemory = remembered.whenRead;

const isBarWeight = (weight: unknown): weight is number =>
  typeof weight === 'number' && Number.isFinite(weight) && weight >= 0;
