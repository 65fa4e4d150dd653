import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { seedAccounts } from '../server/src/seeds/seedAccounts.ts';
import { findMovedButtons } from './findMovedButtons.ts';
import { testNewPhone as test } from './harness.ts';
import { slowDownToCheapPhone } from './speed/measureApp.ts';
import { SEED_PASSWORD, signInAs } from './signInAs.ts';

const OPENS_FIRST_MS = 120_000;
const WHOLE_MS = 300_000;

const tab = (app: Page, name: string) =>
  app.getByRole('tab', { name, exact: true }).filter({ visible: true }).first();
const button = (app: Page, name: string | RegExp) =>
  app.getByRole('button', { name }).filter({ visible: true }).first();

test(
  'what stands on a page when it can first be pressed still stands there a second later',
  { timeout: WHOLE_MS },
  async ({ app, server }) => {
    await seedAccounts(server.context, SEED_PASSWORD);
    await signInAs(app, 'rising');
    await tab(app, 'Train').click();
    await button(app, /^Start an empty workout/).waitFor();
    // Years of records and the code of all pages arrive first: on a slowed processor that would take minutes.
    await app.waitForFunction(() => localStorage.getItem('code-at-hand'), null, { timeout: OPENS_FIRST_MS });
    await slowDownToCheapPhone(app);
    const moved: Record<string, string[]> = {};

    for (const name of ['Today', 'Fuel', 'Squads', 'You'])
      moved[name] = await findMovedButtons(tab(app, name));
    await tab(app, 'Squads').click();
    moved['a squad'] = await findMovedButtons(button(app, /^Lake Street Gym/));
    await button(app, 'Go back').click();

    const openSwitcher = () => button(app, /^Switch workspace/).click();
    await openSwitcher();
    const workspaces = await app
      .getByRole('menuitem')
      .evaluateAll((items) => items.map((item) => item.ariaLabel ?? ''));
    await app.keyboard.press('Escape');
    for (const name of workspaces.slice(1)) {
      await openSwitcher();
      moved[name] = await findMovedButtons(app.getByRole('menuitem', { name }));
    }
    await openSwitcher();
    await app.getByRole('menuitem').first().click();
    moved['Train'] = await findMovedButtons(tab(app, 'Train'));
    moved['Add exercises'] = await findMovedButtons(button(app, /^Start an empty workout/));

    expect(Object.fromEntries(Object.entries(moved).filter(([, buttons]) => buttons.length > 0))).toEqual({});
  },
);
