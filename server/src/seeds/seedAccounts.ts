import { isWaterGoal, waterGlassMl } from '@corvanta/shared/src/goals/water';
import { changeAccount, createAccount, findAccount, requireAccount } from '../account/accounts.ts';
import { noteDevice } from '../account/devices.ts';
import { hashPassword } from '../account/passwords.ts';
import { issueAppToken } from '../account/sessions.ts';
import type { ServerContext } from '../context.ts';
import { readProgress } from '../goals/progressRows.ts';
import { openSharedGoals } from '../goals/sharedGoals.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { openFollows } from '../access/follows.ts';
import { openRecipeBox } from '../food/recipes/recipeBox.ts';
import { openSyncRows } from '../sync/syncRows.ts';
import { openConnections } from '../health/wearables/connections.ts';
import { giveStarterTemplates } from '../training/workouts/starterTemplates.ts';
import { giveBattles } from './battles.ts';
import { giveBodyHistory } from './bodyHistory.ts';
import { giveChats } from './chatHistory.ts';
import { giveCoaching } from './coaching.ts';
import { dailyHistory } from './dailyHistory.ts';
import { giveDrops } from './drops.ts';
import { foodHistory } from './foodHistory.ts';
import { giveActivities } from './giveActivities.ts';
import { giveFoodHistory } from './giveFoodHistory.ts';
import { goalHistory } from './goalHistory.ts';
import { giveFace, giveNeighbours } from './neighbours.ts';
import { giveGyms } from './gyms.ts';
import { givePets } from './pets.ts';
import { giveProfilePages } from './profilePages.ts';
import { givePublicRoutes } from './publicRoutes.ts';
import { giveSegments } from './seededSegments.ts';
import { giveSquads } from './squads.ts';
import { giveStories } from './stories.ts';
import { giveWordGames } from './wordGames.ts';
import { trainingHistory } from './trainingHistory.ts';

/** By handle: what each has trained, recorded and eaten. */
const HISTORIES = {
  /** Twelve weeks of rising loads, three sessions a week, and six weeks of meals. */
  rising: {
    training: { sessions: 36, daysBetween: 7 / 3, workouts: 3, gained: 0.5 },
    activities: 110,
    food: { days: 42, startKg: 78, lostKg: 1.8 },
    goalDays: 42,
  },
  /** Has only just signed up. */
  fresh: {
    training: { sessions: 0, daysBetween: 1, workouts: 1, gained: 0 },
    activities: 0,
    food: null,
    goalDays: 0,
  },
  /** Years of it, for measuring. */
  veteran: {
    training: { sessions: 1500, daysBetween: 1.4, workouts: 5, gained: 1.2 },
    activities: 500,
    food: { days: 3 * 365, startKg: 93, lostKg: 11 },
    goalDays: 365,
  },
  /** An administrator, who has trained for some weeks. */
  staff: {
    training: { sessions: 12, daysBetween: 7 / 3, workouts: 3, gained: 0.5 },
    activities: 10,
    food: null,
    goalDays: 14,
  },
};

/** Makes the accounts to try the app with, as far as they are missing. All have the password that the caller gives. */
export async function seedAccounts(context: ServerContext, password: string): Promise<void> {
  await makeAccounts(context, password);
  giveGyms(context);
  giveStories(context);
  await givePets(context);
  await giveWordGames(context);
}

