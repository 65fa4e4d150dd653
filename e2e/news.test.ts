import { expect } from 'vitest';
import { findRuna } from './findRuna.ts';
import { PHONE, test } from './harness.ts';
import { keepSecret } from './keepSecret.ts';

test('the news of a release opens once for a person, leads to what it speaks of, and asks for a rating', async ({
  phone,
  server,
  browser,
}) => {
  server.moods.noNews = false;
  const app = await phone.newPage();
  await app.goto(`${server.url}/api/health`);
  await app.evaluate(() => localStorage.setItem('corvanta-simulated-store', 'on'));
  await app.goto(server.url);
  await app.getByRole('heading', { name: /^Welcome to Corvanta/ }).waitFor();
  await app.getByText('Do you like Corvanta?').scrollIntoViewIfNeeded();
  await app.getByRole('button', { name: 'Rate it' }).click();
  await app.getByText('Thank you!').waitFor();
  await app.getByRole('button', { name: 'Done' }).click();
  await app.getByRole('link', { name: 'Log a meal' }).click();
  await app.getByRole('heading', { name: 'Fuel' }).first().waitFor();

  // Her other phone learns of it from the account.
  const { accessToken } = findRuna(server);
  const look = { viewport: PHONE, hasTouch: true, locale: 'en-US' };
  const other = await (await browser.newContext(look)).newPage();
  await other.goto(`${server.url}/api/health`);
  await keepSecret(other, 'cv-access-token', accessToken);
  await keepSecret(other, 'cv-walkthroughs', 'off');
  const asked: string[] = [];
  other.on('request', (request) => asked.push(request.url()));
  await other.goto(server.url);
  await other.getByRole('tab', { name: 'You' }).waitFor();
  await other.waitForTimeout(6000);
  expect(asked.filter((url) => url.includes('/whats-new/'))).toEqual([]);
  await other.context().close();
});
