import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { seedAccounts } from '../server/src/seeds/seedAccounts.ts';
import { findBarriers } from './findBarriers.ts';
import { testNewPhone } from './harness.ts';
import { keepSecret } from './keepSecret.ts';
import { openOwnSettings } from './openOwnSettings.ts';
import { touch } from './touch.ts';

const PASSWORD = 'correct horse battery';

/** The page before may still be leaving. */
const press = (app: Page, name: string) => app.getByRole('button', { name, exact: true }).last().click();
const chapter = (app: Page, name: string) => app.getByRole('heading', { name, exact: true }).waitFor();

testNewPhone(
  'a stranger looks around, comes back to where they were, and takes their name along to the questions',
  async ({ app, server }) => {
    await app.goto(server.url);
    await chapter(app, 'Corvanta');
    await press(app, 'Get started');
    await chapter(app, 'Train');
    await app.getByRole('progressbar', { name: 'Chapter 1 of 4' }).waitFor();
    const finger = await touch(app);
    await finger.drag({ x: 330, y: 420 }, { x: 60, y: 430 });
    await chapter(app, 'Move');
    await app.goBack();
    await chapter(app, 'Train');
    await press(app, 'Next');
    await chapter(app, 'Move');
    await app.reload();
    await chapter(app, 'Move');

    await press(app, 'Skip the tour');
    await app.getByRole('textbox', { name: 'Name' }).fill('Runa 👩‍👩‍👧');
    await press(app, 'Continue');
    await app.getByRole('heading', { name: 'Which body do you train?' }).waitFor();
    await app.goto(server.url); // the next day
    await app.getByRole('heading', { name: 'Which body do you train?' }).waitFor();
    await app.goto(`${server.url}/welcome/you`);
    const name = app.getByRole('textbox', { name: 'Name' });
    await expect.poll(() => name.inputValue()).toBe('Runa 👩‍👩‍👧');
  },
);

testNewPhone(
  'whoever has an account signs in from any chapter, finds the page they came for, and is known from then on',
  async ({ app, server }) => {
    await seedAccounts(server.context, PASSWORD);
    await keepSecret(app, 'cv-walkthroughs', 'off'); // a tour would lie over what the test presses
    await app.goto(`${server.url}/e/PUSH-UP`);
    await press(app, 'Get started');
    await chapter(app, 'Train');
    await press(app, 'I have an account');
    await app.getByRole('textbox', { name: 'Email, phone, or username' }).fill('fresh');
    await app.getByRole('textbox', { name: 'Password' }).fill(PASSWORD);
    await press(app, 'Sign in');
    await app.getByRole('heading', { name: 'Push-up' }).first().waitFor();

    await app.goto(server.url);
    await openOwnSettings(app);
    await press(app, 'Sign out');
    await app.getByRole('textbox', { name: 'Password' }).waitFor();
    await app.goto(server.url);
    await app.getByRole('textbox', { name: 'Password' }).waitFor();
  },
);

testNewPhone(
  'the welcome can be read and pressed with keys, without motion, in light and dark',
  async ({ app, server }) => {
    const barriers: Record<string, string[]> = {};
    for (const colorScheme of ['light', 'dark'] as const) {
      await app.emulateMedia({ colorScheme, reducedMotion: 'reduce' });
      await app.goto(`${server.url}/welcome`);
      const look = async (name: string) => {
        await chapter(app, name);
        await app.waitForTimeout(400); // buttons follow the words
        const found = await findBarriers(app);
        if (found.length > 0) barriers[`${name}, ${colorScheme}`] = found;
      };
      const go = (name: string) => app.getByRole('button', { name, exact: true }).press('Enter');
      await look('Corvanta');
      await go('Get started');
      for (const name of ['Train', 'Move', 'Fuel', 'Reach']) {
        await look(name);
        await go('Next');
      }
      await look('What shall we call you?');
      await app.goto(`${server.url}/welcome/sign-in`);
      await look('Welcome back');
    }
    expect(barriers).toEqual({});
  },
);
