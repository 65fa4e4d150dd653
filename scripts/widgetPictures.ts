// Takes the pictures of Android's widget list from the app's own page: `node scripts/widgetPictures.ts`
import type { SignInAnswer } from '@corvanta/shared/src/account/AuthData';
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { openCanvasPage } from '../content/figures/canvasPage.ts';
import { keepSecret } from '../e2e/keepSecret.ts';
import { seedAccounts } from '../server/src/seeds/seedAccounts.ts';
import { start } from '../server/src/start.ts';
import { callApi } from '../server/src/testing/callApi.ts';
import { buildApp } from './build.ts';
import { root } from './tools.ts';

/** By the names that `app.json` gives the files. */
const TITLES = {
  steps: 'Steps',
  macros: 'Food',
  fasting: 'Eating window',
  goals: 'Goals',
  streak: 'Streak',
  leaderboard: 'Leaderboard',
};
const TARGET = join(root, 'mobile/assets/widgets');
const PASSWORD = 'correct horse battery';

const server = await start({ page: process.env['PAGE'] ?? (await buildApp('web')) });
await seedAccounts(server.context, PASSWORD);
const { data } = await callApi<SignInAnswer>(server, 'POST', '/auth/login', {
  body: { identifier: 'rising', kind: 'username', password: PASSWORD },
});

const { page: blank, close } = await openCanvasPage();
const context = await blank
  .context()
  .browser()
  ?.newContext({
    viewport: { width: 390, height: 1200 },
    deviceScaleFactor: 2,
    locale: 'en-US',
  });
if (!context) throw new Error('The browser has gone.');
const page = await context.newPage();
await page.goto(`${server.url}/api/health`);
await keepSecret(page, 'cv-access-token', data.accessToken ?? '');
await keepSecret(page, 'cv-refresh-token', data.refreshToken ?? '');
await keepSecret(page, 'cv-ever-signed-in', '1');
await keepSecret(page, 'cv-walkthroughs', 'off');
// The board of friends is the one that was looked at last.
await page.goto(`${server.url}/feed`);
await page.getByRole('button', { name: /^Leaderboard/ }).waitFor();
await page.goto(`${server.url}/widgets`);

mkdirSync(TARGET, { recursive: true });
for (const [name, title] of Object.entries(TITLES)) {
  await page.getByRole('radio', { name: title }).click();
  const widget = page.getByTestId('medium-widget');
  await widget.waitFor();
  await page.waitForLoadState('networkidle');
  await widget.screenshot({ path: join(TARGET, `${name}.png`), omitBackground: true });
  console.log(`${name}.png`);
}
await close();
await server.close();
