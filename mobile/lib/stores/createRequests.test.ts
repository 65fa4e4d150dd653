import { expect, test } from 'vitest';
import { createRequests } from './createRequests';

test('the last request waits for somebody who listens, and is handed out once', () => {
  const { ask, takeWaiting, onRequest } = createRequests<string>();
  ask('breakfast');
  ask('lunch');
  expect([takeWaiting(), takeWaiting()]).toEqual(['lunch', null]);

  const heard: string[] = [];
  ask('too early');
  const stop = onRequest((request) => heard.push(request));
  ask('dinner');
  stop();
  expect(heard).toEqual(['dinner']);
  expect(takeWaiting()).toBeNull();
});
