import { createExternalStore } from '#/lib/stores/createExternalStore';

/** The server no longer takes this version of the app. */
export type RequiredUpdate = { currentVersion: string; minimumVersion: string; updateUrl: string };

export const requiredUpdate = createExternalStore<RequiredUpdate | null>({ initialValue: null });

type PreviewListener = (update: RequiredUpdate) => void;

const previewListeners = new Set<PreviewListener>();

/** For whoever draws the notice: hears of one that is only to be looked at. Returns the function that stops it. */
export function subscribeRequiredUpdatePreview(listener: PreviewListener): () => void {
  previewListeners.add(listener);
  return () => previewListeners.delete(listener);
}

/** Shows the notice without any need for an update, from the debug menu. */
export function showRequiredUpdatePreview(update: RequiredUpdate) {
  for (const listener of previewListeners) listener(update);
}
