import { vi } from 'vitest';
import type { RunningServer } from '../../../../server/src/start';

/**
 * Starts the app's session against a server as a new process would: its modules are loaded anew, and only what the
 * device's storage holds is left of the last start.
 */
export async function startApp(server: RunningServer) {
  vi.resetModules();
  vi.stubEnv('EXPO_PUBLIC_API_URL', `${server.url}/api`);
  const [
    { startSession },
    { sessionOperations },
    { sessionState },
    change,
    tokens,
    sessionTokens,
    { client },
    phase,
  ] = await Promise.all([
    import('../startSession'),
    import('../sessionOperations'),
    import('../sessionState'),
    import('../userChange'),
    import('../../client/tokens'),
    import('../../client/sessionTokens'),
    import('@corvanta/shared/src/api/client'),
    import('#/platform/app-state/appState'),
  ]);
  const started = startSession();
  return {
    started,
    ...sessionOperations,
    ...change,
    ...tokens,
    ...sessionTokens,
    ...phase,
    client,
    state: sessionState.getSnapshot,
  };
}

export type App = Awaited<ReturnType<typeof startApp>>;

export const newestCode = (server: RunningServer, contact: string) =>
  String(
    server.context.database.prepare('SELECT code FROM outbox WHERE contact = ? ORDER BY id DESC').get(contact)
      ?.code,
  );

/** A new account whose owner has entered the code, signed in on this device. */
export async function signUpAs(app: App, server: RunningServer, userName: string) {
  const email = `${userName}@example.com`;
  await app.signup(email, PASSWORD, userName);
  await app.verifyEmailCode(email, newestCode(server, email));
  await vi.waitFor(() => app.getAppToken() ?? Promise.reject(new Error('no app token yet')));
}

export const PASSWORD = 'a long password';
