/*
 * Connects pairs of shared documents to a running server and checks what passes between them.
 * Tests wait for `onSynced` before they write, then poll the other side, because changes arrive in
 * their own time. Every document goes through `open`, so that it is closed after the test even if
 * an expectation fails.
 */
import { PUBLIC_CHALLENGE_ROOM_ID } from '@corvanta/shared/src/games/pushups/challengeGames';
import { afterEach, expect, test, vi } from 'vitest';
import { openSharedDocuments } from '../../../server/src/sync/collab/sharedDocuments';
import { app, server } from '../session/testing/eachSession';
import { signUpAs } from '../session/testing/startApp';
import type { SharedDocument } from './openSharedDocument';

const opened: SharedDocument[] = [];
afterEach(() => {
  // `splice(0)` empties the list for the next test. A document that the test closed itself ignores
  // the second call.
  for (const document of opened.splice(0)) document.close();
});

async function open(kind: 'session' | 'room', id = 'one') {
  const { openSharedDocument } = await import('./openSharedDocument');
  const document = openSharedDocument({ kind, id });
  opened.push(document);
  return document;
}

const whenSynced = ({ onSynced }: SharedDocument) => new Promise<void>((resolve) => void onSynced(resolve));

test('what one device writes and shows, another one gets', async () => {
  const [mia, ben] = [await open('room'), await open('room')];
  await Promise.all([whenSynced(mia), whenSynced(ben)]);
  mia.doc.getMap('score').set('mia', 12);
  mia.presence.setLocalState({ name: 'Mia' });
  await vi.waitFor(() => expect(ben.doc.getMap('score').toJSON()).toEqual({ mia: 12 }));
  await vi.waitFor(() => expect([...ben.presence.getStates().values()]).toContainEqual({ name: 'Mia' }));
  mia.close();
  // The one left is Ben's own, as an Awareness starts with a state for its own client.
  await vi.waitFor(() => expect(ben.presence.getStates().size).toBe(1));
});

test('what was written without a connection is there afterwards, and so is who wrote it', async () => {
  await signUpAs(app, server, 'mia');
  const [mia, ben] = [await open('session'), await open('session')];
  await Promise.all([whenSynced(mia), whenSynced(ben)]);
  mia.presence.setLocalState({ name: 'Mia' });
  ben.presence.setLocalState({ name: 'Ben' });
  const seen: string[] = [];
  mia.onStatus((status) => seen.push(status));
  // If the service refuses this token, the next attempt hands it to renewToken, which can still
  // use the refresh token kept here.
  app.setTokens('no.longer.taken', app.getRefreshToken());
  openSharedDocuments(server.context).close();
  await vi.waitFor(() => expect(seen).toContain('reconnecting'));
  // The first new attempt waits 300 ms times 0.5 to 1, so at least 150 ms, which leaves time to
  // write while disconnected.
  mia.doc.getMap('values').set('weight', 80);
  await vi.waitFor(() => expect(ben.doc.getMap('values').get('weight')).toBe(80));
  for (const { presence } of [mia, ben]) {
    await vi.waitFor(() =>
      expect([...presence.getStates().values()]).toEqual(
        expect.arrayContaining([{ name: 'Mia' }, { name: 'Ben' }]),
      ),
    );
  }
  // Refused attempts in between add nothing, because only a close after 'connected' sets
  // 'reconnecting'.
  expect(seen).toEqual(['connected', 'reconnecting', 'connected']);
});

test('a room runs by the service’s clock', async () => {
  server.context.now = () => Date.now() + 90_000;
  const room = await open('room');
  await whenSynced(room);
  expect(Math.abs(room.now() - Date.now() - 90_000)).toBeLessThan(1000);
});

test('the public room begins anew soon after everybody has left, and a friend’s waits', async () => {
  const texts = async () => {
    const rooms = [await open('room', PUBLIC_CHALLENGE_ROOM_ID), await open('room', 'of-friends')];
    await Promise.all(rooms.map(whenSynced));
    // Read before the write below, so each call returns what the call before it left behind.
    const found = rooms.map(({ doc }) => doc.getMap('room').get('game'));
    for (const { doc } of rooms) doc.getMap('room').set('game', 'left');
    await vi.waitFor(() =>
      expect(openSharedDocuments(server.context).count('room', PUBLIC_CHALLENGE_ROOM_ID)).toBe(1),
    );
    for (const room of rooms) room.close();
    // The next call must not meet a connection of this one, or the room would not have been empty.
    await vi.waitFor(() =>
      expect(openSharedDocuments(server.context).count('room', PUBLIC_CHALLENGE_ROOM_ID)).toBe(0),
    );
    return found;
  };
  expect(await texts()).toEqual([undefined, undefined]);
  expect(await texts()).toEqual(['left', 'left']); // a moment without a signal
  // Ages both rooms by ten minutes without waiting, yet only the public one may lose its content.
  server.context.database.prepare('UPDATE shared_documents SET used_at = used_at - ?').run(10 * 60_000);
  expect(await texts()).toEqual([undefined, 'left']);
});
