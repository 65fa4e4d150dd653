type Listener = (error: unknown, isFatal: boolean) => void;
type Handler = (error: unknown, isFatal?: boolean) => void;

/** React Native's own handler of uncaught errors. */
declare const ErrorUtils: { getGlobalHandler: () => Handler; setGlobalHandler: (handler: Handler) => void };

/** Reports errors that were not caught, before the phone handles them as usual. Returns a function that stops it. */
export function onUncaughtError(listener: Listener): () => void {
  const previous = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal = false) => {
    listener(error, isFatal);
    previous(error, isFatal);
  });
  return () => ErrorUtils.setGlobalHandler(previous);
}
