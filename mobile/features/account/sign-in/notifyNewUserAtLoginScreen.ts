import { trackLoginScreenView } from '@corvanta/shared/src/api/client/trackLoginScreenView.generated';
import { hasEverAuthenticated } from '#/lib/client/tokens';
import { BACKGROUND_READABLE_OPTIONS } from '#/lib/stores/secureItems';
import { secureStore } from '#/platform/storage/secureStore';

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
  if ((await secureStore.get(NOTIFIED_KEY)) || (await hasEverAuthenticated())) return;
  await trackLoginScreenView({ useAuth: false });
  await secureStore.set(NOTIFIED_KEY, '1', BACKGROUND_READABLE_OPTIONS);
}
