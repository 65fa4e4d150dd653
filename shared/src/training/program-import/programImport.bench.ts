/*
 * Measures how long it takes to build a review session from three large readings that disagree.
 * The readings are made up in memory, and the job reports the elapsed milliseconds against its
 * limit.
 */
import type { BenchJob } from '../../../../scripts/benchJob.ts';
import type { CanonicalProgram, ImportedEntry } from './CanonicalProgram.ts';
import { createProgramImportReviewSession } from './reviewSession.ts';

const listOf = <Item>(length: number, make: (index: number) => Item): Item[] =>
  Array.from({ length }, (_none, index) => make(index));

/** Twelve weeks of five days, in which this reading sees its own repetitions and here and there another exercise. */
const readProgram = (reading: number): CanonicalProgram => ({
  programTitle: 'Twelve weeks',
  programDescription: null,
  programSlug: null,
  author: null,
  className: null,
  totalWeeks: 12,
  totalDays: 60,
  programWeeks: listOf(12, (week) => ({
    workoutProgramDays: listOf(5, (day) => ({
      workoutTitle: `Day ${day}`,
      workoutData: listOf(7, (index): ImportedEntry => ({
        exerciseName: (week + day + index) % 9 === 0 ? `Press ${reading}` : `Exercise ${index}`,
        exerciseOrder: index + 1,
        exerciseData: listOf(4, (set) => ({
          setNumber: set + 1,
          setMeasurements: [
            { measurementCode: 'WEIGHT', measurementValue: 40 + week * 2.5 },
            { measurementCode: 'REPS', measurementValue: 8 + reading },
            { measurementCode: 'REST', measurementValue: 90 },
          ],
        })),
      })),
    })),
  })),
});

function compareReadings(): number {
  const candidates = listOf(3, (reading) => ({
    candidateId: String(reading),
    canonicalProgram: readProgram(reading),
  }));
  // The clock starts after the readings are built, so only the comparison counts.
  const started = performance.now();
  createProgramImportReviewSession({ candidates });
  return performance.now() - started;
}

export const jobs: BenchJob[] = [
  {
    name: 'three readings of a program of 12 weeks compared, in ms',
    atMost: 200,
    run: () => Promise.resolve(compareReadings()),
  },
];
