import { onUncaughtError } from '#/platform/uncaught-errors/uncaughtErrors';
import { quietly } from './quietly';

type LogListeners = {
  onLine: (level: 'warn' | 'error', parts: unknown[]) => void;
  onUncaughtError: (error: unknown, isFatal: boolean) => void;
};

/** Listens to what the app logs, which is still written as before. Returns the function that stops it. */
export function interceptLogs(listeners: LogListeners): () => void {
  const { warn, error } = console;
  const alsoTell =
    (level: 'warn' | 'error', write: (...parts: unknown[]) => void) =>
    (...parts: unknown[]) => {
      write(...parts);
      quietly(() => listeners.onLine(level, parts));
    };
  console.warn = alsoTell('warn', warn);
  console.error = alsoTell('error', error);
  const stop = onUncaughtError((failure, isFatal) =>
    quietly(() => listeners.onUncaughtError(failure, isFatal)),
  );
  return () => {
    stop();
    console.warn = warn;
    console.error = error;
  };
}
