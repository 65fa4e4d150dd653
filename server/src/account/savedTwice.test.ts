import { expect, test } from 'vitest';
import { openTestGym } from '../gyms/testing/openTestGym.ts';
import { start } from '../start.ts';
import { openSquads } from '../people/squads/squadRows.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';

test('of a form that two people send from the same old copy, what each has changed stays', async () => {
  const server = await start();
  const [owner, other] = [signedIn(server, 'owner'), signedIn(server, 'other')];
  const squads = openSquads(server.context);
  const squad = squads.create(owner.userId, true, { name: 'Iron', description: 'Mornings' });
  squads.join(squad, other.userId, { isAdmin: true });
  const { gym } = openTestGym(server.context, owner.userId, []);
  const injuries = (...enabledItems: string[]) => ({ userPrivateMeta: { injuryTracking: { enabledItems } } });

  const forms = [
    {
      call: ['PATCH', '/user'],
      one: { ...injuries('Knee', 'Calf'), enabledWorkspaces: ['goals', 'gyms'] },
      two: { ...injuries('Wrist'), enabledWorkspaces: ['activity'] },
      before: { ...injuries('Knee'), enabledWorkspaces: ['goals'] },
      joined: { ...injuries('Wrist', 'Calf'), enabledWorkspaces: ['activity', 'gyms'] },
    },
    {
      call: ['PATCH', `/creator-profiles/${owner.creatorProfileId}`],
      one: { displayName: 'Mia' },
      two: { bio: '' },
      joined: { displayName: 'Mia', bio: '' },
    },
    {
      call: ['PUT', `/creator-squads/${squad.squadId}`],
      one: { name: 'Steel' },
      two: { description: '' },
      by: other,
      joined: { name: 'Steel', description: '', isPrivate: true },
    },
    {
      call: ['PUT', `/orgs/${gym.orgId}/booking-rules`],
      one: { maxPerDay: 2 },
      two: { noShowFeeUsd: 5 },
      joined: { maxPerDay: 2, noShowFeeUsd: 5, forfeitClass: true, lateCancelFeeUsd: 15 },
    },
  ];
  for (const { call, one, two, before, by = owner, joined } of forms) {
    const [method = '', path = ''] = call;
    const send = async (person: typeof owner, body: object) =>
      callApi(server, method, path, { ...person, body: { ...body, ...(before && { before }) } });
    if (before) await callApi(server, method, path, { ...owner, body: before });
    expect(await send(owner, one)).toMatchObject({ status: 200 });
    expect((await send(by, two)).data).toMatchObject(joined);
  }
  await server.close();
});
