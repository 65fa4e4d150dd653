import { randomUUID } from 'node:crypto';
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { isDeepStrictEqual } from 'node:util';
import { buildCustomConfig, buildInstanceFromConfig } from '@corvanta/shared/src/goals/buildGoal';
import { valuesByDay } from '@corvanta/shared/src/goals/goalMath';
import { createMealPlan } from '@corvanta/shared/src/meal-plans/createMealPlan';
import { type Chance, createChance } from '@corvanta/shared/src/testing/chance';
import { todayIso } from '@corvanta/shared/src/utils/localDay';
import type { Workout } from '@corvanta/shared/src/workout/Workout';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { root } from '../../scripts/tools.ts';
import { expect } from 'vitest';
import { type RunningServer, start } from '../../server/src/start.ts';
import { openSyncRows } from '../../server/src/sync/syncRows.ts';
import { findRuna } from '../findRuna.ts';
import { PHONE } from '../harness.ts';
import { keepSecret } from '../keepSecret.ts';
import { openSignedIn } from '../openSignedIn.ts';
import { comeBackOnline, network, newApp } from './accidents.ts';
import type { Hands } from './recording.ts';
import { tap } from './tap.ts';
import { showAs, workout } from './workout.ts';

const STEPS = 30;
const PATIENCE_MS = 60_000;
const SHORTLY_MS = 5000;
/** The number may also rise by what the other device has counted, so that it doesn't tell of the last press. */
const SAVED_AFTER_MS = 3000;
const GOAL = 'Pages';

interface Device {
  name: 'phone' | 'tablet';
  context: BrowserContext;
  app: Page;
}

/** What was logged, as the fingers remember it. */
interface Logged {
  pages: number;
  /** Each is typed once, so that one that is lost or there twice shows. */
  reps: string[];
  lines: string[];
  meals: string[];
  dishes: string[];
}

const toHands = ({ app, context }: Device, chance = createChance(1)) =>
  ({ app, phone: context, chance, putAway: [] }) as unknown as Hands;

interface World {
  server: RunningServer;
  chance: Chance;
  logged: Logged;
  created: number;
}

/**
 * One person with two devices, which both log the same workout, goal, diary, meal plan and shopping list, and lose the network at
 * times. In the end both show the same, and everything that was logged is there once.
 */
export async function runTwoDevices(seed: number, browser: Browser, withMeals: boolean): Promise<void> {
  const server = await start({ page: process.env['PAGE'] ?? '' });
  const story: string[] = [];
  const thrown: (string | undefined)[] = [];
  const devices: Device[] = [];
  const world: World = {
    server,
    chance: createChance(seed),
    logged: { pages: 0, reps: [], lines: [], meals: [], dishes: [] },
    created: 100,
  };
  try {
    for (const name of ['phone', 'tablet'] as const) {
      const viewport = name === 'phone' ? PHONE : { width: 820, height: 1180 };
      const context = await browser.newContext({ viewport, hasTouch: true, locale: 'en-US' });
      context.on('weberror', (error) => thrown.push(`${name}: ${error.error().stack}`));
      const app = await newApp(context);
      devices.push({ name, context, app });
      if (name === 'phone') await openSignedIn(app, server);
      else await signInAgain(app, server);
    }
    makeGoal(server);
    makePlan(server);
    const [phone, tablet] = devices;
    if (!phone || !tablet) return;
    // The tablet takes up the phone's workout. Before it has heard of it, it would begin another one.
    await openWorkout(phone, server);
    await settle(
      'The server',
      () => countLogs(server),
      () => 1,
    );
    await tablet.app.reload();
    await tablet.app.getByRole('tab', { name: /^Train/ }).click();
    await tablet.app.getByRole('button', { name: 'Change the view' }).waitFor();
    await showAs(tablet.app, 'list');
    for (let step = 0; step < STEPS; step += 1) {
      const device = world.chance.pick(devices);
      const name = world.chance.pickWeighted({
        type: 12,
        addSet: 3,
        tick: 6,
        read: 8,
        buy: 4,
        eat: withMeals ? 4 : 0,
        plan: withMeals ? 4 : 0,
        network: 3,
      });
      story.push(`${new Date().toISOString()} ${device.name} ${name}`);
      const told = await fingers[name](device, world);
      if (typeof told === 'string') story.push(`${new Date().toISOString()} ${told}`);
      if (thrown.length > 0) throw new Error(`A page threw ${thrown.join('\n')}`);
    }
    for (const { context } of devices) await comeBackOnline(context);
    await settle(
      'The server',
      () => readServer(world),
      () => inOrder(world.logged),
    );
    for (const device of devices) {
      await device.app.goto(server.url); // a screen that is opened asks for news
      await openWorkout(device, server);
      const readShown = async () => (await device.app.evaluate(readReps)).toSorted();
      await settle(`The ${device.name}`, readShown, () => inOrder(world.logged).reps);
    }
  } catch (failure) {
    for (const { name, app } of devices) {
      await app.screenshot({ path: join(root, `.build/two-devices-${name}.png`) }).catch(() => undefined);
    }
    const report = [`Seed ${seed}: ${(failure as Error).message}`, ...story, ...readHistory(server)].join(
      '\n',
    );
    writeFileSync(join(root, `.build/two-devices-${seed}.txt`), report); // the next run may go well
    throw new Error(report, { cause: failure });
  } finally {
    for (const { context } of devices) await context.close();
    await server.close();
  }
}

