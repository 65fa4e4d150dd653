import { findMeasurement } from '@corvanta/shared/src/measurements/measurementValue';
import type { ExerciseSet, WorkoutDataEntry } from '@corvanta/shared/src/measurements/WorkoutDataEntry';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { withTarget } from '@corvanta/shared/src/workout/sets/editSets';

/** So long somebody works at a station, whatever stands there. */
export const WORK_SECONDS = 40;
const [LEAST_ROUNDS, MOST_ROUNDS] = [2, 6];

/** How long it goes on, or how often somebody wants to go round. */
interface Length {
  minutes: number;
  rounds?: number | undefined;
}
interface Pace {
  /** Between two stations. */
  restSeconds: number;
  roundRestSeconds: number;
}
/** With hardly anything to lift. */
export const BRISK: Pace = { restSeconds: 15, roundRestSeconds: 60 };
const STEADY: Pace = { restSeconds: 20, roundRestSeconds: 90 };

/** One station after another, and all of them again until the time is over. */
export function goRound(
  stations: readonly WorkoutDataEntry[],
  { minutes, rounds: told }: Length,
  { restSeconds, roundRestSeconds }: Pace,
): WorkoutDataEntry[] {
  const roundSeconds = stations.length * (WORK_SECONDS + restSeconds) - restSeconds + roundRestSeconds;
  const rounds = told ?? clamp(Math.round((minutes * 60) / roundSeconds), LEAST_ROUNDS, MOST_ROUNDS);
  return stations.map((entry, exerciseOrder) => {
    const last = entry.exerciseData?.at(-1);
    const isLast = exerciseOrder === stations.length - 1;
    const set = withTarget(last ? forStation(last) : {}, 'REST', isLast ? roundRestSeconds : restSeconds);
    return {
      ...entry,
      exerciseData: Array.from({ length: last ? rounds : 0 }, (_, round) => ({
        ...set,
        setNumber: round + 1,
      })),
      exerciseOrder,
      exerciseGroupType: 'CIRCUIT' as const,
      exerciseGroupId: 1,
    };
  });
}

/** The stations as one round, and before and after it what else there is. */
export function joinRound(
  entries: readonly WorkoutDataEntry[],
  isStation: (entry: WorkoutDataEntry) => boolean,
  { minutes, rounds }: Length,
): readonly WorkoutDataEntry[] {
  const stations = entries.filter(isStation);
  if (stations.length < 2) return entries;
  const start = entries.findIndex(isStation);
  const [before, after] = [entries.slice(0, start), entries.slice(start).filter((one) => !isStation(one))];
  const besideSeconds = [...before, ...after]
    .flatMap(({ exerciseData = [] }) => exerciseData)
    .reduce((sum, set) => sum + secondsOf(set), 0);
  return [
    ...before,
    ...goRound(stations, { minutes: minutes - besideSeconds / 60, rounds }, STEADY),
    ...after,
  ];
}

const secondsOf = (set: ExerciseSet) => Number(findMeasurement(set, 'DURATION')?.measurementPlaceholder) || 0;

/** Ten minutes with a rope become short bouts. */
function forStation(set: ExerciseSet): ExerciseSet {
  return secondsOf(set) > WORK_SECONDS ? withTarget(set, 'DURATION', WORK_SECONDS) : set;
}
