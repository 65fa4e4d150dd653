import type { DiscoveredGoal } from '@corvanta/shared/src/goals/GoalMember';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

type Source = Pick<DiscoveredGoal, 'trackingSource'>;

/** There the others see on which days somebody has trained. */
export const countsHidden = ({ trackingSource }: Source) =>
  trackingSource === 'WORKOUT' || trackingSource === 'ACTIVITY';

/** What people should know before they join. */
export function HiddenCountNote({ goal }: { goal: Source }) {
  const { t } = useLocalization();
  if (!countsHidden(goal)) return null;
  return (
    <Text variant="bodySmall" color="textSecondary">
      {t('Your workouts and activities fill it. Those that you hide count, too.')}
    </Text>
  );
}
