import { foodLineSpec } from '@corvanta/shared/src/food/nutrition/foodLineSpec';
import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { addDaysYmd, todayIso } from '@corvanta/shared/src/utils/localDay';
import type { Page } from 'playwright-core';
import type { BenchJob } from '../../scripts/benchJob.ts';
import { inTransaction } from '../../server/src/database/inTransaction.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { openSyncRows } from '../../server/src/sync/syncRows.ts';
import { keepSecret } from '../keepSecret.ts';
import { measureApp } from './measureApp.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { timeToShow } from './timeToShow.ts';

const A_DAY = 16;
/** Else the server would estimate it, and the device fetch the entries again. */
const REST = { fiberG: 1, sugarG: 1, saturatedFatG: 1, sodiumMg: 1 };
const MEAL = Array.from({ length: 10 }, (_, index) => `Dish ${index + 1}`);

const findUserId = ({ context: { database } }: RunningServer) =>
  String(database.prepare("SELECT user_id FROM accounts WHERE email = 'runa@example.com'").get()?.user_id);

/** A diary up to today, the last day of which arrives last. */
function seedDiary(server: RunningServer, entries: number) {
  const rows = openSyncRows(server.context);
  const userId = findUserId(server);
  for (let index = 0; index < entries; index += 1) {
    const entryDate = addDaysYmd(todayIso(), Math.floor((index - entries) / A_DAY) + 1);
    const entry = {
      diaryEntryId: `entry-${index}`,
      entryDate,
      mealSlot: ['BREAKFAST', 'LUNCH', 'DINNER', 'SNACK'][index % 4],
      loggedAt: `${entryDate}T${String(7 + (index % 12)).padStart(2, '0')}:00:00.000Z`,
      foodItemId: `food-${index % 300}`,
      quantityGrams: 120,
      macroSnapshot: { name: foodOf(entryDate), kcal: 150, proteinG: 8, carbG: 20, fatG: 4, ...REST },
    };
    rows.put(userId, 'diary_entries', entry.diaryEntryId, JSON.stringify(entry));
  }
}

const foodOf = (day: string) => `Food of ${day}`;

/** Opens a diary of so many entries, with a meal waiting in the tray. */
async function openDiary(app: Page, server: RunningServer, entries: number) {
  await openSignedIn(app, server);
  inTransaction(server.context, () => seedDiary(server, entries));
  const items = MEAL.map((name) => ({
    ...foodLineSpec(toFoodSnapshot({ name, kcalPer100g: 100 }), 'g', 150),
    id: crypto.randomUUID(),
    quantity: 1,
  }));
  const tray = { items, ctx: { mealSlot: 'DINNER', date: null }, scans: [] };
  await app.goto(`${server.url}/api/health`); // a page of the app's address, which leaves the app closed
  await keepSecret(app, 'meal-trays', JSON.stringify({ [findUserId(server)]: tray }));
  await app.goto(`${server.url}/fuel`);
  await app.getByText(foodOf(todayIso())).first().waitFor({ timeout: 120_000 });
  await app.getByText('Syncing your diary…').waitFor({ state: 'hidden', timeout: 120_000 });
  await app.waitForTimeout(3000); // the other screens' code is fetched
}

const buttonOf = (app: Page, name: string | RegExp) => app.getByRole('button', { name, exact: true });

/** The best of a few days, since it takes long to bring all those years to the device. */
const measureDays = () =>
  measureApp(async (app, server) => {
    await openDiary(app, server, 20_000);
    const open = (day: string) => {
      const name = new Date(`${day}T12:00`).toLocaleDateString('en-US', { month: 'long', day: 'numeric' });
      return timeToShow(buttonOf(app, new RegExp(name)), foodOf(day));
    };
    const other = addDaysYmd(todayIso(), -1);
    const times: number[] = [];
    for (let round = 0; round < 5; round += 1) times.push(await open(other), await open(todayIso()));
    return Math.min(...times);
  });
let days: Promise<number> | undefined;

export const jobs: BenchJob[] = [
  {
    name: 'a day of the diary opens beside 20,000 entries, in ms',
    atMost: 200,
    run: () => (days ??= measureDays()),
  },
  {
    name: 'a meal of 10 foods is in the diary, in ms',
    atMost: 300,
    run: () =>
      measureApp(async (app, server) => {
        await openDiary(app, server, A_DAY);
        return timeToShow(buttonOf(app, 'Log'), MEAL.at(-1) ?? '');
      }),
  },
];
