/*
 * Wraps measureApp for jobs that need a seeded person. The second function runs first: it seeds
 * the accounts and then calls prepare, which can thus look them up, before anyone signs in.
 */
import type { Page } from 'playwright-core';
import { seedAccounts } from '../../server/src/seeds/seedAccounts.ts';
import type { RunningServer } from '../../server/src/start.ts';
import { SEED_PASSWORD, signInAs } from '../signInAs.ts';
import { measureApp } from './measureApp.ts';

/** Signs one of the seeded people in, who then stands on the Train tab. */
export const measureAs = (
  userName: string,
  measure: (app: Page) => Promise<number>,
  prepare: (server: RunningServer) => void = () => {},
) =>
  measureApp(
    async (app) => {
      await signInAs(app, userName);
      await app.getByRole('tab', { name: 'Train', exact: true }).click();
      return measure(app);
    },
    async (server) => {
      await seedAccounts(server.context, SEED_PASSWORD);
      // Not awaited, so prepare has to finish its work before it returns.
      prepare(server);
    },
  );
