import type { OnboardingDraft } from '../draft/onboardingDraft';

/** What somebody's answers have come to. */
export type PlanPreviewCard =
  | {
      kind: 'training';
      location: 'gym' | 'home';
      placeLabel: string | null;
      experienceLevel: OnboardingDraft['experienceLevel'];
    }
  | { kind: 'focus'; goals: readonly string[] }
  | { kind: 'profile'; name: string; handle: string };

export const PLAN_PREVIEW_CARDS = 3;

/** A card for each part of the plan that has answers. */
export function planPreviewCardsFor(draft: OnboardingDraft): PlanPreviewCard[] {
  const { workoutLocation: location, experienceLevel, fitnessGoals: goals } = draft;
  const gym = [draft.selectedGymName, draft.customGymName].map((name) => name?.trim()).find(Boolean);
  const name = draft.displayName.trim();
  const handle = draft.userName.trim().toLowerCase();
  const placeLabel = (location === 'gym' && gym) || null;
  return [
    ...(location ? [{ kind: 'training', location, placeLabel, experienceLevel } as const] : []),
    ...(goals.length > 0 ? [{ kind: 'focus', goals } as const] : []),
    ...(name && handle ? [{ kind: 'profile', name, handle } as const] : []),
  ];
}

export const buildPlanPreview = (draft: OnboardingDraft) =>
  planPreviewCardsFor(draft).slice(0, PLAN_PREVIEW_CARDS);
