import type { RunTrackingDraft } from '@corvanta/shared/src/activity/recording/RunTrackingDraft';
import { createSureSave } from '#/lib/retry/createSureSave';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { createRunDraftStorage } from './runDraftStorage';

/** The person's one recording with a route, from its start until it is saved or discarded. */
const activeRun = createPersonalStore<RunTrackingDraft | null>(null, createRunDraftStorage());
const keepSurely = createSureSave(activeRun.whenKept);

export const getActiveRunDraftSnapshot = activeRun.getSnapshot;
export const useActiveRunDraft = () => useExternalStore(activeRun);
/** Told of every change. Returns how to stop. */
export const onActiveRunDraft = activeRun.subscribe;

/** Also finds a recording that the app left behind when it was closed. */
export async function getActiveRunDraft(): Promise<RunTrackingDraft | null> {
  await activeRun.whenRead();
  return activeRun.getSnapshot();
}

/** Resolves when the device holds it, and rejects when the device refuses. */
export const writeActiveRunDraft = (draft: RunTrackingDraft): Promise<void> => activeRun.update(() => draft);

/** Never rejects: what the device doesn't let go of now is removed later. */
export const clearActiveRunDraft = (): Promise<void> => activeRun.update(() => null).catch(keepSurely);

/**
 * Changes the recording as it is now, if there still is one. What the device refuses is tried again, and the person is
 * told, so this never rejects.
 */
export const changeActiveRunDraft = (change: (draft: RunTrackingDraft) => RunTrackingDraft): Promise<void> =>
  activeRun.update((draft) => draft && change(draft)).catch(keepSurely);
