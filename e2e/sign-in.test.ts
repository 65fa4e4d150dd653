import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { RunningServer } from '../server/src/start.ts';
import { testNewPhone } from './harness.ts';
import { keepOnDevice } from './keepOnDevice.ts';
import { keepSecret } from './keepSecret.ts';
import { leaveOutQuestions } from './leaveOutQuestions.ts';
import { openOwnSettings } from './openOwnSettings.ts';

const PASSWORD = 'correct horse battery';
const field = (app: Page, label: string) => app.getByRole('textbox', { name: label });
const press = (app: Page, name: string) => app.getByRole('button', { name, exact: true }).click();
const follow = (app: Page, name: string) => app.getByRole('link', { name, exact: true }).click();

/** What the server has sent last by mail or text message. */
function latestCode({ context }: RunningServer, contact: string) {
  const row = context.database
    .prepare('SELECT code FROM outbox WHERE contact = ? ORDER BY id DESC')
    .get(contact);
  return String(row?.code);
}

async function signIn(app: Page, identifier: string, password: string) {
  await field(app, 'Email, phone, or username').fill(identifier);
  await field(app, 'Password').fill(password);
  await press(app, 'Sign in');
}

async function isSignedIn(app: Page, name: string) {
  await openOwnSettings(app);
  await app.getByText(`Signed in as ${name}`).waitFor();
}

testNewPhone.beforeEach(async ({ app, server }) => {
  leaveOutQuestions(server);
  await keepSecret(app, 'cv-walkthroughs', 'off'); // a tour would lie over what the tests press
  await app.reload();
});

const isSignedOut = (app: Page) => field(app, 'Email, phone, or username').waitFor();

/** The last digit sends it. */
async function enterCode(app: Page, server: RunningServer, contact: string) {
  await field(app, 'Code').waitFor();
  await field(app, 'Code').fill(latestCode(server, contact).replace(/^.../, '$& '));
}

async function fillSignUp(app: Page, server: RunningServer, name: string) {
  await follow(app, 'Create an account');
  await field(app, 'Handle').fill(name);
  await field(app, 'Email').fill(`${name}@example.com`);
  await field(app, 'Password').fill(PASSWORD);
  await press(app, 'Create account');
  await enterCode(app, server, `${name}@example.com`);
}

async function signUpByEmail(app: Page, server: RunningServer, name: string) {
  await fillSignUp(app, server, name);
  await isSignedIn(app, name);
}

testNewPhone(
  'somebody signs up by e-mail, stays signed in, and resets a forgotten password',
  async ({ app, server }) => {
    await follow(app, 'Create an account');
    await field(app, 'Handle').fill('runa');
    await field(app, 'Email').fill('Runa@Example.com');
    await press(app, 'Create account');
    await app.getByText('Complete all required fields').waitFor();
    await field(app, 'Password').fill(PASSWORD);
    await press(app, 'Create account');
    await enterCode(app, server, 'runa@example.com');
    await isSignedIn(app, 'runa');

    await app.reload();
    await isSignedIn(app, 'runa');
    await press(app, 'Sign out');
    await isSignedOut(app);
    await app.reload();
    await isSignedOut(app);

    await signIn(app, 'runa', 'something else');
    await app.getByText("Those login details aren't right").waitFor();
    await signIn(app, 'runa', PASSWORD);
    await isSignedIn(app, 'runa');
    await press(app, 'Sign out');

    await app.goto(`${server.url}/signup?channel=fax`);
    await field(app, 'Email').waitFor();
    await app.goto(`${server.url}/reset-password`); // a link that has lost its end
    await field(app, 'Email or phone').waitFor();
    await press(app, 'Back');
    await follow(app, 'Forgot password?');
    await field(app, 'Email or phone').fill('runa@example.com');
    await press(app, 'Send code');
    await enterCode(app, server, 'runa@example.com');
    await field(app, 'New password').fill('another long one');
    await press(app, 'Save password');
    await isSignedIn(app, 'runa');
  },
);

