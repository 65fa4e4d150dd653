import { deleteCreatorProfileFitnessActivity } from '@corvanta/shared/src/api/client/deleteCreatorProfileFitnessActivity.generated';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { createPersonalStore } from '#/lib/stores/createPersonalStore';
import { personalJson } from '#/lib/stores/personalJson';

/** A recording that was deleted here. The server may have got it, although its answer never came. */
interface Unwanted {
  externalId: string;
  /** Whether the server has said that it doesn't have it any more. Lists that were read earlier still name it. */
  isGone: boolean;
}

const MOST_UNWANTED = 100;

const unwanted = createPersonalStore<readonly Unwanted[]>(
  [],
  personalJson('cv-unwanted-activities', (stored): readonly Unwanted[] =>
    (Array.isArray(stored) ? stored : []).flatMap((item) => {
      const { externalId, isGone } = toRecord(item);
      return typeof externalId === 'string' ? [{ externalId, isGone: isGone === true }] : [];
    }),
  ),
);

export const unwantedActivities = { getSnapshot: unwanted.getSnapshot, subscribe: unwanted.subscribe };

const note = (externalId: string, isGone: boolean) =>
  unwanted.update((items) => {
    const others = items.filter((item) => item.externalId !== externalId);
    return [...others, { externalId, isGone }].slice(-MOST_UNWANTED);
  });

/** Resolves when the device will remember it, also after a restart. */
export const rejectActivity = (externalId: string): Promise<void> => note(externalId, false);

/** Has the server delete what people have deleted here. What fails now is left for the next time. */
export async function deleteUnwantedActivities(): Promise<void> {
  await unwanted.whenRead();
  try {
    for (const { externalId } of unwanted.getSnapshot().filter(({ isGone }) => !isGone)) {
      await deleteCreatorProfileFitnessActivity('me', externalId);
      await note(externalId, true);
    }
  } catch {
    // No connection, or a full device: the server is told again.
  }
}
