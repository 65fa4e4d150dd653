/*
 * Runs connectGarmin against the test server, with a function playing the person at the opened
 * page. The steps share one account and build on each other, so their order matters.
 */
import { expect, test } from 'vitest';
import { app, server } from '#/lib/session/testing/eachSession';
import { signUpAs } from '#/lib/session/testing/startApp';

const answer = (choice: string) => (url: string) =>
  fetch(url, { method: 'POST', headers: { 'Content-Type': 'text/plain' }, body: `answer=${choice}` });

test('what the person did on the page of their watch’s service decides what they are told', async () => {
  const { connectGarmin } = await import('./connectGarmin');
  const { browseAs } = await import('#/platform/in-app-browser/inAppBrowser.node');
  await signUpAs(app, server, 'ada');
  const connect = (person: (url: string) => unknown) => {
    browseAs(person);
    return connectGarmin();
  };
  const closeAtOnce = () => {};
  expect(await connect(closeAtOnce)).toBeNull();
  expect(await connect(answer('cancel'))).toBe('incomplete');
  expect(await connect(answer('agree'))).toBe('connected');
  // The person is connected by now, so closing the page or saying no gives null, while the same no
  // gave 'incomplete' before.
  expect(await connect(closeAtOnce)).toBeNull();
  expect(await connect(answer('cancel'))).toBeNull();
});
