import { AuroraShell } from '#/components/aurora/AuroraShell';
import { AuroraSkinProvider } from '#/components/aurora/auroraSkin';
import { useDarkThemeLock } from '#/components/theme/useMobileTheme';
import { readMealPlannerDefaults } from '#/features/food/dietary-profile/mealPlannerDefaults';
import {
  useLocalActiveDietaryProfileState,
  useLocalWeightLogsState,
} from '#/features/food/diary/useLocalNutrition';
import { useNutritionIdentity } from '#/features/food/diary/useNutritionIdentity';
import { useKnownGoals } from '#/features/food/targets/useKnownGoals';
import { useLoaded } from '#/hooks/useLoaded';
import { OnboardingMotionProvider } from '../kit/onboardingMotion';
import { readNutritionOnboardingDraft, startNutritionDraft, withPresentWeight } from './nutritionDraft';
import { NutritionOnboardingFlow } from './NutritionOnboardingFlow';

/** Sets up how a person eats, one question after another. */
export function NutritionOnboardingDemo() {
  useDarkThemeLock();
  const { userId } = useNutritionIdentity();
  return (
    <AuroraShell page="fuel">
      <AuroraSkinProvider>
        <OnboardingMotionProvider>
          <KnownAnswers key={userId} userId={userId} />
        </OnboardingMotionProvider>
      </AuroraSkinProvider>
    </AuroraShell>
  );
}

/** Begins where the person stopped, or with what their profile says. */
function KnownAnswers({ userId }: { userId: string | null }) {
  const known = useKnownGoals();
  const { weightLogs } = useLocalWeightLogsState();
  const { profile, ready: isProfileRead } = useLocalActiveDietaryProfileState(userId ?? '');
  const { value: stored } = useLoaded(async () => ({
    draft: await readNutritionOnboardingDraft(userId),
    defaults: await readMealPlannerDefaults(userId),
  }));
  if (!stored || !known || !isProfileRead) return null;
  const draft = stored.draft
    ? withPresentWeight(stored.draft, weightLogs)
    : startNutritionDraft(profile, stored.defaults);
  return <NutritionOnboardingFlow draft={draft} known={known} userId={userId} />;
}
