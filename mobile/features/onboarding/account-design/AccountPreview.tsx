import { useReducedMotion } from '#/hooks/useReducedMotion';
import { FloatingCard } from '../cards/FloatingCard';
import { useKeptPicture } from '../draft/keptPicture';
import type { OnboardingDraft } from '../draft/onboardingDraft';
import { buildPlanPreview } from '../plan-preview/planPreview';
import { PlanPreviewStack } from '../plan-preview/PlanPreviewStack';
import { SampleCards } from './SampleCards';

/** What an account is for: the plan that somebody's answers have come to. */
export function AccountPreview({ draft }: { draft: OnboardingDraft }) {
  const reduceMotion = useReducedMotion();
  const avatarUri = useKeptPicture(draft.avatarUri);
  const cards = buildPlanPreview(draft);
  if (cards.length === 0) return <SampleCards reduceMotion={reduceMotion} />;
  return (
    <FloatingCard index={0} reduceMotion={reduceMotion}>
      <PlanPreviewStack cards={cards} avatarUri={avatarUri} />
    </FloatingCard>
  );
}
