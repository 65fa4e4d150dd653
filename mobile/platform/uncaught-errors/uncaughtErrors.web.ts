type Listener = (error: unknown, isFatal: boolean) => void;

/** An uncaught error ends no web page, so none is fatal. */
export function onUncaughtError(listener: Listener): () => void {
  const tellError = ({ error, message }: ErrorEvent) => listener(error ?? message, false);
  const tellRejection = ({ reason }: PromiseRejectionEvent) => listener(reason, false);
  window.addEventListener('error', tellError);
  window.addEventListener('unhandledrejection', tellRejection);
  return () => {
    window.removeEventListener('error', tellError);
    window.removeEventListener('unhandledrejection', tellRejection);
  };
}
