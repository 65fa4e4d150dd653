import { fileQueue } from './fileQueue';

/** Fetches the scripts of an `import()`. The bundler looks for it under this name at each one. */
interface ScriptLoader {
  (scripts: string | readonly string[]): Promise<unknown>;
  isReady?: (scripts: readonly string[]) => boolean;
}
const bundler = globalThis as { __loadBundleAsync?: ScriptLoader };

let ahead: 'hosts' | 'code' | null = null;

/**
 * What `load` imports before its first pause is fetched one script at a time, and behind everything that somebody waits
 * for. Whoever imports the same meanwhile doesn't wait for that. `isFirst` puts it before all others that wait.
 */
export function importAhead<Result>(load: () => Result, isFirst = false): Result {
  const before = ahead;
  ahead ??= isFirst ? 'hosts' : 'code';
  try {
    return load();
  } finally {
    ahead = before;
  }
}

const loadScripts = bundler.__loadBundleAsync;
if (loadScripts) {
  const load: ScriptLoader = (scripts) => {
    const kind = ahead;
    if (kind && typeof scripts !== 'string')
      return Promise.all(
        scripts
          .filter((script) => !loadScripts.isReady?.([script]))
          .map((script) => fileQueue.keepTrying(kind, () => loadScripts([script]))),
      );
    const loaded = loadScripts(scripts);
    fileQueue.letPass(loaded);
    return loaded;
  };
  bundler.__loadBundleAsync = Object.assign(load, loadScripts);
}
