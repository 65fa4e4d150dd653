import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type {
  TrainingPeriodStats,
  TrainingStatsWeek,
} from '@corvanta/shared/src/training/training-stats/periodStats';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { roundTo, wholeText } from '@corvanta/shared/src/units/numberText';
import { formatCompactNumber } from '@corvanta/shared/src/units/formatters';
import { KG_TO_LB } from '@corvanta/shared/src/units/pounds';

export interface Metric {
  key: string;
  label: Phrase;
  /** Stands beside a value; empty where the label says it. */
  unit: string;
  totalOf: (stats: TrainingPeriodStats) => number;
  ofWeek: (week: TrainingStatsWeek) => number;
  format: (value: number) => string;
  compact: (value: number) => string;
}

const brief = (value: number) => (value < 100 ? String(roundTo(value, 1)) : wholeText(value));

const loadUnit = (system: MeasurementSystem) =>
  system === 'imperial' ? { perKg: KG_TO_LB, name: 'lb' } : { perKg: 1, name: 'kg' };

/** "12,450 lb". */
export const volumeText = (kilograms: number, system: MeasurementSystem) =>
  `${wholeText(kilograms * loadUnit(system).perKg)} ${loadUnit(system).name}`;

/** What the large chart can show, each in the person's own units. */
export function listMetrics(system: MeasurementSystem): Metric[] {
  const load = loadUnit(system);
  return [
    {
      key: 'workouts',
      // One of five beside each other.
      label: phrase('Workouts', 'short'),
      unit: '',
      totalOf: (stats) => stats.workoutCount,
      ofWeek: (week) => week.workouts,
      format: brief,
      compact: formatCompactNumber,
    },
    {
      key: 'volume',
      label: phrase('Volume'),
      unit: load.name,
      totalOf: (stats) => stats.totalVolumeKg * load.perKg,
      ofWeek: (week) => week.volumeKg * load.perKg,
      format: wholeText,
      // Beside four others, a thousand more or less has no room.
      compact: (value) =>
        formatCompactNumber(value < 100_000 ? Math.round(value) : Math.round(value / 1000) * 1000),
    },
    {
      key: 'sets',
      label: phrase('Sets'),
      unit: '',
      totalOf: (stats) => stats.totalSets,
      ofWeek: (week) => week.sets,
      format: brief,
      compact: formatCompactNumber,
    },
    {
      key: 'hours',
      label: phrase('Hours'),
      unit: 'h',
      totalOf: (stats) => stats.totalDurationSec / 3600,
      ofWeek: (week) => week.durationSec / 3600,
      format: brief,
      compact: (value) => formatCompactNumber(Math.round(value)),
    },
    {
      key: 'records',
      label: phrase('PRs'),
      unit: '',
      totalOf: (stats) => stats.prCount,
      ofWeek: (week) => week.prCount,
      format: brief,
      compact: formatCompactNumber,
    },
  ];
}
