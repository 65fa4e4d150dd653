import { expect, test } from 'vitest';
import { createHealthStore } from './createHealthStore';
import { makeHealthHistory } from './healthHistory';

const now = new Date(2026, 4, 20, 21);
const weeks = { startTime: new Date(2026, 4, 1).toISOString(), endTime: now.toISOString() };

test('the simulated history fills each of fourteen days', async () => {
  const { platform } = createHealthStore(makeHealthHistory(now));
  const days = await platform.aggregateByDay('Steps', weeks);
  expect(days).toHaveLength(14);
  expect(days.every(({ result }) => result.COUNT_TOTAL > 4000 && result.COUNT_TOTAL < 15_000)).toBe(true);
  const [session] = await platform.readRecords('ExerciseSession', weeks);
  const beats = await platform.aggregate('HeartRate', {
    startTime: session?.startTime ?? '',
    endTime: session?.endTime ?? '',
  });
  expect(beats.BPM_AVG).toBeGreaterThan(90);
});

test('a record is answered in every unit, replaced by its client id and deleted by it', async () => {
  const { platform } = createHealthStore();
  const write = (meters: number) =>
    platform.insertRecords([
      {
        recordType: 'Distance',
        distance: { value: meters, unit: 'meters' },
        startTime: '2026-05-02T10:00:00Z',
        endTime: '2026-05-02T11:00:00Z',
        metadata: { clientRecordId: 'run-1:distance' },
      },
    ]);
  await write(900);
  await write(5000);
  const [run, ...others] = await platform.readRecords('Distance', weeks);
  expect(run?.distance).toMatchObject({ inMeters: 5000, inKilometers: 5 });
  expect(others).toEqual([]);
  expect((await platform.aggregate('Distance', weeks)).DISTANCE.inKilometers).toBe(5);

  await platform.deleteRecords('Distance', ['run-1:distance']);
  expect(await platform.readRecords('Distance', weeks)).toEqual([]);
});