testNewPhone('whoever signs out stays so, however soon the page is closed', async ({ app, server }) => {
  await signUpByEmail(app, server, 'runa');
  await app.route(/signout/i, (route) => route.abort());
  const isLoaded = app.waitForEvent('load');
  await app.getByRole('button', { name: 'Sign out', disabled: false }).evaluate((button: HTMLElement) => {
    button.click();
    location.reload();
  });
  await isLoaded;
  await isSignedOut(app);
});

testNewPhone('a link that was opened before signing in is followed after it', async ({ app, server }) => {
  await keepSecret(app, 'cv-ever-signed-in', '1');
  await app.goto(`${server.url}/g/runa/read`);
  await fillSignUp(app, server, 'runa');
  await app.getByRole('heading', { name: 'Goal', exact: true }).first().waitFor();
});

testNewPhone('the same works by phone, with the password or a texted code', async ({ app, server }) => {
  await app.getByRole('link', { name: 'Create an account' }).press('Enter');
  await follow(app, 'Use a phone number instead');
  await field(app, 'Handle').focus();
  for (const text of ['ivo', '(415) 555-0134', PASSWORD]) {
    await app.keyboard.type(text);
    await app.keyboard.press('Enter'); // leads from field to field, and creates the account from the last
  }

  // The way back gives the number up; signing in asks for its code again.
  await field(app, 'Code').waitFor();
  await press(app, 'Back');
  await isSignedOut(app);
  await signIn(app, '415 555 0134', PASSWORD);
  await enterCode(app, server, '+14155550134');
  await isSignedIn(app, 'ivo');
  await press(app, 'Sign out');

  await follow(app, 'Text me a code instead');
  await field(app, 'Phone number').fill('+1 415 555 0134');
  await press(app, 'Text me a code');
  await field(app, 'Code').fill('000');
  await press(app, 'Sign in');
  await app.getByText('incorrect or has expired').waitFor();
  await app.keyboard.press('Escape'); // the phone's back button
  await app.getByText('incorrect or has expired').waitFor({ state: 'detached' });
  await press(app, 'Text me a code');
  await enterCode(app, server, '+14155550134');
  await isSignedIn(app, 'ivo');

  // Whoever gives the number up leaves its next owner no way in.
  await press(app, 'Email and phone');
  await field(app, 'New email or phone').fill('ivo@example.com');
  await field(app, 'Your password').fill(PASSWORD);
  await press(app, 'Send code');
  await enterCode(app, server, 'ivo@example.com');
  await app.getByText('You sign in with ivo@example.com now').first().waitFor();
  await press(app, 'Email and phone');
  await press(app, 'Remove +14155550134');
  await press(app, 'Remove');
  await app.getByText('+14155550134').waitFor({ state: 'detached' });
});

testNewPhone('with the server away the app starts with the person it knows', async ({ app, server }) => {
  await signUpByEmail(app, server, 'runa');

  server.moods.status = 503;
  await app.reload();
  await isSignedIn(app, 'runa');
  delete server.moods.status;
  await press(app, 'Sign out');
  await isSignedOut(app);
  expect(app.url()).toContain('/login');
});

testNewPhone(
  "another person on the same device finds none of the first one's answers",
  async ({ app, server }) => {
    await signUpByEmail(app, server, 'runa');
    const answer = { key: [{ url: '/feed' }], data: "runa's feed", at: Date.now() };
    await app.evaluate(keepOnDevice, ['query:feed', JSON.stringify(answer)] as const);
    await press(app, 'Sign out');
    await signIn(app, 'runa', PASSWORD);
    await isSignedIn(app, 'runa');
    expect(await app.evaluate(keepOnDevice, null)).toContain('query:feed');

    await press(app, 'Sign out');
    await signUpByEmail(app, server, 'ivo');
    expect(await app.evaluate(keepOnDevice, null)).not.toContain('query:feed');
  },
);
