import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { routeAttemptTime, routeAttemptTitle } from '@corvanta/shared/src/activity/routes/attemptTexts';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** How somebody's own activity did on the route that it followed. A best time may have been beaten since. */
export function ActivityAttempts({ activity: { routeAttempts } }: { activity: FitnessActivity }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  if (!routeAttempts || routeAttempts.length === 0) return null;
  return (
    <Card padding="px-4 py-1">
      {routeAttempts.map((attempt) => (
        <ListItem
          key={attempt.routeAttemptId}
          padding="px-0 py-3"
          icon="flag-outline"
          title={t(routeAttemptTitle(attempt))}
          right={<Text variant="numberSmall">{routeAttemptTime(attempt)}</Text>}
          onPress={() => navigation.navigate('RouteDetail', { routeId: attempt.routeId })}
        />
      ))}
    </Card>
  );
}
