import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import { getNotificationPermissionStatus } from '#/lib/notifications/notificationPermission';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import type { PermissionAnswer } from '#/platform/permission/permission';
import { GUEST_OWNER } from '../draft/guestProgress';
import {
  type KeptAnswers,
  keepAnswers,
  keepStep,
  passGuestAnswersTo,
  readKeptAnswers,
  readKeptStep,
} from '../draft/keptAnswers';
import {
  adoptAccountIntoDraft,
  createOnboardingDraft,
  mergeStoredOnboardingDraft,
  type OnboardingDraft,
} from '../draft/onboardingDraft';
import {
  ONBOARDING_STEPS,
  type OnboardingStepId,
  resumedOnboardingStepIndex,
} from '../draft/onboardingSteps';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export interface OnboardingProgress {
  draft: OnboardingDraft;
  step: OnboardingStepId;
  notifications: PermissionAnswer;
}

export type OnboardingAnswers = ReturnType<typeof createOnboardingAnswers>;

/**
 * A new person's answers and where they are among the questions. Each answer is kept at once, so that they can leave at
 * any time. There is nothing to show until `open` has read the kept ones.
 */
export function createOnboardingAnswers() {
  const store = createExternalStore<OnboardingProgress | null>({ initialValue: null });
  let account: UserInfo | null = null;
  /** What the device doesn't hold yet. */
  let unkept: KeptAnswers = {};
  /** While the kept answers couldn't be read, none of them show. */
  let isRead = false;

  const show = (changes: Partial<OnboardingProgress>) =>
    store.update((progress) => progress && { ...progress, ...changes });
  const getOwner = () => account?.userId ?? GUEST_OWNER;

  async function keep(answers: KeptAnswers) {
    unkept = { ...unkept, ...answers };
    const sent = unkept;
    try {
      const all = await keepAnswers(getOwner(), sent);
      if (unkept === sent) unkept = {};
      if (isRead) return;
      isRead = true;
      show({ draft: merge(account, { ...all, ...unkept }) });
    } catch {
      // The next answer takes these along.
    }
  }

  const keepPlace = (step: OnboardingStepId) => void keepStep(getOwner(), step).catch(reportUnexpected);

  return {
    subscribe: store.subscribe,
    getSnapshot: store.getSnapshot,

    open: async (owner: UserInfo | null) => {
      account = owner;
      const { isRead: wasRead, ...progress } = await load(owner);
      isRead = wasRead;
      store.set(progress);
    },

    /** Somebody who gets their account on the way takes their answers along. */
    takeAccount: async (owner: UserInfo) => {
      const progress = store.getSnapshot();
      account = owner;
      if (progress) {
        const draft = adoptAccountIntoDraft(progress.draft, owner);
        show({ draft });
        void keep(draft);
        keepPlace(progress.step);
      }
      await passGuestAnswersTo(owner.userId).catch(reportUnexpected); // tried again at the next start
    },

    change: (answers: KeptAnswers) => {
      store.update((progress) => progress && { ...progress, draft: { ...progress.draft, ...answers } });
      void keep(answers);
    },

    goTo: (step: OnboardingStepId) => {
      show({ step });
      keepPlace(step);
    },

    setNotifications: (notifications: PermissionAnswer) => void show({ notifications }),
  };
}

const merge = (account: UserInfo | null, stored: KeptAnswers) => {
  const photo = account?.creatorProfile?.profilePhoto?.fileUrl;
  const draft = mergeStoredOnboardingDraft(createOnboardingDraft(account), stored, {
    existingProfilePhotoUrl: photo,
  });
  return account ? adoptAccountIntoDraft(draft, account) : draft;
};

async function load(account: UserInfo | null): Promise<OnboardingProgress & { isRead: boolean }> {
  const notifications = await getNotificationPermissionStatus();
  const owner = account?.userId ?? GUEST_OWNER;
  try {
    if (account) await passGuestAnswersTo(account.userId);
    const [stored, storedStep] = await Promise.all([readKeptAnswers(owner), readKeptStep(owner)]);
    const step = ONBOARDING_STEPS[resumedOnboardingStepIndex(storedStep, account !== null)];
    return { isRead: true, notifications, draft: merge(account, stored), step: step ?? ONBOARDING_STEPS[0] };
  } catch {
    return { isRead: false, notifications, draft: merge(account, {}), step: ONBOARDING_STEPS[0] };
  }
}
