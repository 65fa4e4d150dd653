export type IdleTask = { cancel: () => void };

/** Runs what can wait when the logic thread is free, at the latest after `timeoutMs`. */
export function scheduleIdleTask(callback: () => void, timeoutMs = 250): IdleTask {
  if (typeof requestIdleCallback === 'function') {
    const request = requestIdleCallback(() => callback(), { timeout: timeoutMs });
    return { cancel: () => cancelIdleCallback(request) };
  }
  const timer = setTimeout(callback, 0);
  return { cancel: () => clearTimeout(timer) };
}
