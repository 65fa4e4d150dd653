import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { callApi } from '../server/src/testing/callApi.ts';
import { testNewPhone } from './harness.ts';
import { keepSecret } from './keepSecret.ts';
import { leaveOutQuestions } from './leaveOutQuestions.ts';
import { say, speak, startTalking } from './talk.ts';

const account = { email: 'runa@example.com', password: 'correct horse battery', userName: 'runa' };
const button = (app: Page, name: string | RegExp) => app.getByRole('button', { name });
const field = (app: Page, name: string) => app.getByRole('textbox', { name });

type MatchAll = (this: string, pattern: RegExp) => Iterable<RegExpExecArray>;

/** Takes from the browser's engine what that of phones lacks. */
function weakenEngine() {
  for (const kind of [Array.prototype, Object.getPrototypeOf(Uint8Array.prototype) as object])
    Reflect.deleteProperty(kind, 'toSorted');
  const formats = ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'];
  for (const name of formats) Reflect.deleteProperty(Intl, name);
  const matchAll = Reflect.get(String.prototype, 'matchAll') as MatchAll;
  const withoutGroups = (match: RegExpExecArray) => Object.assign(match, { groups: undefined });
  const value: MatchAll = function (pattern) {
    return Array.from(matchAll.call(this, pattern), withoutGroups).values();
  };
  Object.defineProperty(String.prototype, 'matchAll', { configurable: true, value });
}

testNewPhone(
  "people sign in and log what they type and say in an engine like the phone's",
  async ({ phone, app, server }) => {
    leaveOutQuestions(server);
    await callApi(server, 'POST', '/auth/signup', { body: account });
    const sent = server.context.database.prepare('SELECT code FROM outbox ORDER BY id DESC').get();
    const body = { email: account.email, token: String(sent?.code), type: 'signup' };
    await callApi(server, 'POST', '/auth/verify-otp', { body });
    await keepSecret(app, 'cv-walkthroughs', 'off');

    await phone.addInitScript(weakenEngine);
    await app.reload();
    await field(app, 'Email, phone, or username').fill(account.email);
    await field(app, 'Password').fill(account.password);
    await button(app, 'Sign in').click();
    await app.getByRole('tab', { name: 'You' }).waitFor();

    await app.goto(`${server.url}/log-food`);
    await app.getByText('Describe it').click();
    await field(app, 'Food line 1').fill('3 eggs and a slice of toast');
    await button(app, /Add to meal · \d+ kcal/).click();
    await button(app, 'Log').first().click();
    await app.getByRole('tab', { name: 'Fuel', exact: true }).click();
    await app.getByText('3 pieces').waitFor();

    await app.goto(server.url);
    await startTalking(app);
    const started = app.getByText(/^(Workout started\.|A workout is already in progress)/).first();
    await expect
      .poll(async () => {
        await speak(app, 'start a workout'); // is refused until the app knows whether one is open
        await app.waitForTimeout(500);
        return started.isVisible();
      })
      .toBe(true);
    await say(app, 'add bench press', 'Added Barbell Bench Press');
    await say(app, '100 kilos for 8', 'Barbell Bench Press, set 1: 100 kg × 8');
    await app.reload();
    await expect.poll(() => button(app, 'Reps, Set 1').first().textContent()).toBe('8');
  },
);