export async function signInAgain(app: Page, server: RunningServer) {
  await app.goto(`${server.url}/api/health`); // a page of the app's address, which leaves the app closed
  await keepSecret(app, 'cv-walkthroughs', 'off'); // a tour would lie over what tests press
  await app.goto(`${server.url}/login`);
  await app.getByRole('textbox', { name: 'Email, phone, or username' }).fill('runa');
  await app.getByRole('textbox', { name: 'Password' }).fill('correct horse battery');
  await app.getByRole('button', { name: 'Sign in', exact: true }).click();
  await app.getByRole('tab', { name: 'You' }).waitFor();
}

function makeGoal(server: RunningServer) {
  const { userId, creatorProfileId } = findRuna(server);
  const rows = openSyncRows(server.context);
  const config = buildCustomConfig('pages', creatorProfileId, {
    name: GOAL,
    measurementType: 'COUNTER',
    defaultCadence: 'DAILY',
  });
  const goal = buildInstanceFromConfig('pages', config, creatorProfileId);
  rows.put(userId, 'goal_configs', 'pages', JSON.stringify(config));
  rows.put(userId, 'goal_instances', 'pages', JSON.stringify(goal));
}

function makePlan(server: RunningServer) {
  const mealPlanId = randomUUID();
  const plan = createMealPlan({ mealPlanId, startDate: todayIso() });
  openSyncRows(server.context).put(findRuna(server).userId, 'meal_plans', mealPlanId, JSON.stringify(plan));
}

const countLogs = (server: RunningServer) =>
  openSyncRows(server.context)
    .readAll(findRuna(server).userId, 'workouts')
    .filter(({ workoutType }) => workoutType === 'Log').length;

async function openWorkout(device: Device, server: RunningServer) {
  if (/today|shopping|food|fuel/.test(device.app.url())) await device.app.goto(server.url);
  await workout.open(toHands(device));
}

const fingers: Record<
  'type' | 'addSet' | 'tick' | 'read' | 'buy' | 'eat' | 'plan' | 'network',
  (device: Device, world: World) => Promise<unknown>
