import type { WorkoutProgram } from '@corvanta/shared/src/training/programs/WorkoutProgram';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import type { Page } from 'playwright-core';
import { expect, vi } from 'vitest';
import type { RunningServer } from '../server/src/start.ts';
import { test } from './harness.ts';

const press = (app: Page, name: string | RegExp) => app.getByRole('button', { name }).last().click();

/** The records that other devices get with their next sync, the last changed first. */
const synced = <Record>({ context }: RunningServer, table: 'workouts' | 'workout_programs') =>
  context.database
    .prepare('SELECT payload FROM sync_rows WHERE table_name = ? AND NOT is_deleted ORDER BY version DESC')
    .all(table)
    .map(({ payload }) => JSON.parse(String(payload)) as Record);

test('a workout is written, and changed without a signal', async ({ signedIn: app, server, phone }) => {
  await app.goto(`${server.url}/new-workout`);
  await press(app, 'Add exercises');
  await app.getByRole('checkbox', { name: 'Barbell Squat' }).first().click();
  await press(app, 'Add 1');
  await press(app, 'Reps, Set 1');
  await app.keyboard.type('8');
  await press(app, 'Add set');
  await app.getByLabel('Name your workout').fill('Just squats');
  await press(app, 'Go back');
  await press(app, 'Cancel');
  await press(app, 'Save');

  const written = () => synced<Workout>(server, 'workouts').find((one) => one.workoutTitle === 'Just squats');
  await vi.waitUntil(written, 20_000);
  const targets = written()?.workoutData?.[0]?.exerciseData?.map((set) =>
    set.setMeasurements?.find((one) => one.measurementCode === 'REPS'),
  );
  expect(targets).toMatchObject(
    [8, 8].map((target) => ({ measurementValue: null, measurementPlaceholder: target })),
  );

  await app.goto(`${server.url}/w/${written()?.workoutId}`);
  await press(app, 'Workout options');
  await press(app, 'Edit workout');
  await app.getByLabel('Name your workout').waitFor();
  await phone.setOffline(true);
  await app.getByLabel('Name your workout').fill('Squats and nothing else');
  await press(app, 'Save');
  await app.getByText('Squats and nothing else').first().waitFor();
  await phone.setOffline(false);
  await vi.waitUntil(
    () => synced<Workout>(server, 'workouts')[0]?.workoutTitle === 'Squats and nothing else',
    20_000,
  );
});

test('a program is built from one week, changed week by week, and survives a reload before it is saved', async ({
  signedIn: app,
  server,
}) => {
  await app.goto(`${server.url}/new-program`);
  await app.getByRole('link', { name: 'Day 1. Plan a workout' }).click();
  await press(app, /^Full Body/);
  await press(app, 'Build weeks');
  await press(app, 'Build 2 weeks');
  await press(app, 'All weeks');
  await press(app, /^Edit Barbell Squat in Week 1/);
  await app.getByLabel('Set 1 reps').fill('1000');
  await press(app, 'Apply');
  await app.getByText('Set 1: Enter a whole number of reps.').waitFor();
  await app.getByLabel('Set 1 reps').fill('6');
  await press(app, 'Apply');
  await app.getByText('Week 1 changed: Barbell Squat. Save the program to keep it.').waitFor();
  await press(app, 'Copy to later weeks');
  await press(app, 'Week 2');
  await press(app, 'Copy to 1 week');
  await app.getByText('Week 1 targets copied to 1 week. Save the program to keep them.').waitFor();
  await press(app, 'Go back');
  await app.getByLabel('Name your program').fill('Two weeks');
  await vi.waitUntil(async () => {
    await app.waitForTimeout(1000); // what is typed is kept after a short pause
    await app.reload();
    return (await app.getByLabel('Name your program').inputValue()) === 'Two weeks';
  }, 30_000);
  await press(app, 'Save program');
  await app.getByRole('button', { name: /Your program is in the Library/ }).waitFor();
  await press(app, 'Open');

  const [program] = synced<WorkoutProgram>(server, 'workout_programs');
  const squats = program?.programWeeks?.map(
    (week) => week.workoutProgramDays?.[0]?.workoutData?.[0]?.exerciseData?.[0]?.setMeasurements,
  );
  const six: unknown = expect.objectContaining({ measurementCode: 'REPS', measurementPlaceholder: 6 });
  expect(squats).toEqual([expect.arrayContaining([six]), expect.arrayContaining([six])]);

  await press(app, 'Start program');
  await press(app, 'Start Full Body');
  await app.getByRole('button', { name: 'Exercise options' }).first().waitFor();
});
