import type { TimedNotification } from './notifications';

export type { TimedNotification } from './notifications';

const timers = new Map<string, ReturnType<typeof setTimeout>>();

/** Browsers keep no schedule, so a notification comes only while the app's tab is open behind others. */
export async function scheduleNotification({ identifier, title, atMs }: TimedNotification): Promise<boolean> {
  if (typeof Notification === 'undefined' || Notification.permission !== 'granted') return false;
  await cancelNotification(identifier);
  const show = () => {
    timers.delete(identifier);
    if (document.visibilityState === 'hidden') present(title, { tag: identifier });
  };
  timers.set(identifier, setTimeout(show, atMs - Date.now()));
  return true;
}

export async function cancelNotification(identifier: string): Promise<void> {
  clearTimeout(timers.get(identifier));
  timers.delete(identifier);
}

function present(title: string, options: NotificationOptions) {
  try {
    new Notification(title, options).addEventListener('click', () => window.focus());
  } catch {
    // Browsers on phones show notifications only for installed pages.
  }
}