> = {
  /** Each device types into sets of its own: of two values in one cell only the later would stay. */
  type: async ({ name, app, context }, world) => {
    await openWorkout({ name, app, context }, world.server);
    const point = await app.evaluate(findEmptyCell, {
      name: name === 'phone' ? 'Reps, Set 1' : 'Reps, Set 2',
      draw: world.chance.draw(),
    });
    if (!point) return;
    await app.mouse.click(point.x, point.y);
    const reps = String((world.created += 1));
    await app.keyboard.type(reps);
    await app.keyboard.press('Escape');
    // A touch may miss a cell that is just moving. What the screen has shown must stay.
    const isShown = await app
      .getByText(reps, { exact: true })
      .first()
      .waitFor({ timeout: SHORTLY_MS })
      .then(
        () => true,
        () => false,
      );
    if (isShown) world.logged.reps.push(reps);
    return isShown ? reps : undefined;
  },
  addSet: async (device, world) => {
    await openWorkout(device, world.server);
    await tap(device.app, /^Add set$/, world.chance);
  },
  tick: async (device, world) => {
    await openWorkout(device, world.server);
    await tap(device.app, /^Done, Set/, world.chance);
  },
  read: async ({ app }, { server, logged, chance }) => {
    await app.goto(`${server.url}/today`);
    const more = app.getByRole('button', { name: `One more: ${GOAL}` });
    await more.waitFor();
    const count = app.getByText(/^\d+ today$/).first();
    const readCount = async () => Number.parseInt(await count.innerText(), 10);
    const before = await readCount();
    const presses = 1 + chance.below(3);
    for (let press = 0; press < presses; press += 1) await more.click();
    // A press counts once its number shows, which takes a while on a busy machine.
    await expect.poll(readCount, { timeout: PATIENCE_MS }).toBeGreaterThanOrEqual(before + presses);
    await app.waitForTimeout(SAVED_AFTER_MS);
    logged.pages += presses;
  },
  buy: async ({ app }, world) => {
    await app.goto(`${world.server.url}/shopping-list`);
    const field = app.getByRole('textbox', { name: 'Something to buy' });
    await app.getByText('Nothing to buy').or(app.getByRole('checkbox')).first().waitFor();
    const line = `Thing${(world.created += 1)}`;
    await field.fill(line);
    await field.press('Enter');
    await app.getByRole('checkbox', { name: line }).waitFor();
    world.logged.lines.push(line);
  },
  eat: async ({ app }, world) => {
    await app.goto(`${world.server.url}/log-food`);
    await app.getByRole('button', { name: /^Quick add/ }).click();
    const meal = `Meal${(world.created += 1)}`;
    await app.getByRole('textbox', { name: /^Energy|^Calories/ }).fill('300');
    await app.getByRole('textbox', { name: 'Name' }).fill(meal);
    await app.getByRole('button', { name: /^Add/ }).last().click();
    const tray = app.getByRole('button', { name: /^Meal tray/ }).first();
    await tray.waitFor();
    await app.getByRole('button', { name: 'Log', exact: true }).click();
    await tray.waitFor({ state: 'hidden' });
    world.logged.meals.push(meal);
  },
  /** Each device fills a meal of its own: of one that both change, the later stays. */
  plan: async ({ name, app }, world) => {
    const meal = name === 'phone' ? 'Breakfast' : 'Lunch';
    await app.goto(`${world.server.url}/fuel`);
    await app.getByText('Plans', { exact: true }).last().click();
    await app.getByRole('button', { name: `Add to ${meal}`, exact: true }).click();
    await app.getByRole('button', { name: 'Quick add', exact: true }).click();
    const dish = `Dish${(world.created += 1)}`;
    await app.getByRole('textbox', { name: 'Name' }).fill(dish);
    await app.getByRole('textbox', { name: 'kcal' }).fill('300');
    await app.getByRole('button', { name: 'Add', exact: true }).click();
    await app.getByText(dish).waitFor();
    await app.waitForTimeout(SAVED_AFTER_MS);
    world.logged.dishes.push(dish);
  },
  network: (device, { chance }) => network.move(toHands(device, chance)),
};

/** Runs in the page. What the fingers have typed has three digits, and a ticked set may take it over. */
function readReps(): string[] {
  const cells = [...document.querySelectorAll<HTMLElement>('[aria-label^="Reps, Set"]')];
  const texts = cells.flatMap((cell) => {
    const value = document.getElementById(cell.getAttribute('aria-describedby') ?? '');
    const isLogged = value && Number(getComputedStyle(value).fontWeight) >= 600;
    return isLogged && /^1\d\d$/.test(value.innerText) ? value.innerText : [];
  });
  return [...new Set(texts)];
}

