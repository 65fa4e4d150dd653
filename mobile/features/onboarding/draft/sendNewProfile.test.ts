import { expect, test } from 'vitest';
import { app, server } from '#/lib/session/testing/eachSession';
import { signUpAs } from '#/lib/session/testing/startApp';

test('first answers that wait for a connection replace nothing that was saved meanwhile', async () => {
  await signUpAs(app, server, 'ada');
  const { keepNewProfile, readNewProfile, settleNewProfile } = await import('./newProfile');
  const { sendNewProfile } = await import('./sendNewProfile');
  const { userId = '' } = app.state().authData?.userInfo ?? {};
  await keepNewProfile({ userId, displayName: 'First', userName: 'first.ada' });
  server.moods.status = 503;
  await sendNewProfile(userId);
  expect(readNewProfile(userId)).toMatchObject({ displayName: 'First' });
  delete server.moods.status;

  const update = (data: object) => app.client({ method: 'PATCH', url: '/creator-profiles/me', data });
  await update({ displayName: 'Second' });
  await settleNewProfile('somebody else', 'userName');
  await settleNewProfile(userId, 'displayName');
  await sendNewProfile(userId);
  expect(readNewProfile(userId)).toBeNull();
  expect(await update({})).toMatchObject({
    data: { data: { displayName: 'Second', userName: 'first.ada' } },
  });
});
