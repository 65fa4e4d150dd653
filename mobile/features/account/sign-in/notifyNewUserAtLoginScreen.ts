import { trackLoginScreenView } from '@corvanta/shared/src/api/client/trackLoginScreenView.generated';
import { hasEverAuthenticated } from '#/lib/client/tokens';
import { deviceStore } from '#/platform/storage/deviceStore';

const NOTIFIED_KEY = 'cv-login-screen-notified';

let notice: Promise<void> | undefined;

/** Tells the server that a new person has reached the sign-in page. This happens once for each installation. */
export function notifyNewUserAtLoginScreen(): Promise<void> {
  notice ??= notifyOnce().catch(() => {
    notice = undefined; // the next visit tries again
  });
  return notice;
}

async function notifyOnce() {
  if ((await deviceStore.get(NOTIFIED_KEY)) || (await hasEverAuthenticated())) return;
  await trackLoginScreenView({ useAuth: false });
  await deviceStore.set(NOTIFIED_KEY, '1');
}
