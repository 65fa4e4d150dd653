import type { Once } from '@corvanta/shared/src/api/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { createRestClient } from './restClient';
import { createTries } from './createTries';
import { openForm } from './openForms';

const request = createRestClient({
  baseURL: 'http://server.example/api',
  requestTimeoutMs: 5000,
  appHeaders: {},
  getSession: () => 1,
  getAuthToken: () => Promise.resolve('secret'),
  renewToken: () => Promise.resolve(null),
  onAuthError: () => {},
});
const ask = (url: string, data: object) => (once: Once) => request({ method: 'POST', url, data, once });

/** 0 loses the answer. */
let statuses: number[] = [];
const ids: unknown[] = [];
beforeEach(() => {
  ids.length = 0;
  vi.spyOn(globalThis, 'fetch').mockImplementation((_url, message) => {
    ids.push(new Headers(message?.headers).get('Request-Id'));
    const status = statuses.shift();
    return status ? Promise.resolve(new Response('{}', { status })) : Promise.reject(new TypeError());
  });
  return () => vi.restoreAllMocks();
});

test('what is sent again after a failure is the same thing, until it succeeds', async () => {
  statuses = [0, 400, 200, 200];
  const tries = createTries();
  await expect(tries.run(ask('/lists', { name: 'Legs', isPublic: true }))).rejects.toThrow();
  expect(tries.getUnanswered()).toEqual({ name: 'Legs', isPublic: true });
  await expect(tries.run(ask('/lists', { name: '', note: 'refused' }))).rejects.toThrow();
  expect(tries.getUnanswered()).toEqual({ name: 'Legs', isPublic: true });
  await tries.run(ask('/lists', { name: 'Legs' }));
  expect(tries.getUnanswered()).toBeUndefined();
  await tries.run(ask('/lists', { name: 'Legs' }));
  expect(ids).toEqual([ids[0], ids[0], ids[0], expect.any(String)]);
  expect(ids[3]).not.toBe(ids[0]);
});

test('a task whose second request fails repeats both as they were', async () => {
  statuses = [200, 0, 200, 200];
  const tries = createTries();
  const task = async (once: Once) => {
    await ask('/lists', { name: 'Legs' })(once);
    await ask('/lists/legs/items', { exerciseCode: 'SQUAT' })(once);
  };
  await expect(tries.run(task)).rejects.toThrow();
  await tries.run(task);
  expect(new Set(ids).size).toBe(1);
});

test('a try that ends before it sends anything is still the same thing', async () => {
  statuses = [0, 200];
  const tries = createTries();
  await expect(tries.run(ask('/lists', { name: 'Legs' }))).rejects.toThrow();
  await expect(tries.run(() => Promise.reject(new Error('The picture is not there yet.')))).rejects.toThrow();
  await tries.run(ask('/lists', { name: 'Legs' }));
  expect(new Set(ids).size).toBe(1);
});

test('what is sent from a sheet that was closed in between is another thing, unless it is the same', async () => {
  statuses = [0, 0, 0, 0, 200];
  const tries = createTries();
  const press = (name: string) => tries.run(ask('/lists', { name })).catch(() => undefined);
  const open = async (...names: string[]) => {
    const close = openForm();
    for (const name of names) await press(name);
    close();
  };
  await open('Leg', 'Legs');
  await open('Legs');
  await open('Arm', 'Arms');
  expect(ids).toEqual([ids[0], ids[0], ids[0], ids[3], ids[3]]);
  expect(ids[3]).not.toBe(ids[0]);
});

test('another form begins anew, and a draft keeps its id', async () => {
  statuses = [0, 0, 0, 200, 200];
  const tries = createTries();
  await expect(tries.run(ask('/lists', {}), 'Legs')).rejects.toThrow();
  await expect(tries.run(ask('/lists', {}), 'Arms')).rejects.toThrow();
  await expect(tries.run(ask('/lists', {}), 'draft', 'draft')).rejects.toThrow();
  await createTries().run(ask('/lists', {}), 'draft', 'draft'); // after a new start of the app
  expect(new Set(ids).size).toBe(3);
  expect(ids.slice(2)).toEqual(['draft', 'draft']);
});
