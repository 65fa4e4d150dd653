const PATIENCE_MS = 20_000;

/**
 * `expo-sqlite` keeps a worker whose script never arrived, and every call to it waits for good. Once this has brought
 * the script into the browser's cache, the worker starts; when this rejects, it may be tried again.
 */
export async function fetchSqliteWorker() {
  // The package doesn't export its worker, so it is named by its place.
  const address = require.unstable_resolveWorker('../../../node_modules/expo-sqlite/web/worker');
  const answer = await fetch(address, { signal: AbortSignal.timeout(PATIENCE_MS) });
  if (!answer.ok) throw new Error(`The database's script was answered with ${answer.status}.`);
  await answer.arrayBuffer();
}
