import type { OnboardingDraft } from '../draft/onboardingDraft';

const USUAL = { Female: { heightCm: 165, weightKg: 65 }, others: { heightCm: 175, weightKg: 75 } };

/** Where the wheels stand. They begin at usual values, which count once the person goes on from them. */
export function shownBody({ gender, heightCm, weightKg }: OnboardingDraft) {
  const usual = gender === 'Female' ? USUAL.Female : USUAL.others;
  return { heightCm: heightCm ?? usual.heightCm, weightKg: weightKg ?? usual.weightKg };
}
