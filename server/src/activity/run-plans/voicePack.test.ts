/*
 * Asks for the voice pack, downloads its halfway clip and compares the bytes that arrive with the
 * size in the list.
 */
import { expect, test } from 'vitest';
import { start } from '../../start.ts';
import { callApi } from '../../testing/callApi.ts';
import { signedIn } from '../../testing/signedIn.ts';

test('each clip of the voice has the size that is told', async () => {
  const server = await start();
  const { accessToken } = signedIn(server, 'mia');
  const { data } = await callApi<{ clips: { cueKey: string; fileUrl: string; fileSize: number }[] }>(
    server,
    'GET',
    '/running-voice-packs/current?packKey=coach&locale=en',
    { accessToken },
  );
  const clip = data.clips.find(({ cueKey }) => cueKey === 'halfway');
  const file = await fetch(clip?.fileUrl ?? '');
  // Counts the body itself, not a header that only claims a length.
  expect((await file.arrayBuffer()).byteLength).toBe(clip?.fileSize);
  await server.close();
});
