import type { LiveEvent } from '@corvanta/shared/src/LiveEvent';
import { afterEach, expect, test, vi } from 'vitest';
import { app, server, user } from '../session/testing/eachSession';
import { signUpAs } from '../session/testing/startApp';

let disconnect = () => {};
afterEach(() => disconnect());

/** What this device's connection has told since. */
async function listen() {
  const { connectLive } = await import('./live');
  const heard: (LiveEvent['type'] | 'connected' | 'disconnected')[] = [];
  const connection = connectLive({
    onEvent: ({ type }) => heard.push(type),
    onStatus: (status) => heard.push(status),
  });
  disconnect = connection.disconnect;
  return { heard, ...connection };
}

const news = { type: 'conversation.removed', conversationId: 'one' } as const;
const tell = () => server.context.live.tell(user()?.userId ?? '', news);

test('a person hears what they are told, and nothing once signed out', async () => {
  await signUpAs(app, server, 'mia');
  const { heard } = await listen();
  await vi.waitFor(() => expect(heard).toEqual(['connected']));
  tell();
  await vi.waitFor(() => expect(heard).toEqual(['connected', news.type]));

  const mia = user()?.userId ?? '';
  await app.signOut();
  expect(heard.at(-1)).toBe('disconnected');
  await vi.waitFor(() => expect(server.context.live.isConnected(mia)).toBe(false));

  await signUpAs(app, server, 'noah');
  await vi.waitFor(() => expect(server.context.live.isConnected(user()?.userId ?? '')).toBe(true));
  expect(server.context.live.isConnected(mia)).toBe(false);
});

test('a lost connection comes back, though its token is no longer taken', async () => {
  await signUpAs(app, server, 'mia');
  const { heard } = await listen();
  await vi.waitFor(() => expect(heard).toEqual(['connected']));
  app.setTokens('no.longer.taken', app.getRefreshToken());
  server.context.live.end({ userId: user()?.userId ?? '' });
  await vi.waitFor(() => expect(heard).toEqual(['connected', 'disconnected', 'connected']));
});

test('devices that nobody uses the connection on are not connected', async () => {
  await signUpAs(app, server, 'mia');
  const first = await listen();
  const second = await listen();
  await vi.waitFor(() => expect(second.heard).toEqual(['connected']));
  first.disconnect();
  tell();
  await vi.waitFor(() => expect(second.heard).toContain(news.type));
  expect(first.heard).toEqual(['connected']);
  second.disconnect();
  await vi.waitFor(() => expect(server.context.live.isConnected(user()?.userId ?? '')).toBe(false));
});