async function makeAccounts(context: ServerContext, password: string) {
  const passwordHash = await hashPassword(password);
  const made = new Map<string, string>();
  for (const [userName, { training, activities, food, goalDays }] of Object.entries(HISTORIES)) {
    // Their handles may change.
    if (findAccount(context, { column: 'email', value: `${userName}@example.com` })) continue;
    const userId = createAccount(context, {
      userName,
      email: `${userName}@example.com`,
      phone: null,
      passwordHash,
      settings: {
        onboardingStatus: 'Completed',
        enabledWorkspaces: [
          'nutrition',
          'goals',
          'activity',
          ...(food ? (['poop', 'corvantawords'] as const) : []),
        ],
      },
    });
    changeAccount(context, userId, { isConfirmed: true, ...(userName === 'staff' && { roles: ['Admin'] }) });
    made.set(userName, userId);

    const rows = openSyncRows(context);
    const logs = trainingHistory({ ...training, nowMs: context.now() });
    if (food) keepFavoriteRecipes(context, userId);
    inTransaction(context, () => {
      // A new device gets the rows in this order, so it has everything once it has the last workout.
      if (food) giveFoodHistory(rows, userId, foodHistory({ ...food, nowMs: context.now() }));
      if (goalDays > 0) {
        giveGoalHistory(context, userId, goalDays);
        giveDailyHistory(context, userId, goalDays);
        openConnections(context).connect(userId);
      }
      for (const log of logs) rows.put(userId, 'workouts', log.workoutId, JSON.stringify(log));
      giveActivities(context, userId, { count: activities, days: 365 });
      giveStarterTemplates(context, userId);
    });
  }
  const [rising, veteran] = [made.get('rising'), made.get('veteran')];
  if (!rising || !veteran) return;
  const follows = openFollows(context);
  follows.follow(rising, veteran);
  follows.follow(veteran, rising);
  inTransaction(context, () => {
    keepGoalTogether(context, rising, veteran);
    givePublicRoutes(context, veteran, [rising, veteran]);
    giveSegments(context, veteran);
    giveBodyHistory(context, veteran);
    giveDevices(context, rising);
  });
  for (const person of [rising, veteran]) giveFace(context, person);
  giveNeighbours(context, [rising, veteran], passwordHash);
  giveBattles(context);
  giveProfilePages(context);
  inTransaction(context, () => {
    giveDrops(context, veteran, 200);
    giveDrops(context, rising, 70, 3);
    const friend = findAccount(context, { column: 'user_name', value: 'mia.torres' });
    if (friend) giveDrops(context, friend.userId, 30, 5);
  });
  giveChats(context, rising, veteran);
  giveSquads(context, [rising, veteran], passwordHash);
  giveCoaching(context, passwordHash);
}

/** A phone that is in use, and a tablet on which they have signed out. */
function giveDevices(context: ServerContext, userId: string) {
  issueAppToken(context, userId, 'sample-phone', {
    ip: '203.0.113.24',
    deviceName: 'Pixel 9',
    platform: 'android',
    appVersion: '1.0.0',
    location: { city: 'Hamburg', countryCode: 'DE', country: 'Germany' },
  });
  noteDevice(context, userId, 'sample-tablet', {
    ip: '198.51.100.7',
    deviceName: 'Galaxy Tab S10',
    platform: 'android',
    appVersion: '0.9.4',
    location: { city: 'Lisbon', countryCode: 'PT', country: 'Portugal' },
  });
}

/** One of the first person's goals becomes the second one's too. */
function keepGoalTogether(context: ServerContext, ownerId: string, memberId: string) {
  const rows = openSyncRows(context);
  const goals = openSharedGoals(context);
  const shared = rows.readAll(ownerId, 'goal_instances').find(({ name }) => name === 'Push-ups');
  if (!shared) return;
  const open = JSON.stringify({ ...shared, visibility: 'FOLLOWERS', allowJoin: true });
  rows.put(ownerId, 'goal_instances', shared.goalInstanceId, open);
  const owners = goals.findOwners(shared.goalInstanceId);
  if (owners) goals.addMember(memberId, owners);
}

function giveGoalHistory(context: ServerContext, userId: string, days: number) {
  const rows = openSyncRows(context);
  const { creatorProfileId } = requireAccount(context, userId);
  const { goals, entries, layout } = goalHistory(creatorProfileId, days, context.now());
  for (const goal of goals) rows.put(userId, 'goal_instances', goal.goalInstanceId, JSON.stringify(goal));
  for (const entry of entries) {
    rows.put(userId, 'goal_progress', entry.creatorGoalProgressId, JSON.stringify(entry));
  }
  rows.put(userId, 'goal_layouts', layout.goalLayoutId, JSON.stringify(layout));
}

/** The water that a day's goal counts is the water of the day. */
function giveDailyHistory(context: ServerContext, userId: string, days: number) {
  const rows = openSyncRows(context);
  const { creatorProfileId } = requireAccount(context, userId);
  const water = rows.readAll(userId, 'goal_instances').find(isWaterGoal);
  const glasses = water ? readProgress(rows, userId, water.goalInstanceId) : [];
  const waterMl = new Map(
    glasses.map(({ entryDate, value }) => [entryDate, (value ?? 0) * waterGlassMl('metric')] as const),
  );
  for (const day of dailyHistory(creatorProfileId, days, waterMl, context.now())) {
    rows.put(userId, 'daily_activities', day.dailyActivityId, JSON.stringify(day));
  }
}

/** Somebody who keeps a diary has found a few recipes, too. */
const FAVORITES = ['chicken-broccoli-rice', 'shakshuka', 'berry-overnight-oats', 'turkey-chili'];

function keepFavoriteRecipes(context: ServerContext, userId: string) {
  const box = openRecipeBox(context);
  for (const slug of FAVORITES) box.keepCopy(userId, box.requireShown(userId, slug));
}
