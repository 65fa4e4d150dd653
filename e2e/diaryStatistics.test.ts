import { addDaysYmd, todayIso } from '@corvanta/shared/src/utils/localDay';
import { findAccount } from '../server/src/account/accounts.ts';
import type { RunningServer } from '../server/src/start.ts';
import { openSyncRows } from '../server/src/sync/syncRows.ts';
import { test } from './harness.ts';

/** Ten days of 2,000 calories up to yesterday; four days ago there was only a coffee. */
function keepDiary({ context }: RunningServer) {
  const userId = findAccount(context, { column: 'user_name', value: 'runa' })?.userId ?? '';
  const rows = openSyncRows(context);
  const target = { nutritionTargetId: 'plan', isActive: true, dailyKcal: 1900, goalType: 'LOSE' };
  rows.put(userId, 'nutrition_targets', 'plan', JSON.stringify(target));
  for (let daysAgo = 1; daysAgo <= 10; daysAgo += 1) {
    const eaten = daysAgo === 4 ? { name: 'Coffee', kcal: 5 } : { name: 'Stew', kcal: 2000 };
    const diaryEntryId = `entry-${daysAgo}`;
    const entryDate = addDaysYmd(todayIso(), -daysAgo);
    const entry = { diaryEntryId, entryDate, mealSlot: 'DINNER', macroSnapshot: eaten };
    rows.put(userId, 'diary_entries', diaryEntryId, JSON.stringify(entry));
  }
}

test('the statistics add whole days up, and lead to the one that they left out', async ({
  signedIn: app,
  server,
}) => {
  keepDiary(server);
  await app.reload();
  await app.getByRole('tab', { name: 'Fuel', exact: true }).click();
  await app.getByRole('tab', { name: 'Statistics', exact: true }).click();
  await app.getByText('2,000', { exact: true }).first().waitFor();
  await app.getByText('100 above your plan').waitFor();
  await app.getByText('10 days in a row').waitFor();
  await app.getByText('Stew', { exact: true }).waitFor();

  await app.getByText('1 day left out').first().click();
  await app.getByRole('button', { name: /5 kcal/ }).click();
  await app.getByRole('button', { name: 'Coffee 5' }).waitFor();
});
