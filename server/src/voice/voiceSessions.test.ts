import { toBearerProtocol } from '@corvanta/shared/src/sync/live/bearerProtocol';
import { SPEECH_PROTOCOL } from '@corvanta/shared/src/voice/speechProtocol';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type RunningServer, start } from '../start.ts';
import { callApi } from '../testing/callApi.ts';
import { signedIn } from '../testing/signedIn.ts';

let server: RunningServer;
let now = Date.now();
beforeAll(async () => {
  server = await start({ clock: () => now });
});
afterAll(() => server.close());

const begin = (accessToken: string) =>
  callApi<{ voiceSessionId: string; clientSecret: string }>(server, 'POST', '/voice/session', {
    accessToken,
  });

/** Whether the stand-in lets somebody in. */
const opens = (secret: string) =>
  new Promise<boolean>((resolve) => {
    const url = `${server.url.replace('http', 'ws')}/speech/v1/realtime?model=stand-in`;
    const socket = new WebSocket(url, [SPEECH_PROTOCOL, toBearerProtocol(secret)]);
    socket.addEventListener('open', () => {
      resolve(true);
      socket.close();
    });
    socket.addEventListener('error', () => resolve(false));
  });

test('a server without a speech service says so', async () => {
  expect(await begin(signedIn(server, 'ada').accessToken)).toMatchObject({ status: 503 });
});

test('a credential opens one connection within a minute, and usage counts only for one’s own session', async () => {
  server.context.speech = { by: 'stand-in' };
  const [mia, ben] = ['mia', 'ben'].map((name) => signedIn(server, name).accessToken);
  const { clientSecret, voiceSessionId } = (await begin(mia ?? '')).data;
  expect(await opens('made-up')).toBe(false);
  expect(await opens(clientSecret)).toBe(true);
  expect(await opens(clientSecret)).toBe(false);
  const late = (await begin(mia ?? '')).data;
  now += 61_000;
  expect(await opens(late.clientSecret)).toBe(false);

  const report = async (accessToken = '') => {
    const body = { secondsUsed: 30, toolCallCount: 2, ended: false };
    return (await callApi(server, 'POST', `/voice/session/${voiceSessionId}/usage`, { accessToken, body }))
      .status;
  };
  expect([await report(mia), await report(ben)]).toEqual([200, 404]);
});
