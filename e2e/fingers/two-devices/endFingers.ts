import {
  buildGoalRequest,
  emptyGoalForm,
  goalFormWithMetric,
} from '@corvanta/shared/src/coaching/goals/coachingGoalForm';
import { addDaysYmd, todayIso } from '@corvanta/shared/src/utils/localDay';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { findAccount } from '../../../server/src/account/accounts.ts';
import { issueAccessToken } from '../../../server/src/account/accessToken.ts';
import { openSyncRows } from '../../../server/src/sync/syncRows.ts';
import { callApi } from '../../../server/src/testing/callApi.ts';
import { findRuna } from '../../findRuna.ts';
import { reachServer } from '../accidents.ts';
import { tap } from '../tap.ts';
import { swapExercise } from '../workout.ts';
import { logFingers } from './logFingers.ts';
import { meet } from './meet.ts';
import { readOpenReps } from './readServer.ts';
import { settle } from './settle.ts';
import { COACH, type Device, type Fingers, toHands, type World } from './world.ts';

const SHORTLY_MS = 5000;
const WEIGHT = '50';

const button = (app: Page, name: string) => app.getByRole('button', { name, exact: true });

/** What ends, replaces or takes back something that the other device goes on with. */
export const endFingers: Fingers = {
  discard: {
    weight: 4,
    move: (device, world) =>
      throwAway(device, world, async ({ app }) => {
        await button(app, 'Workout menu').click();
        await button(app, 'Discard workout').click();
        await app.getByRole('dialog').getByRole('button', { name: 'Discard', exact: true }).click();
        await button(app, 'Workout menu').waitFor({ state: 'detached' });
      }),
  },
  replace: {
    weight: 4,
    move: (device, world) =>
      throwAway(device, world, async ({ app }) => {
        const { server, chance } = world;
        const templates = openSyncRows(server.context)
          .readAll(findRuna(server).userId, 'workouts')
          .filter(
            ({ workoutType, workoutTitle }) => workoutType === 'Template' && workoutTitle !== 'Full Body',
          );
        await app.goto(`${server.url}/w/${chance.pick(templates).workoutId}`);
        await button(app, 'Start workout').click();
        await button(app, 'Replace').click();
        await button(app, 'Workout menu').waitFor();
      }),
  },
  finish: {
    weight: 4,
    move: async (device, world) => {
      await meet(world);
      const own = await logDone(device, world);
      if (!own) return 'no set';
      const late = await logMeanwhile(device, world);
      const { app } = device;
      await button(app, 'Finish').click();
      await app.getByRole('dialog').getByRole('button', { name: 'Finish', exact: true }).click();
      await button(app, 'Continue').waitFor();
      await meet(world);
      return `${own}, meanwhile ${late}`;
    },
  },
  swap: {
    weight: 6,
    move: async (device, world) => {
      await meet(world);
      const own = await logDone(device, world);
      const late = await logMeanwhile(device, world);
      const isSwapped = await swapExercise(toHands(device, world.chance), { isCounted: true });
      const isUndone =
        isSwapped && world.chance.happens(0.4) && (await tap(device.app, /^Undo$/, world.chance));
      await device.app.waitForTimeout(SHORTLY_MS);
      await meet(world);
      return `${own}, meanwhile ${late}, ${isSwapped ? 'swapped' : 'not swapped'}${isUndone ? ', undone' : ''}`;
    },
  },
  /** The client looks at it on both devices, and the coach moves it before it is archived. */
  coachGoal: {
    weight: 3,
    move: async (device, world) => {
      const { server, logged, devices, chance } = world;
      await meet(world);
      const name = `Coached${(world.created += 1)}`;
      const goalId = name.toLowerCase();
      const form = goalFormWithMetric(emptyGoalForm(todayIso()), 'MANUAL');
      const goal = {
        ...buildGoalRequest({ ...form, name, cadence: 'DAILY', measurementType: 'COUNTER' }),
        goalId,
      };
      await askAsCoach(world, 'POST', '/goals', goal);
      for (const { app } of devices) {
        await app.goto(`${server.url}/g/${goalId}`);
        await app.getByText(name).first().waitFor();
      }
      await device.app.goto(`${server.url}/today`);
      const more = button(device.app, `One more: ${name}`);
      await more.click();
      await device.app.waitForTimeout(SHORTLY_MS);
      logged.coached.push(`${name}: 1`);
      const isLogged = () =>
        openSyncRows(server.context)
          .readAll(findRuna(server).userId, 'goal_progress')
          .some(({ goalInstanceId }) => goalInstanceId === goalId);
      await settle('The server', isLogged, () => true);
      if (chance.happens(0.5)) {
        await askAsCoach(world, 'PUT', `/goals/${goalId}`, { ...goal, startDate: addDaysYmd(todayIso(), 7) });
      }
      await askAsCoach(world, 'PUT', `/goals/${goalId}/archive`);
    },
  },
};

