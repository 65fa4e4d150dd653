import type { Page } from 'playwright-core';
import { seedAccounts } from '../../server/src/seeds/seedAccounts.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { keepSecret } from '../keepSecret.ts';
import { measureApp } from './measureApp.ts';

const PASSWORD = 'correct horse battery';

/** Signs one of the seeded people in, who then stands on the Train tab. */
export const measureAs = (
  userName: string,
  measure: (app: Page) => Promise<number>,
  prepare: (server: RunningServer) => void = () => {},
) =>
  measureApp(
    async (app) => {
      const { origin } = new URL(app.url());
      await keepSecret(app, 'cv-walkthroughs', 'off'); // a tour would lie over what is measured
      await app.goto(`${origin}/login`);
      await app.getByRole('textbox', { name: 'Email, phone, or username' }).fill(userName);
      await app.getByRole('textbox', { name: 'Password' }).fill(PASSWORD);
      await app.getByRole('button', { name: 'Sign in', exact: true }).click();
      await app.getByRole('tab', { name: 'Train', exact: true }).click();
      return measure(app);
    },
    async (server) => {
      await seedAccounts(server.context, PASSWORD);
      prepare(server);
    },
  );
