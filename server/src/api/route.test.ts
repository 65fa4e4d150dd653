import fastify from 'fastify';
import { expect, test } from 'vitest';
import { answer } from './answer.ts';
import { serve } from './route.ts';

test('the compiler refuses a handler that answers something else than the app expects', async () => {
  const api = fastify();
  // @ts-expect-error A field is misspelt.
  serve(api, 'resolveFoods', () => answer({ ingredient: [] }));
  // @ts-expect-error There is no number.
  serve(api, 'getUnreadNotificationCount', () => answer());
  serve(api, 'getActiveMealPlan', () => answer(null)); // nobody needs one
  expect((await api.inject('/notifications/unread/count')).json()).toEqual({ status: 200, data: null });
});
