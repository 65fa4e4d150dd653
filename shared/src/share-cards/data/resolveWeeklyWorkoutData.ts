import { formatDurationReadable } from '../../training/measurements/measurementDuration.ts';
import { bestSetText } from '../../training/workout-summary/bestSet.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { wholeText } from '../../units/numberText.ts';
import {
  formatAchievementDeltaNumber,
  formatAchievementValue,
  formatVolumeNumber,
  formatVolumeWithUnit,
  formatWeightWithUnit,
} from './figureTexts.ts';
import type { WeeklyWorkoutStats } from './weeklyWorkoutStats.ts';

type WeekText = (week: WeeklyWorkoutStats, system: MeasurementSystem) => string | null | undefined;

/** What cards can say of a training week. */
const WEEK_TEXTS: Readonly<Record<string, WeekText>> = {
  weekRange: ({ weekRange }) => weekRange,
  weeklyWorkoutCount: ({ workoutCount }) => wholeText(workoutCount),
  weeklyActiveDays: ({ activeDays }) => wholeText(activeDays),
  weeklyDuration: ({ totalDurationSeconds: seconds }) => (seconds > 0 ? formatDurationReadable(seconds) : ''),
  weeklyVolume: ({ totalVolumeKg }, system) => formatVolumeWithUnit(totalVolumeKg, system),
  weeklyVolumeNumber: ({ totalVolumeKg }, system) => formatVolumeNumber(totalVolumeKg, system),
  weeklyTotalSets: ({ totalSets }) => wholeText(totalSets),
  weeklyTotalReps: ({ totalReps }) => wholeText(totalReps),
  weeklyExerciseCount: ({ exerciseCount }) => wholeText(exerciseCount),
  weeklyPRCount: ({ prCount }) => wholeText(prCount),
  weeklyTopPRValue: ({ topPRAchievement: top }, system) =>
    formatAchievementValue(top?.newValue, top?.measurementCode, top?.unit, system),
  weeklyTopPRChange: ({ topPRAchievement: top }, system) =>
    top?.newValue && top.previousValue
      ? formatAchievementDeltaNumber(top.newValue - top.previousValue, top.measurementCode, system)
      : '',
  weeklyBestSet: ({ bestSet }, system) => bestSet && bestSetText(bestSet, system),
  weeklyBestSetExercise: ({ bestSet }) => bestSet?.exerciseName,
  weeklyBestSetWeight: ({ bestSet }, system) => formatWeightWithUnit(bestSet?.weightKg, system),
  weeklyBestSetReps: ({ bestSet }) => bestSet && wholeText(bestSet.reps),
  weeklyBestSetVolume: ({ bestSet }, system) => formatVolumeWithUnit(bestSet?.volume, system),
};

/** The text of a card's field about a week. Empty when the week has nothing of it. */
export const resolveWeeklyWorkoutData = (
  key: string,
  week: WeeklyWorkoutStats | null | undefined,
  system: MeasurementSystem,
): string => (week && Object.hasOwn(WEEK_TEXTS, key) ? (WEEK_TEXTS[key]?.(week, system) ?? '') : '');
