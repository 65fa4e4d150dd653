import type { RequestFn } from '@corvanta/shared/src/api/client';
import { vi } from 'vitest';
import type { Sqlite } from '#/platform/database/sqlite';
import { issueAccessToken } from '../../../../server/src/account/accessToken';
import type { Account } from '../../../../server/src/account/accounts';
import type { ServerContext } from '../../../../server/src/context';

type SignedIn = Account & { accessToken: string };

interface DeviceSettings {
  /** With its context the device gets new access tokens: it may run for days of the server's clock. */
  server: { url: string; context?: ServerContext };
  account: SignedIn;
  /** By this the server knows what the device has sent before, also when the answer was lost. */
  sessionId?: string;
  /** Where its database lives; null keeps it in memory. */
  folder?: string | null;
  now?: () => number;
  random?: () => number;
  /** What happens between the device and the server. */
  network?: (reach: RequestFn) => RequestFn;
  /** What happens between the device and its disk. */
  disk?: (sqlite: Sqlite) => Sqlite;
}

/**
 * Starts the app's records and their sync as a new process would: the modules are loaded anew, and only what the
 * database holds is left of the last start. Several devices can run side by side.
 */
export async function startDevice({
  server,
  account,
  sessionId,
  folder = null,
  now = Date.now,
  random = Math.random,
  network = (reach) => reach,
  disk = (sqlite) => sqlite,
}: DeviceSettings) {
  vi.resetModules();
  const [
    { surroundings },
    { openSqlite },
    { createRestClient },
    { setClient },
    { changeSession, signedOutState },
    { database },
    engine,
    state,
    { hasPendingLocalSyncChanges },
    { initDatabaseSync },
    { announceUserChange },
    workouts,
    savedWorkouts,
    goals,
    nutrition,
    progress,
    programs,
    days,
    loss,
  ] = await Promise.all([
    import('../../surroundings'),
    import('#/platform/database/database'),
    import('#/lib/client/restClient'),
    import('@corvanta/shared/src/api/client'),
    import('#/lib/session/sessionState'),
    import('../../database'),
    import('../syncDatabase'),
    import('../syncState'),
    import('../hasPendingLocalSyncChanges'),
    import('../initDatabaseSync'),
    import('#/lib/session/userChange'),
    import('../../workouts/localWorkouts'),
    import('../../workouts/saveLocalWorkout'),
    import('../../goals/goalTables'),
    import('../../nutrition/nutritionTables'),
    import('../../programs/programProgress'),
    import('../../programs/workoutPrograms'),
    import('../../dailyActivities'),
    import('../../recordLoss'),
  ]);

  surroundings.now = now;
  surroundings.random = random;
  surroundings.openDatabase = async (options) => {
    vi.stubEnv('CORVANTA_DATABASE_FOLDER', folder ?? '');
    const sqlite = await openSqlite('corvanta', options);
    await sqlite.exec('PRAGMA synchronous = OFF'); // tests kill the app, never the machine
    return disk(sqlite);
  };
  initDatabaseSync();

  let session = account;
  setClient(
    network(
      createRestClient({
        baseURL: `${server.url}/api`,
        requestTimeoutMs: 10_000,
        appHeaders: {},
        getSession: () => 0,
        getAuthToken: async () =>
          (server.context ? issueAccessToken(server.context, session, sessionId) : session).accessToken,
        renewToken: async () => null,
        onAuthError: () => undefined,
      }),
    ),
  );
  const showSession = (who: SignedIn) => {
    session = who;
    changeSession({ authData: { accessToken: '', userInfo: { userId: who.userId } } });
  };
  showSession(account);

  return {
    /** Another person signs in after the last one left. */
    async signIn(who: SignedIn) {
      const previousUserId = session.userId;
      changeSession(signedOutState);
      await announceUserChange({ userId: who.userId, previousUserId });
      showSession(who);
    },
    database,
    hasPendingLocalSyncChanges,
    ...engine,
    ...state,
    ...workouts,
    ...savedWorkouts,
    ...goals,
    ...nutrition,
    ...progress,
    ...programs,
    ...days,
    ...loss,
  };
}

export type Device = Awaited<ReturnType<typeof startDevice>>;
