import type { ClaimPreview, ProfileClaim, PublicProfile } from '@corvanta/shared/src/account/PublicProfile';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { changeAccount, createAccount, requireAccount } from '../../account/accounts.ts';
import { NO_PASSWORD } from '../../account/passwords.ts';
import { openPreparedProfiles } from '../../account/preparedProfiles.ts';
import { inTransaction } from '../../database/inTransaction.ts';
import { openFollows } from '../../access/follows.ts';
import { openWrittenPrograms } from '../../training/programs/writtenPrograms.ts';
import { type RunningServer, start } from '../../start.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';

let server: RunningServer;
beforeEach(async () => {
  server = await start();
});
afterEach(() => server.close());

/** A profile with a program and a follower, which waits for its owner. */
function prepare(follower: { userId: string }) {
  const { context } = server;
  const userId = createAccount(context, {
    userName: 'nora',
    email: null,
    phone: null,
    passwordHash: NO_PASSWORD,
    settings: { creatorProfile: { displayName: 'Nora Quist' } },
  });
  changeAccount(context, userId, { isConfirmed: true });
  const { creatorProfileId } = requireAccount(context, userId);
  openPreparedProfiles(context).add(creatorProfileId, 'NORA-1', 'nora');
  openFollows(context).follow(follower.userId, userId);
  const program = { workoutProgramId: 'plan', programTitle: 'Hers', publishedAt: '2026-01-01T00:00:00Z' };
  inTransaction(context, () => openWrittenPrograms(context).save(userId, program));
  return creatorProfileId;
}

test('a prepared profile passes to its owner once, with all that is in it', async () => {
  const [ada, eve, fan] = [signedIn(server, 'ada'), signedIn(server, 'eve'), signedIn(server, 'fan')];
  const oldId = prepare(fan);
  const claim = (caller: typeof ada, claimCode = 'NORA-1') =>
    callApi<ProfileClaim>(server, 'POST', '/creator-profiles/claim', {
      accessToken: caller.accessToken,
      body: { claimCode },
    });
  const read = <Data = PublicProfile>(path: string) =>
    callApi<Data>(server, 'GET', `/creator-profiles/${path}`, eve);

  expect((await read(oldId)).data.userId).toBeUndefined();
  expect((await read<ClaimPreview>('claim/NORA-1')).data).toMatchObject({
    valid: true,
    profile: { creatorProfileId: oldId },
  });
  expect((await claim(ada, 'no code')).status).toBe(400);
  expect((await claim(ada, 'NORA-2')).status).toBe(404);

  const taken = await claim(ada);
  expect(taken.data).toMatchObject({ adoptedUsername: 'nora', profile: { displayName: 'Nora Quist' } });
  expect((await claim(ada)).data).toEqual(taken.data);
  expect((await claim(eve)).status).toBe(409);
  expect((await read<ClaimPreview>('claim/NORA-1')).data.valid).toBe(false);

  expect((await read(oldId)).data).toMatchObject({
    creatorProfileId: ada.creatorProfileId,
    userName: 'nora',
    followerCount: 1,
  });
  expect((await read(`${oldId}/programs`)).data).toMatchObject([
    { programTitle: 'Hers', creatorProfile: { userName: 'nora' } },
  ]);
});
