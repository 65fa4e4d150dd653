export type IdleTask = { cancel: () => void };

/** Runs work that can wait when the JavaScript thread is idle, at the latest after `timeoutMs`. */
export function scheduleIdleTask(callback: () => void, timeoutMs = 250): IdleTask {
  if (typeof requestIdleCallback === 'function') {
    const request = requestIdleCallback(() => callback(), { timeout: timeoutMs });
    return { cancel: () => cancelIdleCallback(request) };
  }
  const timer = setTimeout(callback, 0);
  return { cancel: () => clearTimeout(timer) };
}
