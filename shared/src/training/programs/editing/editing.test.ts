import { expect, test } from 'vitest';
import { setOf } from '../../workout/testing/setOf.ts';
import type { ExerciseSet, WorkoutDataEntry } from '../../measurements/WorkoutDataEntry.ts';
import type { Workout } from '../../workout/Workout.ts';
import type { ProgramWeek } from '../WorkoutProgram.ts';
import { buildProgramWeeks } from './buildProgramWeeks.ts';
import { changeDay, createWeek, toClearedDay, toRestDay, toWorkoutDay, withWorkout } from './changeWeeks.ts';
import { adoptSavedWeeks, weeksFromServer } from './weeksFromServer.ts';

let lastId = 0;
const createId = () => `new-${(lastId += 1)}`;

const entry = (prescription: object, weight: number): WorkoutDataEntry => ({
  exerciseCode: 'SQUAT',
  exerciseData: [
    setOf({}, { WEIGHT: 40 }, { setNumber: 1, setType: 'warmup' }),
    ...[2, 3, 4].map((setNumber) => setOf({}, { WEIGHT: weight, REPS: 5 }, { setNumber })),
  ],
  additionalData: { prescription },
});
const weightsOf = (week: ProgramWeek | undefined, index: number) =>
  week?.workoutProgramDays?.[0]?.workoutData?.[index]?.exerciseData?.map(
    (set: ExerciseSet) => set.setMeasurements?.[0]?.measurementPlaceholder,
  );

test('weeks are built from the first: linear loads rise, every fourth week is lighter, the rest is copied', () => {
  const day: Workout = {
    workoutId: 'd',
    dayNumber: 1,
    workoutData: [
      entry({ rule: 'linear' }, 100),
      entry({}, 60),
      entry({ rule: 'percentTrainingMax', trainingMaxPercents: [0.7, 0.99] }, 0),
    ],
  };
  const weeks = buildProgramWeeks({
    weeks: [{ workoutProgramWeekId: 'w', weekNumber: 1, workoutProgramDays: [day] }, createWeek(2, createId)],
    length: 5,
    deloadEvery: 4,
    stepsOf: () => ({ incrementKg: 2.5 }),
    createId,
  });
  expect(weeks.map(({ weekNumber }) => weekNumber)).toEqual([1, 2, 3, 4, 5]);
  expect(weeks.map((week) => weightsOf(week, 0))).toEqual([
    [40, 100, 100, 100],
    [40, 102.5, 102.5, 102.5],
    [40, 105, 105, 105],
    [40, 82.5, 82.5],
    [40, 107.5, 107.5, 107.5],
  ]);
  expect(weeks.map((week) => weightsOf(week, 1)?.length)).toEqual([4, 4, 4, 3, 4]);
  expect(weeks[2]?.workoutProgramDays?.[0]).toMatchObject({ weekNumber: 3, dayNumber: 1 });
  expect(weeks[2]?.workoutProgramDays?.[0]?.workoutId).toBe(undefined);
  expect(weeks[2]?.workoutProgramDays?.[0]?.workoutData?.[2]?.additionalData).toEqual({
    prescription: { rule: 'percentTrainingMax', trainingMaxPercents: [0.75, 1] },
  });
});

test('a drop set changes with its lift, and what is written of it goes along', () => {
  const sets = [
    setOf({}, { WEIGHT: 85 }, { setNumber: 1, setType: 'warmup' }),
    ...[2, 3, 4].map((setNumber) => setOf({}, { WEIGHT: 100 }, { setNumber })),
    setOf({}, { WEIGHT: 80 }, { setNumber: 5, setType: 'dropset' }),
  ];
  const additionalData = { prescription: { rule: 'linear' }, progressionLocks: ['1:WEIGHT', '5:WEIGHT'] };
  const day = { dayNumber: 1, workoutData: [{ exerciseCode: 'SQUAT', exerciseData: sets, additionalData }] };
  const weeks = buildProgramWeeks({
    weeks: [{ weekNumber: 1, workoutProgramDays: [day] }],
    length: 4,
    deloadEvery: 4,
    stepsOf: () => ({ incrementKg: 2.5 }),
    createId,
  });
  expect(weeks.map((week) => weightsOf(week, 0))).toEqual([
    [85, 100, 100, 100, 80],
    [85, 102.5, 102.5, 102.5, 82.5],
    [85, 105, 105, 105, 85],
    [67.5, 82.5, 82.5, 67.5],
  ]);
  const lighter = weeks[3]?.workoutProgramDays?.[0]?.workoutData?.[0]?.additionalData;
  expect(lighter?.progressionLocks).toEqual(['1:WEIGHT', '4:WEIGHT']);
});

test('a day changes its kind without losing its exercises, until it is cleared', () => {
  const [week] = [createWeek(1, createId)];
  const squat = { exerciseCode: 'SQUAT' };
  const change = (to: (day: Workout) => Workout) => {
    const [changed] = changeDay([week], week.workoutProgramWeekId ?? '', 3, to);
    expect(
      changed?.workoutProgramDays?.filter((day, index) => day !== week.workoutProgramDays?.[index]),
    ).toHaveLength(1);
    return changed?.workoutProgramDays?.[2] ?? {};
  };
  const planned = change((day) => withWorkout(day, { workoutTitle: 'Legs', workoutData: [squat] }));
  expect(planned).toMatchObject({ programDayType: 'Workout', workoutTitle: 'Legs' });
  expect(toRestDay(planned)).toMatchObject({ programDayType: 'Rest', workoutData: [squat] });
  expect(toWorkoutDay(planned)).toMatchObject({
    programDayType: 'Empty',
    workoutTitle: '',
    workoutData: [squat],
  });
  expect(toClearedDay(planned).workoutData).toEqual([]);
  expect(withWorkout({ ...planned, programDayType: 'Cardio' }, {}).programDayType).toBe('Cardio');
});

test('what was typed while a save ran stays, and takes over the server’s ids', () => {
  const sent = [createWeek(1, createId), createWeek(2, createId)];
  const saved = weeksFromServer(
    {
      programWeeks: sent.toReversed().map((week, index) => ({
        ...week,
        workoutProgramWeekId: `w${2 - index}`,
        workoutProgramDays: (week.workoutProgramDays ?? []).map(({ workoutData: _left, ...day }) => ({
          ...day,
          workoutId: `w${2 - index}-${day.dayNumber}`,
        })),
      })),
    },
    sent,
  );
  expect(saved[0]).toMatchObject({ weekNumber: 1, workoutProgramWeekId: 'w1' });
  expect(saved[0]?.workoutProgramDays?.[0]?.workoutData).toEqual([]);
  expect(adoptSavedWeeks(sent, sent, saved)).toBe(saved);

  const typed = changeDay(sent, sent[1]?.workoutProgramWeekId ?? '', 4, toRestDay);
  const added = createWeek(3, createId);
  const [first, second, third] = adoptSavedWeeks([...typed, added], sent, saved);
  expect([first, third]).toEqual([saved[0], added]);
  expect(second?.workoutProgramWeekId).toBe('w2');
  expect(second?.workoutProgramDays?.[3]).toMatchObject({ programDayType: 'Rest', workoutId: 'w2-4' });
  expect(second?.workoutProgramDays?.[0]).toBe(saved[1]?.workoutProgramDays?.[0]);
});
