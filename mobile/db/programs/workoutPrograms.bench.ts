import type { BenchJob } from '../../../scripts/benchJob.ts';
import { maybeCompressPayloadString } from '../payloadCompression';
import { parseJsonSafely } from '../rowFunctions';

const list = <Item>(length: number, make: (index: number) => Item) =>
  Array.from({ length }, (_, at) => make(at));

/** 12 weeks of 4 days with 15 exercises each, as it is stored: 1.6 MB of JSON. */
const program = {
  programWeeks: list(12, (week) => ({
    weekNumber: week + 1,
    workoutProgramDays: list(4, (day) => ({
      dayNumber: day + 1,
      workoutId: `${week}-${day}`,
      workoutData: list(15, (exercise) => ({
        exerciseCode: `BARBELL.SQUAT.${exercise}`,
        exerciseOrder: exercise + 1,
        exerciseData: list(5, (set) => ({
          setNumber: set + 1,
          setCompleted: false,
          setMeasurements: [
            {
              measurementCode: 'WEIGHT',
              preferredUnit: 'KG',
              measurementPlaceholder: 40 + week * 2.5 + exercise,
            },
            {
              measurementCode: 'REPS',
              preferredUnit: null,
              measurementPlaceholder: '8-10',
              measurementValue: null,
            },
            {
              measurementCode: 'RPE',
              preferredUnit: null,
              measurementPlaceholder: 8,
              measurementValue: null,
            },
            { measurementCode: 'REST', preferredUnit: null, measurementValue: 90 },
          ],
        })),
      })),
    })),
  })),
};

export const jobs: BenchJob[] = [
  {
    name: 'unpacking a program of 12 weeks × 4 days × 15 exercises, in ms',
    atMost: 150,
    run: async () => {
      const stored = maybeCompressPayloadString(JSON.stringify(program));
      const started = performance.now();
      parseJsonSafely(stored);
      return performance.now() - started;
    },
  },
];
