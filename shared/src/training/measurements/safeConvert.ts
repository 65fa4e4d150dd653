import { MEASUREMENT_DATA } from './measurementData.table.ts';

const unitsByName = Object.values(MEASUREMENT_DATA).map(
  (measurement) =>
    new Map(
      [...(measurement?.metricUnits ?? []), ...(measurement?.imperialUnits ?? [])].map((unit) => [
        unit.unitShort.unitName,
        unit.conversionFactor,
      ]),
    ),
);

/**
 * A value in another unit, both named by their short names ("kg", "lb", "cm", "in"). Units that measure
 * different things have no factor between them, and the value comes back as it was.
 */
export function safeConvert(value: number, from: string, to: string): number {
  for (const factors of unitsByName) {
    const fromFactor = factors.get(from);
    const toFactor = factors.get(to);
    if (fromFactor && toFactor) return (value * toFactor) / fromFactor;
  }
  return value;
}
