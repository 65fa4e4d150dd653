import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** The server no longer accepts this version of the app. */
export type RequiredUpdate = { currentVersion: string; minimumVersion: string; updateUrl: string };

/**
 * Keeps the same value while the server names the same update, so that a person who dismissed the notice isn't asked
 * again.
 */
export const requiredUpdate = createExternalStore<RequiredUpdate | null>({
  initialValue: null,
  equals: (a, b) => a?.minimumVersion === b?.minimumVersion && a?.updateUrl === b?.updateUrl,
});

const previews = createListeners<[update: RequiredUpdate]>();

/** Tells the notice's host when the debug menu wants to preview it. Returns a function that stops it. */
export const subscribeRequiredUpdatePreview = previews.add;

/** Shows the notice without a need for an update, from the debug menu. */
export const showRequiredUpdatePreview = (update: RequiredUpdate) => void previews.tell(update);
