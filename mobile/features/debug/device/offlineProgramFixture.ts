/*
 * Builds a one-week program, its three workouts and a fresh progress record in memory, without
 * storing anything. The table of days is the source: each row of a plan goes through toEntry to
 * become an exercise with empty sets, each day becomes a workout, and rest days fill the week up
 * to seven. The finished program is then handed to beginProgram for the matching progress. The
 * caller supplies the profile id and the clock, so equal arguments give the same program and
 * workouts.
 */
import { beginProgram } from '@corvanta/shared/src/training/programs/advanceProgramProgress';
import type { ProgramProgress } from '@corvanta/shared/src/training/programs/ProgramProgress';
import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';

/**
 * Order matters, because toEntry takes the row apart by position. The target is a number or a
 * range in text, and its meaning follows from the type: repetitions for the first two, the hold's
 * duration for HOLD. The last number becomes the REST measurement.
 */
type Planned = readonly [
  code: string,
  name: string,
  type: 'WEIGHT_AND_REPS' | 'REPS_ONLY' | 'HOLD',
  sets: number,
  target: string | number,
  rest: number,
  notes: string,
];

/** Three sessions for somebody's first week in a gym: the whole body each time, with loads that leave two or three to go. */
const DAYS: readonly { id: string; title: string; description: string; plan: readonly Planned[] }[] = [
  {
    id: '0c7a5f0e-61b4-4c53-9a55-1f0f6f3d1a01',
    title: 'Squat, press, row',
    description: 'Learn the three big patterns. Stop each set while two more would still go well.',
    plan: [
      [
        'GOBLET.SQUAT',
        'Goblet Squat',
        'WEIGHT_AND_REPS',
        3,
        '8-10',
        120,
        'Elbows inside the knees at the bottom.',
      ],
      [
        'DUMBBELL.BENCH.PRESS',
        'Dumbbell Bench Press',
        'WEIGHT_AND_REPS',
        3,
        '8-10',
        120,
        'Shoulder blades back and down.',
      ],
      [
        'SEATED.CABLE.ROW',
        'Seated Cable Row',
        'WEIGHT_AND_REPS',
        3,
        '10-12',
        90,
        'Pull to the navel, and let the shoulders go forward again.',
      ],
      ['DEAD.BUG', 'Dead Bug', 'REPS_ONLY', 2, 8, 60, 'The lower back stays on the floor.'],
    ],
  },
  {
    id: '0c7a5f0e-61b4-4c53-9a55-1f0f6f3d1a02',
    title: 'Hinge, pull, push',
    description: 'The hips do the work today. Keep the weights close to your legs.',
    plan: [
      [
        'DUMBBELL.ROMANIAN.DEADLIFT',
        'Dumbbell Romanian Deadlift',
        'WEIGHT_AND_REPS',
        3,
        '8-10',
        120,
        'Push the hips back until the hamstrings are tight.',
      ],
      [
        'LAT.PULLDOWN',
        'Lat Pulldown',
        'WEIGHT_AND_REPS',
        3,
        '8-12',
        90,
        'To the collarbone, without leaning far back.',
      ],
      [
        'INCLINE.PUSH-UP',
        'Incline Push-Up',
        'REPS_ONLY',
        3,
        '8-12',
        90,
        'The lower the bench, the harder it gets.',
      ],
      ['PLANK', 'Plank', 'HOLD', 2, 30, 60, 'Squeeze the glutes, and breathe on.'],
    ],
  },
  {
    id: '0c7a5f0e-61b4-4c53-9a55-1f0f6f3d1a03',
    title: 'Legs, shoulders, carry on',
    description: 'The last one of the week. Take what felt easy on the first day a little heavier.',
    plan: [
      [
        'LEG.PRESS',
        'Leg Press',
        'WEIGHT_AND_REPS',
        3,
        '10-12',
        120,
        'Go as deep as your back stays on the pad.',
      ],
      [
        'SEATED.DUMBBELL.SHOULDER.PRESS',
        'Seated Dumbbell Shoulder Press',
        'WEIGHT_AND_REPS',
        3,
        '8-10',
        90,
        'Ribs down, no arch.',
      ],
      [
        'DUMBBELL.ROW',
        'Dumbbell Row',
        'WEIGHT_AND_REPS',
        3,
        '10-12',
        90,
        'One side after the other, elbow towards the hip.',
      ],
      ['GLUTE.BRIDGE', 'Glute Bridge', 'REPS_ONLY', 2, 15, 60, 'Hold the top for a second.'],
    ],
  },
];

/**
 * Fixed ids, like those of the days, so that calling the fixture again describes the same program
 * and not a second one.
 */
