import { afterEach, beforeEach } from 'vitest';
import { wipeDevice } from '#/platform/storage/device.node';
import { type RunningServer, start } from '../../../../server/src/start';
import { type App, startApp } from './startApp';

/** Each test of a file that imports this has a server, an empty device and the app's session of its own. */
export let server: RunningServer;
export let app: App;

beforeEach(async () => {
  wipeDevice();
  server = await start();
  await restart();
});
afterEach(() => server.close());

/** Opens the app anew. `app.started` resolves once it knows who is signed in. */
export async function reopen() {
  app = await startApp(server);
}

export async function restart() {
  await reopen();
  await app.started;
}

export const user = () => app.state().authData?.userInfo;
