type Listener = (error: unknown, isFatal: boolean) => void;
type Handler = (error: unknown, isFatal?: boolean) => void;

/** React Native's own record of who deals with uncaught errors. */
declare const ErrorUtils: { getGlobalHandler: () => Handler; setGlobalHandler: (handler: Handler) => void };

/** Hears of errors that nobody caught, before the phone deals with them as ever. Returns the function that stops it. */
export function onUncaughtError(listener: Listener): () => void {
  const previous = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal = false) => {
    listener(error, isFatal);
    previous(error, isFatal);
  });
  return () => ErrorUtils.setGlobalHandler(previous);
}
