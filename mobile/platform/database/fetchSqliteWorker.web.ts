const PATIENCE_MS = 20_000;

/**
 * `expo-sqlite` keeps a worker whose script failed to load, and every call to it waits forever. This loads the
 * script into the browser's cache first. When it rejects, it may be called again.
 */
export async function fetchSqliteWorker() {
  // The package doesn't export its worker, so it is named by its place.
  const address = require.unstable_resolveWorker('../../../node_modules/expo-sqlite/web/worker');
  const answer = await fetch(address, { signal: AbortSignal.timeout(PATIENCE_MS) });
  if (!answer.ok) throw new Error(`The database's script was answered with ${answer.status}.`);
  await answer.arrayBuffer();
}
