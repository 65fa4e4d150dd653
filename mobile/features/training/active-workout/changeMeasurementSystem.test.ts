import { NetworkError, setClient } from '@corvanta/shared/src/api/client';
import { beforeEach, expect, test } from 'vitest';
import { getCurrentMeasurementSystem } from '#/lib/session/measurementSystem';
import { changeSession } from '#/lib/session/sessionState';
import { announceServerUser } from '#/lib/session/userChange';
import { changeMeasurementSystem, startMeasurementSystemSync } from './changeMeasurementSystem';

const mia = { userId: 'mia', measurementSystem: 'metric' } as const;
let sent: unknown[] = [];

const answerWith = (failure?: unknown) =>
  setClient(async ({ data }) => {
    sent.push(data);
    if (failure) throw failure;
    return { data: { data: {} } };
  });

startMeasurementSystemSync();
beforeEach(() => {
  sent = [];
  changeSession({ authData: { accessToken: '', userInfo: mia } });
});

test('a system chosen offline holds against the old record, and is sent when the server answers again', async () => {
  answerWith(new NetworkError('offline'));
  expect(await changeMeasurementSystem('imperial')).toBe(true);
  expect(getCurrentMeasurementSystem()).toBe('imperial');

  answerWith();
  sent = [];
  changeSession({ authData: { accessToken: '', userInfo: mia } });
  announceServerUser(mia);
  expect(getCurrentMeasurementSystem()).toBe('imperial');
  await expect.poll(() => sent).toEqual([{ measurementSystem: 'imperial' }]);
  announceServerUser({ ...mia, measurementSystem: 'imperial' });
  expect(sent).toHaveLength(1);
});

test('a refusal puts the old system back', async () => {
  const before = getCurrentMeasurementSystem();
  answerWith({ status: 500 });
  expect(await changeMeasurementSystem(before === 'metric' ? 'imperial' : 'metric')).toBe(false);
  expect(getCurrentMeasurementSystem()).toBe(before);
});