/** Runs in the page. What was logged is drawn bolder than what is planned. */
function findEmptyCell({ name, draw }: { name: string; draw: number }) {
  const cells = [...document.querySelectorAll<HTMLElement>('[role]')].filter((cell) => {
    const value = document.getElementById(cell.getAttribute('aria-describedby') ?? '');
    const isLogged = value?.innerText && Number(getComputedStyle(value).fontWeight) >= 600;
    return cell.ariaLabel === name && cell.checkVisibility() && !isLogged;
  });
  const cell = cells[Math.floor(draw * cells.length)];
  if (!cell) return null;
  cell.scrollIntoView({ block: 'center' });
  const { left, top, width, height } = cell.getBoundingClientRect();
  return { x: left + width / 2, y: top + height / 2 };
}

const inOrder = ({ pages, reps, lines, meals, dishes }: Logged): Logged => ({
  pages,
  reps: reps.toSorted(),
  lines: lines.toSorted(),
  meals: meals.toSorted(),
  dishes: dishes.toSorted(),
});

function readServer({ server }: World): Logged {
  const { userId } = findRuna(server);
  const rows = openSyncRows(server.context);
  const days = rows
    .readAll(userId, 'goal_progress')
    .filter(({ goalInstanceId }) => goalInstanceId === 'pages');
  const reps = rows
    .readAll(userId, 'workouts')
    .flatMap(({ workoutType, workoutData = [] }) => (workoutType === 'Log' ? workoutData : []))
    .flatMap(({ exerciseData = [] }) => exerciseData.flatMap(({ setMeasurements = [] }) => setMeasurements))
    .flatMap(({ measurementCode, measurementValue }) =>
      measurementCode === 'REPS' && Number(measurementValue) > 100 ? String(measurementValue) : [],
    );
  const lines = rows
    .readAll(userId, 'shopping_lists')
    .flatMap(({ items = [] }) => items.map(({ name }) => name));
  const meals = rows
    .readAll(userId, 'diary_entries')
    .flatMap(({ macroSnapshot }) => macroSnapshot?.name ?? []);
  const dishes = rows
    .readAll(userId, 'meal_plans')
    .flatMap(({ days }) => days.flatMap(({ meals: planned }) => planned.flatMap(({ items }) => items)))
    .flatMap(({ title }) => title ?? []);
  // A set that is ticked may take over what was typed above it.
  return inOrder({
    pages: valuesByDay(days).get(todayIso()) ?? 0,
    reps: [...new Set(reps)],
    lines,
    meals,
    dishes,
  });
}

/** What was typed into the workout, by version: for finding the one that lost something. */
function readHistory({ context }: RunningServer): string[] {
  const versions = context.database
    .prepare(
      `SELECT version, payload FROM past_records WHERE row_id IN (SELECT row_id FROM sync_rows WHERE table_name = 'workouts')
       UNION SELECT version, payload FROM sync_rows WHERE table_name = 'workouts' AND payload ->> 'workoutType' = 'Log'
       ORDER BY version`,
    )
    .all();
  return versions.map(({ version, payload }) => {
    const { updatedAt, workoutData = [] } = JSON.parse(String(payload)) as Workout;
    const values = workoutData.map(({ exerciseData = [] }) =>
      exerciseData
        .map(({ setCompleted, setMeasurements = [] }) => {
          const reps = setMeasurements.find(({ measurementCode }) => measurementCode === 'REPS');
          return `${reps?.measurementValue ?? '-'}${setCompleted ? '✓' : ''}`;
        })
        .join(' '),
    );
    return `${new Date(Number(version)).toISOString()} ${updatedAt}: ${values.join(' | ')}`;
  });
}

async function settle(name: string, read: () => unknown, readWanted: () => unknown) {
  const end = Date.now() + PATIENCE_MS;
  for (;;) {
    const [found, wanted] = [await read(), await readWanted()];
    if (isDeepStrictEqual(found, wanted)) return;
    if (Date.now() > end) {
      throw new Error(`${name} has\n${JSON.stringify(found)}\nand should have\n${JSON.stringify(wanted)}`);
    }
    await new Promise((done) => setTimeout(done, 500));
  }
}
