import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { test } from './harness.ts';
import { touch } from './touch.ts';

const tab = (app: Page, name: string) => app.getByRole('tab', { name, exact: true });
const heading = (app: Page, name: string) => app.getByRole('heading', { name, exact: true });
const isOn = (app: Page, name: string) => heading(app, name).first().waitFor();

const NAV_ZONE = 800; // within the tab bar, on a phone 844 high

test('people swipe, switch and move between tabs, and find the app where they left it', async ({
  signedIn: app,
}) => {
  await isOn(app, 'Today');
  const finger = await touch(app);

  await tab(app, 'Squads').click();
  await isOn(app, 'Squads');
  await finger.drag({ x: 300, y: 400 }, { x: 60, y: 400 }); // above the navigation zone: nothing moves
  await finger.drag({ x: 300, y: NAV_ZONE }, { x: 270, y: NAV_ZONE }, 400); // too short and too slow
  await isOn(app, 'Squads');
  await finger.drag({ x: 300, y: NAV_ZONE }, { x: 60, y: NAV_ZONE });
  await isOn(app, 'Nutrition');
  await heading(app, 'Squads').waitFor({ state: 'hidden' });
  await tab(app, 'Recipes').click();
  await isOn(app, 'Recipes');

  await app.reload();
  await isOn(app, 'Recipes');
  await finger.drag({ x: 60, y: NAV_ZONE }, { x: 300, y: NAV_ZONE });
  await isOn(app, 'Squads');
  await finger.drag({ x: 60, y: NAV_ZONE }, { x: 300, y: NAV_ZONE }); // the last one stands before the first
  await isOn(app, 'Activity');

  await finger.hold({ x: 200, y: NAV_ZONE }, { x: 124, y: NAV_ZONE }); // one place to the left
  await isOn(app, 'Goals');
  await app.getByRole('button', { name: /^Switch workspace/ }).click();
  await app.getByRole('menuitem', { name: 'Workout' }).click();
  await isOn(app, 'Squads');
});

/** Runs in the page: notes where the training screen's first button stood, and how its section's mark was seen. */
function watchTraining() {
  const places = new Set<number>();
  const marks = new Set<string>();
  const look = () => {
    const top = document.querySelector('[aria-label="Start an empty workout"]')?.getBoundingClientRect().top;
    const lists = [...document.querySelectorAll('[role=tablist]')];
    const mark = lists.find(({ textContent }) => textContent.includes('Cardio'))?.firstElementChild;
    if (top && mark) {
      places.add(top);
      marks.add(getComputedStyle(mark).opacity);
    }
    requestAnimationFrame(look);
  };
  look();
  Object.assign(globalThis, { places, marks });
}

test('a tab returns as it was left: nothing jumps, and no mark goes missing', async ({ signedIn: app }) => {
  const layoutIsTold = () => app.waitForTimeout(100);
  await tab(app, 'Train').click();
  const start = app.getByRole('button', { name: 'Start an empty workout' });
  await start.waitFor();
  await app.addInitScript(watchTraining);
  await app.reload();
  await start.waitFor();
  await layoutIsTold();
  await app.evaluate('marks.clear()');
  await tab(app, 'Squads').click();
  await start.waitFor({ state: 'hidden' });
  await layoutIsTold();
  await tab(app, 'Train').click();
  await start.waitFor();
  await layoutIsTold();
  expect(await app.evaluate('[places.size, ...marks]')).toEqual([1, '1']);
});

test('the focus of a control in the next pane shifts nothing', async ({ signedIn: app }) => {
  await isOn(app, 'Today');
  const finger = await touch(app);
  const beside = app.locator('[aria-label="Recipes"]');
  // The finger stays down, so both panes stay in view for as long as the checks take.
  const slide = () => finger.slide({ x: 300, y: NAV_ZONE }, { x: 120, y: NAV_ZONE });
  const isBesideShown = () =>
    beside.waitFor({ timeout: 2000 }).then(
      () => true,
      () => false,
    );
  await slide();
  while (!(await isBesideShown())) {
    // On a busy machine the finger seemed to rest, which opens the switcher.
    await finger.lift();
    await app.keyboard.press('Escape');
    await slide();
  }
  await beside.focus();
  const shifted = await app.evaluate(
    () =>
      // A strip of days stands where people can scroll it.
      [...document.querySelectorAll('*')].filter(
        (one) => one.scrollLeft > 0 && !/auto|scroll/.test(getComputedStyle(one).overflowX),
      ).length,
  );
  expect(shifted).toBe(0);
  await finger.lift();
});

