import { type BeatenRecord, listBeatenRecords } from '../exercises/comparePersonalRecords.ts';
import { isBetterValue, type PersonalBestData } from '../exercises/personalBests.ts';
import { doneSets } from '../workout/sets/doneSets.ts';
import { GYM_WEIGHT_CODES } from '../measurements/measurementGroups.ts';
import { setNumberOf } from '../workout/sets/setNumbers.ts';
import { computeTotalVolumeKg } from '../workout/sets/volume.ts';
import type { Workout, WorkoutAchievement } from '../workout/Workout.ts';
import { exerciseCodeOf } from '../workout/workoutDataTypes.ts';

/** What a person had done before a workout. */
export interface EarlierTraining {
  recordsOf: (exerciseCode: string) => PersonalBestData | null;
  workoutCount: number;
  /** Kilograms lifted in the heaviest workout. */
  mostVolume: number;
}

type Achievement = WorkoutAchievement & BeatenRecord;

/** The records that a finished log set, one of each kind for an exercise, and the milestone that it reached. */
export function achievementsOf(log: Workout, earlier: EarlierTraining): WorkoutAchievement[] {
  const best = new Map<string, Achievement>();
  for (const entry of doneSets(log.workoutData)) {
    const exerciseCode = exerciseCodeOf(entry);
    if (!exerciseCode) continue;
    const records = earlier.recordsOf(exerciseCode);
    for (const [index, set] of (entry.exerciseData ?? []).entries()) {
      for (const record of listBeatenRecords(set, records)) {
        const key = [exerciseCode, record.type, record.measurementCode].join();
        const held = best.get(key);
        if (held && !isGreater(record, held)) continue;
        const achievementType = typeOf(record);
        best.set(key, { ...record, achievementType, exerciseCode, setNumber: setNumberOf(set, index) });
      }
    }
  }
  const records = [...best.values()].map(
    ({ type: _type, ...achievement }): WorkoutAchievement => achievement,
  );
  return [...records, ...ofWholeWorkout(log, earlier)];
}

function typeOf({ type, measurementCode }: BeatenRecord): string {
  switch (type) {
    case 'repsAtWeight':
      return 'PERSONAL_BEST_REPS_AT_WEIGHT';
    case 'reps':
      return 'PERSONAL_BEST_REPS';
    case 'e1rm':
      return 'PERSONAL_BEST_E1RM';
    case 'value':
      return GYM_WEIGHT_CODES.has(measurementCode) ? 'PERSONAL_BEST_WEIGHT' : 'PERSONAL_BEST_SET';
  }
}

/** More repetitions count the more, the heavier the load is. */
const isGreater = (record: BeatenRecord, than: BeatenRecord) =>
  (record.weight ?? 0) === (than.weight ?? 0)
    ? isBetterValue(record.measurementCode, record.newValue, than.newValue)
    : (record.weight ?? 0) > (than.weight ?? 0);

function ofWholeWorkout(log: Workout, { workoutCount, mostVolume }: EarlierTraining): WorkoutAchievement[] {
  const achievements: WorkoutAchievement[] = [];
  const volume = computeTotalVolumeKg(doneSets(log.workoutData));
  if (mostVolume > 0 && volume > mostVolume) {
    achievements.push({
      achievementType: 'PERSONAL_BEST_VOLUME',
      measurementCode: 'WEIGHT',
      newValue: volume,
      previousValue: mostVolume,
    });
  }
  if (isMilestone(workoutCount + 1)) {
    achievements.push({ achievementType: 'WORKOUT_MILESTONE', newValue: workoutCount + 1, unit: 'workouts' });
  }
  return achievements;
}

/** The 10th, 25th and 50th workout, and then every hundredth. */
const isMilestone = (count: number) => [10, 25, 50].includes(count) || count % 100 === 0;