const PROGRAM_ID = '0c7a5f0e-61b4-4c53-9a55-1f0f6f3d1a00';
const WEEK_ID = '0c7a5f0e-61b4-4c53-9a55-1f0f6f3d1a10';
const UPDATED_AT = '2026-01-05T08:00:00.000Z';

export const OFFLINE_PROGRAM_FIXTURE = { title: 'First week in the gym' };

/** A made-up program that was never sent anywhere, to try out what works without a network. */
export function createOfflineProgramFixture({
  creatorProfileId,
  now,
}: {
  creatorProfileId: string;
  now: number;
}): {
  program: WorkoutProgram & { workoutProgramId: string; updatedAt: string };
  workouts: Workout[];
  progress: ProgramProgress;
} {
  // Indexes 0, 1 and 2 land on days 1, 3 and 5. Each workout carries the program's id and week
  // number, which must agree with the program built below.
  const workouts = DAYS.map(({ id, title, description, plan }, index): Workout => ({
    workoutId: id,
    workoutType: 'ProgramDay',
    programDayType: 'Workout',
    workoutTitle: title,
    workoutDescription: description,
    workoutProgramId: PROGRAM_ID,
    weekNumber: 1,
    dayNumber: 2 * index + 1, // a day of rest after each
    workoutData: plan.map(toEntry),
    creatorProfileId,
    createdAt: UPDATED_AT,
    updatedAt: UPDATED_AT,
  }));
  // These are the days the formula above leaves free, with day 7 added to complete the week. A
  // fourth session would land on day 7 and clash with this list, so both have to change together.
  const rest = [2, 4, 6, 7].map((dayNumber): Workout => ({
    workoutType: 'ProgramDay',
    programDayType: 'Rest',
    weekNumber: 1,
    dayNumber,
  }));
  // The days are listed as 1, 3, 5, 2, 4, 6, 7, workouts first, so their place in the array is not
  // their place in the week; dayNumber is. The workouts here are the same objects that are
  // returned separately, so changing one changes both.
  const program = {
    workoutProgramId: PROGRAM_ID,
    programTitle: OFFLINE_PROGRAM_FIXTURE.title,
    programDescription: 'Three full-body sessions with a day of rest after each.',
    programExperienceLevel: 'Beginner',
    totalWeeks: 1,
    totalDays: 7,
    updatedAt: UPDATED_AT,
    programWeeks: [
      { workoutProgramWeekId: WEEK_ID, weekNumber: 1, workoutProgramDays: [...workouts, ...rest] },
    ],
  };
  // Only the progress uses the caller's clock; the program and workouts keep the fixed timestamp.
  // A value of now that is no valid time makes toISOString throw.
  const startedAt = new Date(now).toISOString();
  return { program, workouts, progress: beginProgram(program, { creatorProfileId, startedAt }) };
}

/**
 * Which measurements a set of each type asks for, in the order they are listed. REST is absent
 * because toEntry appends it to each type.
 */
const MEASURED = { WEIGHT_AND_REPS: ['WEIGHT', 'REPS'], REPS_ONLY: ['REPS'], HOLD: ['HOLD_DURATION'] };

/**
 * Passed straight to map, which supplies the row's index as the second argument, so exerciseOrder
 * starts at 0 while set numbers start at 1.
 */
function toEntry(
  [code, name, type, sets, target, rest, notes]: Planned,
  exerciseOrder: number,
): WorkoutDataEntry {
  const measured = MEASURED[type];
  // A weight gets no suggestion, since the target speaks of repetitions or duration. The goblet
  // squat gives WEIGHT with null, REPS with “8-10” and REST with 120; the plank gives
  // HOLD_DURATION with 30 and REST with 60.
  const planned = [
    ...measured.map((measurementCode) => ({
      measurementCode,
      measurementPlaceholder: measurementCode === 'WEIGHT' ? null : target,
    })),
    { measurementCode: 'REST', measurementPlaceholder: rest },
  ];
  // The template keeps the codes alone, while each set gets its own copies of the measurements
  // with a null value. Without those copies, filling in one set would fill in the others.
  return {
    exerciseCode: code,
    exerciseName: name,
    exerciseTypeCode: type,
    exerciseOrder,
    exerciseNotes: notes,
    measurementTemplate: planned.map(({ measurementCode }) => ({ measurementCode })),
    exerciseData: Array.from({ length: sets }, (_set, index) => ({
      setNumber: index + 1,
      setCompleted: false,
      setMeasurements: planned.map((measurement) => ({ ...measurement, measurementValue: null })),
    })),
  };
}
