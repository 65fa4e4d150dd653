import { expect, test, vi } from 'vitest';
import { buildEnabledWorkspacesPatchList, decideEnabledWorkspacesSeed } from './enabledWorkspacesSeed';

const serverList = ['nutrition', 'gyms', 'garden', 'garden', '', 7];
const hidden = { goals: false, activity: false, coaches: false, poop: false, corvantawords: false };

test.each([
  ['adopts the list', {}, { action: 'apply', visibility: { ...hidden, nutrition: true, gyms: true } }],
  ['sends a waiting change first', { hasPendingLocalPush: true }, { action: 'pushLocal' }],
  ['ignores a list from before its push', { msSinceLastSuccessfulPush: 14_999 }, { action: 'none' }],
  ['adopts a later one', { msSinceLastSuccessfulPush: 15_000 }, { action: 'apply' }],
  [
    'adopts a list though its clock was set back',
    { msSinceLastSuccessfulPush: -60_000 },
    { action: 'apply' },
  ],
  ['sends the first choice', { serverList: null, localVisibility: { goals: true } }, { action: 'pushLocal' }],
  ['has nothing to send', { serverList: null, localVisibility: { goals: false } }, { action: 'none' }],
])('a device %s', (_, given, expected) => {
  const decision = decideEnabledWorkspacesSeed({
    serverList,
    hasPendingLocalPush: false,
    localVisibility: {},
    ...given,
  });
  expect(decision).toMatchObject(expected);
  expect(decision.unknownServerKeys).toEqual('serverList' in given ? [] : ['garden']);
});

test('a pushed list replaces the whole one, so it carries back what this client does not know', () => {
  const visibility = { gyms: true, nutrition: true, goals: false };
  expect(buildEnabledWorkspacesPatchList(visibility, ['garden', 'gyms'])).toEqual([
    'nutrition',
    'gyms',
    'garden',
  ]);
});

test('every new message with the unlock card celebrates once', async () => {
  const { maybeCelebratePoopUnlock, subscribePoopActivation } = await import('./poopUnlock');
  const celebrate = vi.fn<() => void>();
  subscribePoopActivation(celebrate);
  const messages = [
    { id: 'a', cards: [{ type: 'poopUnlock' }] },
    { id: 'b', cards: [{ type: 'workout' }, { type: 'poopUnlock' }] },
    { id: 'c', cards: [{ type: 'workout' }] },
    { id: 'd', cards: null },
  ];
  maybeCelebratePoopUnlock(messages);
  maybeCelebratePoopUnlock(messages);
  expect(celebrate).toHaveBeenCalledTimes(2);
});

test(
  'a choice belongs to one person, waits for the server, and keeps the keys of other clients',
  { timeout: 60_000 },
  async () => {
    const { start } = await import('../../../server/src/start');
    const { signUpAs, startApp } = await import('#/lib/session/testing/startApp');
    const server = await start();
    const app = await startApp(server);
    const choice = await import('./workspaceVisibility');
    const { startEnabledWorkspacesSync } = await import('./syncEnabledWorkspaces');
    await choice.ensureWorkspaceVisibilityHydrated();
    startEnabledWorkspacesSync();

    await signUpAs(app, server, 'runa');
    expect(choice.getSuperNavWorkspaceKeys()).toEqual(['workout', 'nutrition', 'goals', 'activity']);
    await app.client({ method: 'PATCH', url: '/user', data: { enabledWorkspaces: ['goals', 'garden'] } });
    await app.refreshCurrentUser();
    const list = choice.getSuperNavWorkspaceKeys();
    expect(list).toEqual(['workout', 'goals']);

    server.moods.status = 503;
    choice.setWorkspaceLocallyVisible('gyms', true);
    await app.signOut();
    delete server.moods.status;
    await signUpAs(app, server, 'ivo');
    expect(choice.getSuperNavWorkspaceKeys()).toEqual(['workout', 'nutrition', 'goals', 'activity']);

    await app.signOut();
    await app.login('runa', 'a long password');
    await vi.waitFor(
      async () => {
        const answer = await app.client({ method: 'GET', url: '/user' });
        expect(answer.data).toMatchObject({ data: { enabledWorkspaces: ['goals', 'gyms', 'garden'] } });
      },
      { timeout: 5000 },
    );
    await server.close();
  },
);
