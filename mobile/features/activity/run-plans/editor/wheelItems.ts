import { MILE_KM } from '@corvanta/shared/src/activity/run-plans/runPlanLabels';
import { clockText } from '@corvanta/shared/src/units/formatDuration';
import type { WheelEntry } from '#/components/pickers/WheelPicker';

const range = (from: number, to: number, step: number, label: (value: number) => string): WheelEntry[] =>
  Array.from({ length: Math.floor((to - from) / step) + 1 }, (_value, index) => {
    const value = from + index * step;
    return { value, label: label(value) };
  });

const PACES = { metric: range(180, 900, 5, clockText), imperial: range(290, 1445, 5, clockText) };

/** Seconds for a kilometre or a mile. */
export const paceItems = (imperial: boolean) => (imperial ? PACES.imperial : PACES.metric);
export const paceToStored = (value: number, imperial: boolean) =>
  Math.round(imperial ? value / MILE_KM : value);
export const paceFromStored = (perKm: number, imperial: boolean) =>
  nearestItemValue(paceItems(imperial), imperial ? perKm * MILE_KM : perKm);

export const WEEK_ITEMS = range(1, 52, 1, String);
export const WEEKLY_MINUTE_ITEMS = range(30, 900, 10, String);
export const LONGEST_MINUTE_ITEMS = range(10, 300, 5, String);

export function nearestItemValue(items: readonly WheelEntry[], value: number): number {
  const distance = (item: WheelEntry) => Math.abs(item.value - value);
  return (
    items.reduce<WheelEntry | undefined>(
      (best, item) => (best && distance(best) <= distance(item) ? best : item),
      undefined,
    )?.value ?? value
  );
}
