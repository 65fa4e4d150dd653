import { expect } from 'vitest';
import { tap } from '../tap.ts';
import { type Fingers, openWorkout } from './world.ts';

const PATIENCE_MS = 60_000;
const SHORTLY_MS = 5000;
/** The number may also rise by what the other device has counted, so that it doesn't tell of the last press. */
const SAVED_AFTER_MS = 3000;

/** What people log day by day. */
export const logFingers: Fingers = {
  /** Each device types into sets of its own: of two values in one cell only the later would stay. */
  type: {
    weight: 12,
    move: async ({ name, app, context }, world) => {
      await openWorkout({ name, app, context }, world.server);
      const point = await app.evaluate(findEmptyCell, {
        name: name === 'phone' ? 'Reps, Set 1' : 'Reps, Set 2',
        draw: world.chance.draw(),
      });
      if (!point) return;
      await app.mouse.click(point.x, point.y);
      const reps = String((world.created += 7)); // the next plans show up to a few more than these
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
  },
  addSet: {
    weight: 3,
    move: async (device, world) => {
      await openWorkout(device, world.server);
      await tap(device.app, /^Add set$/, world.chance);
    },
  },
  tick: {
    weight: 6,
    move: async (device, world) => {
      await openWorkout(device, world.server);
      await tap(device.app, /^Done, Set/, world.chance);
    },
  },
  read: {
    weight: 8,
    move: async ({ app }, { server, logged, chance }) => {
      await app.goto(`${server.url}/today`);
      const more = app.getByRole('button', { name: `One more: Pages` });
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
  },
  buy: {
    weight: 4,
    move: async ({ app }, world) => {
      await app.goto(`${world.server.url}/shopping-list`);
      const field = app.getByRole('textbox', { name: 'Something to buy' });
      await app.getByText('Nothing to buy').or(app.getByRole('checkbox')).first().waitFor();
      const line = `Thing${(world.created += 1)}`;
      await field.fill(line);
      await field.press('Enter');
      await app.getByRole('checkbox', { name: line }).waitFor();
      world.logged.lines.push(line);
    },
  },
  eat: {
    weight: 4,
    move: async ({ app }, world) => {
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
  },
  weigh: {
    weight: 4,
    move: async ({ app }, world) => {
      await app.goto(`${world.server.url}/weight`);
      await app.getByRole('button', { name: 'Record weight', exact: true }).first().click();
      const note = `Scales${(world.created += 1)}`;
      await app.getByRole('textbox', { name: 'Weight', exact: true }).fill('80');
      await app.getByRole('textbox', { name: 'Note' }).fill(note);
      const save = app.getByRole('button', { name: 'Save weight', exact: true });
      await save.click();
      await save.waitFor({ state: 'detached' });
      world.logged.weighIns.push(note);
    },
  },
  /** Each device fills a meal of its own: of one that both change, the later stays. */
  plan: {
    weight: 4,
    move: async ({ name, app }, world) => {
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
  },
};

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
