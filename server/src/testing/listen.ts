import type { LiveEvent } from '@corvanta/shared/src/LiveEvent';
import { LIVE_PATH, LIVE_PROTOCOL } from '@corvanta/shared/src/sync/live/liveProtocol';
import { toBearerProtocol } from '@corvanta/shared/src/sync/live/bearerProtocol';
import { vi } from 'vitest';
import type { RunningServer } from '../start.ts';

/** What a connected device of a person hears from now on. */
export async function listen({ url }: RunningServer, accessToken: string) {
  const socket = new WebSocket(`${url.replace('http', 'ws')}/api${LIVE_PATH}`, [
    LIVE_PROTOCOL,
    toBearerProtocol(accessToken),
  ]);
  const heard: LiveEvent[] = [];
  socket.addEventListener('message', ({ data }) => heard.push(JSON.parse(String(data)) as LiveEvent));
  await new Promise((resolve) => socket.addEventListener('open', resolve));
  return {
    heard,
    say: (event: object) => socket.send(JSON.stringify(event)),
    next: <Type extends LiveEvent['type']>(type: Type) =>
      vi.waitFor(() => {
        const event = heard.find((one) => one.type === type);
        if (!event) throw new Error(`No ${type} yet`);
        heard.splice(heard.indexOf(event), 1);
        return event as Extract<LiveEvent, { type: Type }>;
      }),
  };
}
