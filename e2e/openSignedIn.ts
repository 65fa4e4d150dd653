import type { SignInAnswer } from '@corvanta/shared/src/account/AuthData';
import type { Page } from 'playwright-core';
import type { RunningServer } from '../server/src/start.ts';
import { callApi } from '../server/src/testing/callApi.ts';
import { keepSecret } from './keepSecret.ts';
import { leaveOutQuestions } from './leaveOutQuestions.ts';

/** Opens the app for a person who has signed up on this device before. */
export async function openSignedIn(page: Page, server: RunningServer, userName = 'runa') {
  leaveOutQuestions(server);
  const email = `${userName}@example.com`;
  const account = { email, password: 'correct horse battery', userName };
  await callApi(server, 'POST', '/auth/signup', { body: account });
  const sent = server.context.database.prepare('SELECT code FROM outbox ORDER BY id DESC').get();
  const { data } = await callApi<SignInAnswer>(server, 'POST', '/auth/verify-otp', {
    body: { email, token: String(sent?.code), type: 'signup' },
  });
  await page.goto(`${server.url}/api/health`); // a page of the app's address, which leaves the app closed
  await keepSecret(page, 'cv-access-token', data.accessToken ?? '');
  await keepSecret(page, 'cv-refresh-token', data.refreshToken ?? '');
  await keepSecret(page, 'cv-ever-signed-in', '1');
  await keepSecret(page, 'cv-walkthroughs', 'off'); // a tour would lie over what tests press
  await page.goto(server.url);
  await page.getByRole('tab', { name: 'You' }).waitFor();
}
