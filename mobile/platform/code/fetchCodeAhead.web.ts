import { fileQueue } from './fileQueue';

const KEPT_VERSION = 'code-at-hand';

/** What the build has written beside the page. */
interface Code {
  version: string;
  scripts: string[];
}

/**
 * Browsers fetch a screen's code when it is first opened, which is too late without a network. This has the browser
 * keep all of it, once for each version of the app, and runs none of it.
 */
export async function fetchCodeAhead(): Promise<void> {
  if ('connection' in navigator && isSavingData(navigator.connection)) return;
  const answer = await fetch('/code.json');
  if (!answer.ok) return;
  const { version, scripts } = (await answer.json()) as Code;
  if (localStorage.getItem(KEPT_VERSION) === version) return;
  for (const script of scripts) {
    await fileQueue.keepTrying('code', async () => {
      await untilAtRest();
      await (await fetch(script, { priority: 'low' })).arrayBuffer();
    });
  }
  localStorage.setItem(KEPT_VERSION, version);
}

/** Hundreds of requests in a row would hold up whatever the person opens meanwhile. */
const untilAtRest = () =>
  new Promise<void>((resolve) => {
    // Safari has no such callback.
    if (typeof requestIdleCallback === 'function') requestIdleCallback(() => resolve(), { timeout: 1000 });
    else setTimeout(resolve);
  });

const isSavingData = (connection: unknown) =>
  typeof connection === 'object' &&
  connection !== null &&
  'saveData' in connection &&
  connection.saveData === true;
