import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { openPets } from '../server/src/games/pets/openPets.ts';
import { openSyncRows } from '../server/src/sync/syncRows.ts';
import { inTransaction } from '../server/src/database/inTransaction.ts';
import { findBarriers } from './findBarriers.ts';
import { findRuna } from './findRuna.ts';
import { expect } from 'vitest';
import { test } from './harness.ts';

test('a pet is dressed for what steps have earned, and keeps its clothes without signal', async ({
  signedIn: app,
  server,
}) => {
  const { userId } = findRuna(server);
  const walked = { dailyActivityId: 'walked', activityDate: todayIso(), steps: 10_000 };
  inTransaction(server.context, () =>
    openSyncRows(server.context).put(userId, 'daily_activities', 'walked', JSON.stringify(walked)),
  );
  await app.getByRole('tab', { name: 'You' }).click();
  await app.getByTestId('profile-revuru').click();
  await app.getByText('200 XP', { exact: true }).first().waitFor();
  expect(await findBarriers(app)).toEqual([]);

  // A crown can be tried on, and not be kept.
  await app.getByText('Everything', { exact: true }).click();
  await app.getByRole('radio', { name: /^Crown/ }).click();
  await app.getByText(/^1,600 XP more to go/).waitFor();
  expect(await app.getByRole('button', { name: 'Save for 1,800 XP' }).isDisabled()).toBe(true);

  // Whatever was tried on comes off with a second press.
  const cheap = app.getByRole('radio', { name: /^Bobble Beanie/ });
  await cheap.click();
  await app.getByRole('button', { name: 'Save for 150 XP' }).waitFor();
  await cheap.click();
  await expect.poll(() => cheap.getAttribute('aria-checked')).toBe('false');
  await cheap.click();
  await app.getByRole('button', { name: 'Save for 150 XP' }).click();
  await app.getByTestId('profile-revuru').waitFor();
  const { code, owned, spendableXp } = openPets(server.context).read(userId);
  expect([owned, spendableXp]).toEqual([['hat-beanie'], 50]);
  expect(code).toBeTruthy();

  server.moods.status = 503;
  await app.reload();
  await app.getByRole('tab', { name: 'You' }).click();
  await app.getByTestId('profile-revuru').click();
  await app.getByText('Everything', { exact: true }).click();
  const beanie = app.getByRole('radio', { name: /^Bobble Beanie/ });
  await expect.poll(() => beanie.getAttribute('aria-checked')).toBe('true');
  await app.getByText('Without signal you can try things on, and save them later.').waitFor();
});
