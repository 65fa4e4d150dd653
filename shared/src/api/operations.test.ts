import { expect, test, vi } from 'vitest';
import { type ApiRequest, type RequestFn, setClient } from './client.ts';
import { abandonProgram } from './client/abandonProgram.generated.ts';
import { assignUserCreatorProfile } from './client/assignUserCreatorProfile.generated.ts';
import { getCoachingFormTemplate } from './client/getCoachingFormTemplate.generated.ts';
import { getOnboardingProgramRecommendations } from './client/getOnboardingProgramRecommendations.generated.ts';
import { getWorkoutBackgrounds } from './client/getWorkoutBackgrounds.generated.ts';
import { newWorkoutFromTemplate } from './client/newWorkoutFromTemplate.generated.ts';
import { updatePantryItems } from './client/updatePantryItems.generated.ts';
import { pushupBattleResultVersionEnum } from './valueSets/pushupBattleResultVersionEnum.generated.ts';

const answering = () => vi.fn<RequestFn>(() => Promise.resolve({ data: { data: 'answer' } }));

/** The one request that a call makes. */
async function requestOf(call: () => Promise<unknown>) {
  const client = answering();
  setClient(client);
  expect(await call()).toEqual({ data: 'answer' });
  expect(client).toHaveBeenCalledOnce();
  return client.mock.calls[0]?.[0];
}

const account = (id: string) => ({ 'X-Coaching-Account-Id': id });

test.each<[string, () => Promise<unknown>, ApiRequest]>([
  [
    'neither query nor body where the operation has none',
    () => abandonProgram('p1'),
    { method: 'POST', url: '/workout-programs/p1/abandon' },
  ],
  [
    'a query with a POST',
    () => newWorkoutFromTemplate('w1', { allowOverwrite: true }, { once: {} }),
    { method: 'POST', url: '/workout-logs/from-workout/w1', params: { allowOverwrite: true }, once: {} },
  ],
  [
    'an empty body when the caller gives none',
    () => getOnboardingProgramRecommendations(),
    { method: 'POST', url: '/discover/program-recommendations', data: undefined },
  ],
  [
    'a list as the whole body',
    () => updatePantryItems('me', [{ name: 'Rice' }]),
    { method: 'PATCH', url: '/creator-profiles/me/nutrition/pantry/items', data: [{ name: 'Rice' }] },
  ],
  [
    'ids in their own order where that is not the path’s',
    () => assignUserCreatorProfile('profile', 'user'),
    { method: 'PUT', url: '/user/user/profile' },
  ],
  [
    'a final slash',
    () => getWorkoutBackgrounds(),
    { method: 'GET', url: '/static/workout-card-backgrounds/' },
  ],
  [
    'an id that cannot leave its place in the path',
    () => abandonProgram('a/b?c#d%'),
    { method: 'POST', url: '/workout-programs/a%2Fb%3Fc%23d%25/abandon' },
  ],
  [
    'the request options of the config',
    () => abandonProgram('p1', { timeoutMs: 120_000, useAuth: false, headers: { a: 'b' } }),
    {
      method: 'POST',
      url: '/workout-programs/p1/abandon',
      timeoutMs: 120_000,
      useAuth: false,
      headers: { a: 'b' },
    },
  ],
  [
    'declared headers, unless the config names them too',
    () =>
      getCoachingFormTemplate('f1', { ...account('1'), a: '1' }, { headers: { ...account('2'), b: '2' } }),
    { method: 'GET', url: '/coaching/forms/f1', headers: { ...account('2'), a: '1', b: '2' } },
  ],
])('sends %s', async (_, call, request) => {
  expect(await requestOf(call)).toStrictEqual(request);
});

test('a client in the config serves that call alone and is not passed on', async () => {
  const [usual, own] = [answering(), answering()];
  setClient(usual);
  await abandonProgram('p1', { client: own });
  expect(own).toHaveBeenCalledExactlyOnceWith({ method: 'POST', url: '/workout-programs/p1/abandon' });
  expect(usual).not.toHaveBeenCalled();
});

test.each(['', '.', '..'])('an id of "%s" would change the path, so nothing is sent', async (id) => {
  const client = answering();
  await expect(abandonProgram(id, { client })).rejects.toThrow(TypeError);
  expect(client).not.toHaveBeenCalled();
});

test('a failure reaches the caller as it is', async () => {
  const failure = { status: 409, message: 'A workout is active.' };
  const client = () => Promise.reject(failure as unknown as Error);
  await expect(newWorkoutFromTemplate('w1', {}, { client, once: {} })).rejects.toBe(failure);
});

test('a value set holds numbers where the server does', () => {
  expect(pushupBattleResultVersionEnum).toEqual({ 1: 1, 2: 2 });
});
