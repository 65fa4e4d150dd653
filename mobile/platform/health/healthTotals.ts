import type { HealthConnectRecord, RecordType } from 'react-native-health-connect';
import { type Amount, toAnsweredAmount } from './healthUnits';

/** How the platform adds up records of a type, for those types that the app asks for. */
export const HEALTH_TOTALS: Partial<Record<RecordType, (records: HealthConnectRecord[]) => object>> = {
  Steps: (records) => ({
    COUNT_TOTAL: sum(records.map((record) => ('count' in record ? record.count : 0))),
  }),
  ActiveCaloriesBurned: (records) => ({
    ACTIVE_CALORIES_TOTAL: sumAmounts(records, 'energy', 'kilocalories'),
  }),
  Distance: (records) => ({ DISTANCE: sumAmounts(records, 'distance', 'meters') }),
  Hydration: (records) => ({ VOLUME_TOTAL: sumAmounts(records, 'volume', 'milliliters') }),
  HeartRate: (records) => {
    const beats = records.flatMap((record) =>
      record.recordType === 'HeartRate' ? record.samples.map(({ beatsPerMinute }) => beatsPerMinute) : [],
    );
    return {
      BPM_AVG: beats.length ? sum(beats) / beats.length : 0,
      BPM_MAX: beats.length ? Math.max(...beats) : 0,
      BPM_MIN: beats.length ? Math.min(...beats) : 0,
      MEASUREMENTS_COUNT: beats.length,
    };
  },
};

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

function sumAmounts(
  records: HealthConnectRecord[],
  field: string,
  unit: 'kilocalories' | 'meters' | 'milliliters',
) {
  const inUnit = `in${unit.charAt(0).toUpperCase()}${unit.slice(1)}`;
  const amounts = records.map((record) => (record as unknown as Record<string, Amount>)[field]);
  const values = amounts.map((amount) => (amount ? (toAnsweredAmount(amount)[inUnit] ?? 0) : 0));
  return toAnsweredAmount({ value: sum(values), unit });
}
