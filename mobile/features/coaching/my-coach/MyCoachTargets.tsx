import { useLocalActiveTargetState, useLocalWeightLogsState } from '#/features/food/diary/useLocalNutrition';
import { readGoalProfile } from '@corvanta/shared/src/nutrition-target/goalProfile';
import { PillBadge } from '#/components/pill/PillBadge';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useUserSetting } from '#/lib/session/userSettings';
import { useGetMyCoaching } from '../data/coachingReads';
import { CoachTargetsCard } from '../client-targets/CoachTargetsCard';

/** The client's own targets, which their coach sets as well. */
export function MyCoachTargets() {
  const coaching = useGetMyCoaching().data?.data;
  const { t } = useLocalization();
  const { target } = useLocalActiveTargetState();
  const { weightLogs } = useLocalWeightLogsState();
  const { goalWeightKg } = readGoalProfile(useUserSetting('nutritionGoalProfile'));
  const told = useUserSetting('weightKg');
  const [last] = weightLogs.toSorted((a, b) => Date.parse(b.recordedAt) - Date.parse(a.recordedAt));
  return (
    <CoachTargetsCard
      showEmpty
      mark={target?.isCoachAssigned && <PillBadge size="sm" label={t('Coach')} />}
      progress={{
        weightGoalKg: goalWeightKg ?? null,
        weightGoalStartKg: coaching?.weightGoalStartKg ?? null,
        weightKg: last?.weightKg ?? told ?? null,
        nutritionTarget: target,
      }}
    />
  );
}
