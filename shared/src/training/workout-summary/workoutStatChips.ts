import { type Phrase, phrase } from '../../localization/phrase.ts';
import { computeWorkoutDistanceKm } from '../comparisons/comparisons.ts';
import { isStoryVideo } from '../../media/storyMedia.ts';
import { formatMeasurementValue } from '../measurements/formatMeasurement.ts';
import { formatDurationReadable } from '../measurements/measurementDuration.ts';
import type { MeasurementSystem } from '../../units/MeasurementSystem.ts';
import { wholeText } from '../../units/numberText.ts';
import { doneSets } from '../workout/sets/doneSets.ts';
import type { Workout } from '../workout/Workout.ts';
import { computeDisplayVolume, summarizeWorkoutTotals } from '../workout/sets/volume.ts';
import { groupWorkoutAchievements } from './achievements.ts';

export interface StatChip {
  key: 'duration' | 'volume' | 'distance' | 'exercises' | 'sets' | 'videos' | 'prs' | 'xp';
  label: Phrase;
  value: string;
  unit?: string;
  icon:
    | 'time-outline'
    | 'barbell-outline'
    | 'map-outline'
    | 'fitness-outline'
    | 'layers-outline'
    | 'play-circle-outline'
    | 'trophy'
    | 'sparkles';
  color?: 'warning';
}

/** What a finished workout came to, in figures. Of its sets only those that were done count. */
export function workoutStatChips(workout: Workout, system: MeasurementSystem, xp: number): StatChip[] {
  const done = doneSets(workout.workoutData);
  const seconds = workout.workoutLogDuration ?? 0;
  const volume = Math.round(computeDisplayVolume(done, system));
  const distance = computeWorkoutDistanceKm(done);
  const { exerciseCount, totalSets } = summarizeWorkoutTotals(done);
  const videos = (workout.workoutMedia ?? []).filter(isStoryVideo).length;
  const records = countPersonalRecords(workout);
  const chips: (StatChip | false)[] = [
    seconds > 0 && {
      key: 'duration',
      label: phrase('Duration'),
      value: formatDurationReadable(seconds),
      icon: 'time-outline',
    },
    volume > 0 && {
      key: 'volume',
      label: phrase('Volume'),
      value: wholeText(volume),
      unit: system === 'imperial' ? 'lb' : 'kg',
      icon: 'barbell-outline',
    },
    distance > 0 && {
      key: 'distance',
      label: phrase('Distance'),
      value: formatMeasurementValue(distance, 'DISTANCE', system),
      icon: 'map-outline',
    },
    exerciseCount > 0 && {
      key: 'exercises',
      label: exerciseCount === 1 ? phrase('Exercise') : phrase('Exercises'),
      value: wholeText(exerciseCount),
      icon: 'fitness-outline',
    },
    totalSets > 0 && {
      key: 'sets',
      label: totalSets === 1 ? phrase('Set') : phrase('Sets'),
      value: wholeText(totalSets),
      icon: 'layers-outline',
    },
    videos > 0 && {
      key: 'videos',
      label: videos === 1 ? phrase('Video') : phrase('Videos'),
      value: wholeText(videos),
      icon: 'play-circle-outline',
    },
    records > 0 && {
      key: 'prs',
      label: records === 1 ? phrase('PR') : phrase('PRs'),
      value: wholeText(records),
      icon: 'trophy',
      color: 'warning',
    },
    xp > 0 && { key: 'xp', label: phrase('XP'), value: wholeText(xp), icon: 'sparkles' },
  ];
  return chips.filter((chip) => chip !== false);
}

/** A milestone, such as the tenth workout, is no record. */
export const countPersonalRecords = ({ workoutAchievements, workoutData }: Workout) =>
  groupWorkoutAchievements(workoutAchievements, workoutData)
    .flatMap(({ achievements }) => achievements)
    .filter(({ achievementType }) => achievementType !== 'WORKOUT_MILESTONE').length;
