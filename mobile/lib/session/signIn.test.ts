/*
 * Runs the session operations end to end against a test server. Each test calls them on `app`,
 * reads the codes that were sent out of `server`, and checks both the returned outcomes and
 * `app.state()`. `restart` ends and starts the app in between, so what a test finds afterwards was
 * restored and not merely left over. Some tests set `server.moods` to make answers late or
 * failing.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#/platform/storage/device.node';
import { app, restart, server, user } from './testing/eachSession';
import { newestCode, PASSWORD } from './testing/startApp';

test('a person signs up, enters the code, stays signed in and signs out', async () => {
  const email = 'ada@example.com';
  expect(await app.signup(email, PASSWORD, 'ada')).toEqual({
    status: 'verification-required',
    email,
    channel: 'email',
  });
  // A refused code must leave the contact pending, so that the next attempt can follow without a
  // new sign-up.
  await app.verifyEmailCode(email, '000 000');
  expect(app.state()).toMatchObject({
    error: 'That code is incorrect or has expired.',
    pendingVerificationEmail: email,
  });
  // The spaces around the code check that it is trimmed before it is sent.
  await app.verifyEmailCode(email, ` ${newestCode(server, email)} `);
  expect(app.state()).toMatchObject({
    authRestoreMode: 'manual-login',
    pendingVerificationEmail: null,
    isLoading: false,
  });
  // The app token may arrive after `verifyEmailCode` has resolved. The restart below is restored
  // from it, so it has to be there first.
  await vi.waitFor(() => expect(app.getAppToken()).not.toBeNull());

  await restart();
  expect(app.state()).toMatchObject({ authRestoreMode: 'app-token', isRestoring: false });
  expect(user()?.userName).toBe('ada');

  await app.signOut();
  expect(app.state().authData).toBeUndefined();
  await restart();
  expect(app.state()).toMatchObject({ authRestoreMode: 'none', isRestoring: false });
  // Matches keys with "user" anywhere in them or "token" at the end, in both stores.
  expect([...device.items.keys(), ...device.secrets.keys()].filter((key) => /user|token$/.test(key))).toEqual(
    [],
  );
});

test('signing in works by phone, and by texted code', async () => {
  const phone = '+12025550123';
  const signedUp = await app.signup('', PASSWORD, '', { phone: '(202) 555-0123' });
  expect(signedUp).toEqual({ status: 'verification-required', email: phone, channel: 'sms' });
  expect(await app.resendPendingVerification()).toBe(true);
  await app.verifyPhoneCode(phone, newestCode(server, phone));
  expect(user()?.phoneNumber).toBe(phone);

  await app.signOut();
  expect(await app.login('202 555 0123', PASSWORD)).toEqual({ status: 'authenticated' });
  await app.signOut();
  // Requested directly because the session operations can't ask for a login code:
  // `resendPendingVerification` sends one of type 'signup'.
  await fetch(`${server.url}/api/auth/phone-code`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ phone, type: 'login' }),
  });
  expect(await app.verifySmsLoginCode(phone, newestCode(server, phone))).toBe(true);
});

test('an app that was ended while its owner read the code still asks for it', async () => {
  const email = 'ada@example.com';
  await app.signup(email, PASSWORD, 'ada');
  await restart();
  expect(app.state()).toMatchObject({ pendingVerificationEmail: email, pendingVerificationChannel: 'email' });
  expect(await app.resendPendingVerification()).toBe(true);
  await app.verifyEmailCode(email, newestCode(server, email));
  expect(user()?.userName).toBe('ada');

  await app.signOut();
  // Signing out must also end what the earlier restart brought back, or the code screen would
  // return here.
  await restart();
  expect(app.state().pendingVerificationEmail).toBeNull();
});

test('the way back from the code screen forgets the contact, and a code that is still being checked', async () => {
  const email = 'ada@example.com';
  await app.signup(email, PASSWORD, 'ada');
  // The delay keeps the check unanswered while `signOut` runs. The correct code is then accepted
  // too late, and must leave neither a session nor a token.
  server.moods.delay = 50;
  const checking = app.verifyEmailCode(email, newestCode(server, email));
  await app.signOut();
  await checking;
  expect(app.state()).toMatchObject({ pendingVerificationEmail: null, error: null });
  expect(app.state().authData).toBeUndefined();
  expect(app.getAccessToken()).toBeNull();
});

test('who signs up again with another password signs in with the one that they typed last', async () => {
  const email = 'ada@example.com';
  await app.signup(email, 'a first password', 'ada');
  // Replaces the remembered password, so the code is sent with the second one.
  await app.signup(email, PASSWORD, 'ada');
  await app.verifyEmailCode(email, newestCode(server, email));
  await app.signOut();
  expect(await app.login(email, PASSWORD)).toEqual({ status: 'authenticated' });
});

test('a wrong password is told kindly', async () => {
  expect(await app.login('nobody', PASSWORD)).toEqual({ status: 'failed' });
  expect(app.state().error).toBe("Those login details aren't right. Please check them and try again.");
  // The same call now fails for another reason, and must no longer blame the login details.
  server.moods.status = 500;
  await app.login('nobody', PASSWORD);
  expect(app.state().error).toBe('Something went wrong on our end. Please try again in a moment.');
});
