import { parseRecord } from '@corvanta/shared/src/utils/toRecord';
import { inOrder } from '#/lib/stores/deviceItems';
import { deviceStore } from '#/platform/storage/deviceStore';
import {
  draftStorageKeyFor,
  forgetGuestOnboardingDraft,
  GUEST_DRAFT_STORAGE_KEY,
  GUEST_OWNER,
  GUEST_STEP_STORAGE_KEY,
  noteGuestOnboardingProgress,
  stepStorageKeyFor,
} from './guestProgress';
import type { OnboardingDraft } from './onboardingDraft';
import type { OnboardingStepId } from './onboardingSteps';

/** Only what was answered. `mergeStoredOnboardingDraft` adds the rest. */
export type KeptAnswers = Partial<OnboardingDraft>;

/** Rejects when the device can't read them now. */
export const readKeptAnswers = async (owner: string): Promise<KeptAnswers> =>
  parseRecord(await deviceStore.get(draftStorageKeyFor(owner)));

export const readKeptStep = (owner: string) => deviceStore.get(stepStorageKeyFor(owner));

/**
 * Lays answers over the kept ones and resolves with all of them. It always reads first: an owner whose answers couldn't
 * be read at the beginning must not lose them with the next tap.
 */
export const keepAnswers = (owner: string, answers: KeptAnswers): Promise<KeptAnswers> =>
  changeAnswers(owner, (kept) => ({ ...kept, ...answers }));

const changeAnswers = (owner: string, change: (kept: KeptAnswers) => KeptAnswers) =>
  inOrder(draftStorageKeyFor(owner), async () => {
    const all = change(await readKeptAnswers(owner));
    await deviceStore.set(draftStorageKeyFor(owner), JSON.stringify(all));
    if (owner === GUEST_OWNER) noteGuestOnboardingProgress();
    return all;
  });

export const keepStep = (owner: string, step: OnboardingStepId) =>
  inOrder(stepStorageKeyFor(owner), () => deviceStore.set(stepStorageKeyFor(owner), step));

export const dropKeptAnswers = (owner: string) =>
  Promise.all(
    [draftStorageKeyFor(owner), stepStorageKeyFor(owner)].map((key) =>
      inOrder(key, () => deviceStore.remove(key)),
    ),
  );

/**
 * What somebody answered as a guest becomes their new account's. What the account has answered itself counts more, so it
 * doesn't matter when this is done. Until all of it is there, the guest's copy stays.
 */
export async function passGuestAnswersTo(userId: string) {
  const [answers, step] = await Promise.all([
    inOrder(GUEST_DRAFT_STORAGE_KEY, () => readKeptAnswers(GUEST_OWNER)),
    inOrder(GUEST_STEP_STORAGE_KEY, () => readKeptStep(GUEST_OWNER)),
  ]);
  if (Object.keys(answers).length > 0) await changeAnswers(userId, (kept) => ({ ...answers, ...kept }));
  if (step !== null && (await readKeptStep(userId)) === null)
    await keepStep(userId, step as OnboardingStepId);
  forgetGuestOnboardingDraft();
}
