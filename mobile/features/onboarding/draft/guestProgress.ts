import { keepDeviceItem, peekDeviceItem } from '#/lib/stores/deviceItems';

// The first screen depends on this module, so it loads nothing of the questions.

/** The owner of the answers of somebody who has no account yet. */
export const GUEST_OWNER = 'guest';
const STORAGE_KEY_PREFIX = 'mobile-onboarding-draft';
const STEP_KEY_PREFIX = 'mobile-onboarding-step';
export const draftStorageKeyFor = (owner: string) => `${STORAGE_KEY_PREFIX}.${owner}`;
export const stepStorageKeyFor = (owner: string) => `${STEP_KEY_PREFIX}.${owner}`;
export const GUEST_DRAFT_STORAGE_KEY = draftStorageKeyFor(GUEST_OWNER);
export const GUEST_STEP_STORAGE_KEY = stepStorageKeyFor(GUEST_OWNER);
/** What waits to be sent for a new account. */
export const NEW_PROFILE_KEY = 'mobile-onboarding-profile';
const HANDOVER_KEY = 'welcome-tour-handover-v1';

/** Something that is stored or not. What the store keeps is read once, and what the app does counts from then on. */
function createFlag(isStored: () => boolean) {
  let value: boolean | undefined;
  return {
    get: () => (value ??= isStored()),
    set: (next: boolean) => {
      value = next;
    },
  };
}

const hasItem = (key: string) => peekDeviceItem(key) !== null;
const guestProgress = createFlag(() => hasItem(GUEST_STEP_STORAGE_KEY) || hasItem(GUEST_DRAFT_STORAGE_KEY));
const handover = createFlag(() => hasItem(HANDOVER_KEY));

/** Whether somebody without an account has begun with the questions. */
export const hasGuestOnboardingProgress = guestProgress.get;
export const noteGuestOnboardingProgress = () => guestProgress.set(true);

/** The next guest must not see the name and the body of the last one. */
export function forgetGuestOnboardingDraft() {
  guestProgress.set(false);
  void keepDeviceItem(GUEST_STEP_STORAGE_KEY, null);
  void keepDeviceItem(GUEST_DRAFT_STORAGE_KEY, null);
}

export function clearGuestOnboardingProgress() {
  forgetGuestOnboardingDraft();
  resetWelcomeTourHandover();
}

/** Whether the welcome has led on to the questions. */
export const hasWelcomeTourHandedOver = handover.get;

export function markWelcomeTourHandedOver() {
  handover.set(true);
  void keepDeviceItem(HANDOVER_KEY, '1');
}

export function resetWelcomeTourHandover() {
  handover.set(false);
  void keepDeviceItem(HANDOVER_KEY, null);
}
