import { isLoadBesideBody } from '@corvanta/shared/src/training/measurements/enteredValue';
import type { MeasurementValue } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';

interface SetCellPlan {
  code: string;
  placeholder: MeasurementValue | undefined;
  /** A set that is done has no plan to fall back on. */
  isDone?: boolean | undefined;
  /** Shown in an effort cell without a plan. */
  effortFallback?: MeasurementValue | undefined;
  hideHeartRatePlaceholder?: boolean | undefined;
}

/** What an empty cell shows in grey. */
export function setCellPlaceholder({
  code,
  placeholder,
  isDone = false,
  effortFallback = null,
  hideHeartRatePlaceholder = false,
}: SetCellPlan): MeasurementValue {
  if (code === 'HEART_RATE' && hideHeartRatePlaceholder) return null;
  const isPlanned = !isDone && (placeholder === 0 ? isLoadBesideBody(code) : Boolean(placeholder));
  if (isPlanned) return placeholder ?? null;
  return code === 'RPE' ? effortFallback : null;
}