test('a wide window has its tabs in a rail, and keeps the place when it becomes narrow', async ({
  signedIn: app,
}) => {
  await app.setViewportSize({ width: 1200, height: 800 });
  await tab(app, 'Squads').click();
  await isOn(app, 'Squads');
  const inRail = await tab(app, 'Squads').boundingBox();
  expect(inRail?.x).toBeLessThan(84);

  await app.setViewportSize({ width: 390, height: 844 });
  await expect.poll(async () => (await tab(app, 'Squads').boundingBox())?.x).toBeGreaterThan(150);
  await isOn(app, 'Squads');

  // A phone on its side has room for one tab, which opens the others out. Turning it ends a swipe.
  const finger = await touch(app);
  await finger.slide({ x: 300, y: NAV_ZONE }, { x: 240, y: NAV_ZONE }, 600); // too short and too slow to lead on
  await app.setViewportSize({ width: 844, height: 390 });
  await finger.lift();
  await expect.poll(async () => (await heading(app, 'Squads').boundingBox())?.x).toBeGreaterThan(0);
  const folded = tab(app, 'Squads. Show all tabs');
  await folded.press('Enter');
  await app.keyboard.press('Escape');
  await folded.dblclick(); // the second tap meets the first tab, which it was not meant for
  await tab(app, 'Fuel').click();
  await isOn(app, 'Fuel');
  await tab(app, 'Fuel. Show all tabs').waitFor();
  // Nothing lies over what stands below them.
  await app.getByRole('button', { name: 'Nutrition settings' }).click({ trial: true });
});

test('the workspaces can be switched by keyboard, and the focus is never lost', async ({ signedIn: app }) => {
  await app.setViewportSize({ width: 390, height: 600 });
  await tab(app, 'Train').click();
  const template = app.getByRole('button', { name: 'Start At Home' });
  await template.focus();
  const bar = await tab(app, 'Train').boundingBox();
  await expect
    .poll(async () => (await template.boundingBox())?.y ?? Infinity)
    .toBeLessThan((bar?.y ?? 0) - 90); // the whole row stands above the tab bar
  const section = tab(app, 'Library');
  const sectionTop = async () => (await section.boundingBox())?.y;
  await expect.poll(sectionTop).toBeLessThan(0); // the title bar has given way
  await section.focus();
  await expect.poll(sectionTop).toBeGreaterThan(0);

  const dots = app.getByRole('button', { name: /^Switch workspace/ });
  const focused = app.locator(':focus');
  await dots.press('Enter');
  await expect.poll(() => focused.getAttribute('aria-label')).toBe('Workout');
  for (let press = 0; press < 5; press += 1) await app.keyboard.press('Tab'); // past the last workspace
  expect(await focused.getAttribute('aria-label')).toMatch(/^Switch workspace/);
  await app.keyboard.press('Escape');
  await expect.poll(() => focused.getAttribute('aria-label')).toMatch(/^Switch workspace/);

  await app.keyboard.press('Enter');
  await expect.poll(() => focused.getAttribute('aria-label')).toBe('Workout');
  await app.keyboard.press('Tab');
  await app.keyboard.press('Tab');
  await app.keyboard.press('Enter');
  await isOn(app, 'Goals');

  await tab(app, 'Today').dblclick();
  const chat = app.getByRole('dialog', { name: 'Messages' });
  await chat.waitFor();
  await app.keyboard.press('Escape'); // closes the chat, and leaves the workspace below it alone
  await chat.waitFor({ state: 'hidden' });
  await isOn(app, 'Goals');

  await app.goBack(); // the tab before: it shows, though the goals lay over it
  await isOn(app, 'Today');
});

const LINKS = [
  ['/w/runa/leg-day', 'Workout'],
  ['/squads/runa/ab12/app?x=1', 'Squad'],
  ['/recipes/runa/soup', 'Recipe'],
  ['/recipes/@runa', 'runa'],
  ['/goals?x=1', 'Goals'],
  ['/hub/goals/progress', 'Progress'],
  ['/ps/ab12cd?ref=x', 'Train'],
  ['/gyms', 'Gyms'],
  ['/activity', 'Train'],
  ['/hub/constructor', 'Train'], // unknown: the app stays where it was
] as const;

test(
  'links end on their screen, also when the page is loaded again',
  { timeout: 120_000 },
  async ({ signedIn: app, server }) => {
    for (const [path, name] of LINKS) {
      await app.goto(server.url + path);
      await isOn(app, name);
      await app.waitForLoadState('networkidle'); // by then the device has noted where the app stands
      await app.reload();
      await isOn(app, name);
    }
  },
);