async function askAsCoach({ server }: World, method: string, path: string, body?: object) {
  const coach = findAccount(server.context, { column: 'user_name', value: COACH });
  if (!coach) throw new Error('The coach has no account.');
  const { accessToken } = issueAccessToken(server.context, coach);
  const client = findRuna(server).creatorProfileId;
  const answer = await callApi(server, method, `/coaching/clients/${client}${path}`, {
    accessToken,
    ...(body && { body }),
  });
  expect(answer.status).toBe(200);
}

/** What the other device logs out of reach stays, and may bring the rest back. */
async function throwAway(device: Device, world: World, end: (device: Device) => Promise<void>) {
  await meet(world);
  const gone = readOpenReps(world) ?? [];
  const late = await logMeanwhile(device, world);
  await end(device);
  for (const reps of gone) world.thrownAway.add(reps);
  world.logged.reps = world.logged.reps.filter((reps) => !gone.includes(reps));
  await meet(world);
  return `meanwhile ${late}`;
}

/** At times the other device logs a set that nobody hears of yet. */
async function logMeanwhile(device: Device, world: World): Promise<string | undefined> {
  const other = world.devices.find((one) => one !== device);
  if (!other || world.chance.happens(0.4)) return undefined;
  await reachServer(other.context, false);
  return logDone(other, world);
}

/** Types into a set and ticks it. A touch may miss: then nothing counts as logged. */
async function logDone(device: Device, world: World): Promise<string | undefined> {
  const { app } = device;
  const typed = await logFingers.type?.move(device, world);
  if (typeof typed !== 'string') return undefined;
  const find = () => app.evaluate(findTick, typed);
  const tick = await find();
  if (tick && !tick.isDone) await app.mouse.click(tick.x, tick.y);
  if (!(await find())?.isDone) {
    await app.keyboard.type(WEIGHT); // it was asked for
    await app.keyboard.press('Enter');
    await app.keyboard.press('Escape');
  }
  const isDone = await expect
    .poll(async () => (await find())?.isDone, { timeout: SHORTLY_MS })
    .toBe(true)
    .then(
      () => true,
      () => false,
    );
  if (isDone) return typed;
  // What is only typed goes with its workout.
  world.thrownAway.add(typed);
  world.logged.reps = world.logged.reps.filter((reps) => reps !== typed);
  return undefined;
}

/** Runs in the page: the mark beside these repetitions. */
function findTick(reps: string) {
  const middle = (element: Element) => {
    const { left, top, width, height } = element.getBoundingClientRect();
    return { x: left + width / 2, y: top + height / 2 };
  };
  const cells = [...document.querySelectorAll<HTMLElement>('[aria-label^="Reps, Set"]')];
  const cell = cells.find(
    (one) => document.getElementById(one.getAttribute('aria-describedby') ?? '')?.innerText === reps,
  );
  if (!cell) return null;
  cell.scrollIntoView({ block: 'center' });
  const { y } = middle(cell);
  const ticks = [...document.querySelectorAll<HTMLElement>('[role=checkbox][aria-label^="Done, Set"]')];
  const [tick] = ticks.toSorted((a, b) => Math.abs(middle(a).y - y) - Math.abs(middle(b).y - y));
  return tick ? { ...middle(tick), isDone: tick.ariaChecked === 'true' } : null;
}
