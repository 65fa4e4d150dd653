/** Browsers run nothing for a page that is closed. */
export const canRunBackgroundTasks = async (): Promise<boolean> => false;

export function defineBackgroundTask(_name: string, _run: () => Promise<void>) {}

export const registerBackgroundTask = async (
  _name: string,
  _minimumIntervalMinutes: number,
): Promise<void> => {};

export const unregisterBackgroundTask = async (_name: string): Promise<void> => {};
