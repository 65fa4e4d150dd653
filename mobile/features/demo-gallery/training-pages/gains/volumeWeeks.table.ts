import { weeklySetTargetOf } from '@corvanta/shared/src/training/training-stats/muscleTargets';

interface VolumeWeek {
  /** Below its bar. */
  label: string;
  /** As it is read out. */
  readout: string;
  volume: number;
  note?: string;
}

/** Three workouts a week: it grows for three weeks, then one is lighter. Week 7 was a holiday. */
export const VOLUME_WEEKS: readonly VolumeWeek[] = [
  { label: '1', readout: 'Week 1', volume: 9200 },
  { label: '2', readout: 'Week 2', volume: 9850 },
  { label: '3', readout: 'Week 3', volume: 10_400 },
  { label: '4', readout: 'Week 4', volume: 6100, note: 'A lighter week, as planned.' },
  { label: '5', readout: 'Week 5', volume: 10_150 },
  { label: '6', readout: 'Week 6', volume: 10_900 },
  { label: '7', readout: 'Week 7', volume: 0, note: 'On holiday. Nothing breaks.' },
  { label: '8', readout: 'Week 8', volume: 9600, note: 'Back again, a little below where it stopped.' },
  { label: '9', readout: 'Week 9', volume: 11_000 },
  { label: '10', readout: 'Week 10', volume: 11_650, note: 'The most so far.' },
];

export const VOLUME_UNIT = 'kg';

const row = (muscleGroupCode: string, label: string, sets: number) => ({
  muscleGroupCode,
  label,
  sets,
  target: weeklySetTargetOf(muscleGroupCode),
});

/** A week of somebody who likes the bench press. */
export const TARGET_ROWS = [
  row('CHEST', 'Chest', 13),
  row('SHOULDERS', 'Shoulders', 9),
  row('BACK', 'Back', 8),
  row('QUADS', 'Quads', 12),
  row('HAMSTRINGS', 'Hamstrings', 4),
  row('BICEPS', 'Biceps', 8),
];
