import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { createExternalStore } from '#/lib/stores/createExternalStore';

/** The server no longer takes this version of the app. */
export type RequiredUpdate = { currentVersion: string; minimumVersion: string; updateUrl: string };

/** The same update stays the same value however often the server names it: whoever has put it off is left alone. */
export const requiredUpdate = createExternalStore<RequiredUpdate | null>({
  initialValue: null,
  equals: (a, b) => a?.minimumVersion === b?.minimumVersion && a?.updateUrl === b?.updateUrl,
});

const previews = createListeners<[update: RequiredUpdate]>();

/** For whoever draws the notice: hears of one that is only to be looked at. Returns how to stop. */
export const subscribeRequiredUpdatePreview = previews.add;

/** Shows the notice without any need for an update, from the debug menu. */
export const showRequiredUpdatePreview = (update: RequiredUpdate) => void previews.tell(update);
