import { onUncaughtError } from '#/platform/uncaught-errors/uncaughtErrors';
import { quietly } from './quietly';

type LogListeners = {
  onLine: (level: 'warn' | 'error', parts: unknown[]) => void;
  onUncaughtError: (error: unknown, isFatal: boolean) => void;
};

/** Also passes what the app logs to these listeners. Returns a function that stops it. */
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
