const defined = new Map<string, () => Promise<void>>();
const registered = new Map<string, number>();

export const canRunBackgroundTasks = async (): Promise<boolean> => true;

export function defineBackgroundTask(name: string, run: () => Promise<void>) {
  defined.set(name, run);
}

export async function registerBackgroundTask(name: string, minimumIntervalMinutes: number): Promise<void> {
  registered.set(name, minimumIntervalMinutes);
}

export async function unregisterBackgroundTask(name: string): Promise<void> {
  registered.delete(name);
}

/** For tests: what the phone would wake the app for, with the least minutes in between. */
export const registeredTasks = () => Object.fromEntries(registered);

/** For tests: the phone wakes the app for a task. */
export async function runBackgroundTask(name: string): Promise<void> {
  if (!registered.has(name)) throw new Error(`The phone knows of no task "${name}"`);
  await defined.get(name)?.();
}
