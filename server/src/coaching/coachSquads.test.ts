import type { CoachSquad } from '@corvanta/shared/src/coaching/CoachingRecords';
import type { CreatorSquad } from '@corvanta/shared/src/people/squads/CreatorSquad';
import { expect, test } from 'vitest';
import { inTransaction } from '../database/inTransaction.ts';
import { start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';
import { openCoaching } from './openCoaching.ts';

test('a coach greets new clients, and a squad follows the clients, is made once, and leaves out made-up ones', async () => {
  const server = await start();
  const people = ['cara', 'lee', 'mia', 'demo', 'eve'].map((name) => signedIn(server, name));
  const [cara, lee, mia, demo, eve] = people as [
    (typeof people)[0],
    (typeof people)[0],
    (typeof people)[0],
    (typeof people)[0],
    (typeof people)[0],
  ];
  const { relationships, accept, end } = openCoaching(server.context);
  const begin = (client: typeof lee, demoKey: string | null = null) =>
    inTransaction(server.context, () => accept(relationships.ask(cara.userId, client.userId, demoKey)));
  relationships.saveCoach(cara.userId, 'cara', null);
  const withLee = begin(lee);
  begin(demo, 'one');

  const make = (who: typeof cara, body: object) =>
    callApi<CoachSquad>(server, 'POST', '/coaching/squads', { accessToken: who.accessToken, body });
  const everybody = { requestId: 'first', name: 'Everybody', autoAddClients: true };
  const made = await make(cara, everybody);
  expect(made.data).toMatchObject({ name: 'Everybody', memberCount: 2 });
  expect((await make(cara, everybody)).data).toEqual(made.data);
  expect((await make(eve, everybody)).code).toBe('not_a_coach');
  const stranger = { requestId: 'second', name: 'Some', clientIds: [eve.creatorProfileId] };
  expect((await make(cara, stranger)).code).toBe('not_your_client');

  const squadsOf = async ({ accessToken }: typeof lee) =>
    (await callApi<CreatorSquad[]>(server, 'GET', '/creator-squads', { accessToken })).data.map(
      ({ name }) => name,
    );
  const greet = { accessToken: cara.accessToken, body: { welcomeMessage: ' Hi! ' } };
  await callApi(server, 'PUT', '/coaching/settings', greet);
  const colours = { allowedThemes: ['teal'], appTheme: 'teal' };
  await callApi(server, 'PUT', '/coaching/settings', { accessToken: cara.accessToken, body: colours });
  begin(mia);
  expect((await callApi(server, 'GET', '/coaching/mine', mia)).data).toMatchObject({
    welcomeMessage: 'Hi!',
    ...colours,
  });
  expect([await squadsOf(lee), await squadsOf(mia), await squadsOf(demo)]).toEqual([
    ['Everybody'],
    ['Everybody'],
    [],
  ]);

  const squadId = made.data.creatorSquadId;
  const settings = (who: typeof lee, onlyCoachPosts: boolean) =>
    callApi(server, 'PUT', `/creator-squads/${squadId}/settings`, {
      accessToken: who.accessToken,
      body: { onlyCoachPosts },
    });
  const write = async (who: typeof lee) => {
    const chat = await callApi<{ id: string }>(server, 'POST', `/chat/squads/${squadId}/conversation`, who);
    const body = { kind: 'text', text: 'Hi', clientMessageId: `tmp_${who.userId.slice(0, 8)}` };
    const path = `/chat/conversations/${chat.data.id}/messages`;
    return (await callApi(server, 'POST', path, { accessToken: who.accessToken, body })).status;
  };
  expect((await settings(lee, true)).code).toBe('not_the_coach');
  expect((await settings(cara, true)).data).toMatchObject({ onlyCoachPosts: true });
  expect([await write(cara), await write(lee)]).toEqual([200, 403]);
  expect((await callApi(server, 'GET', `/creator-squads/${squadId}/settings`, lee)).data).toMatchObject({
    onlyCoachPosts: true,
  });
  await settings(cara, false);
  expect(await write(lee)).toBe(200);

  inTransaction(server.context, () => end(withLee));
  expect(await squadsOf(lee)).toEqual([]);
  await server.close();
});
