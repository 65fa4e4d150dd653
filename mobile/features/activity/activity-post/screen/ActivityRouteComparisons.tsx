import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import {
  routeComparisonRange,
  routeComparisonTime,
  routeComparisonTitle,
} from '@corvanta/shared/src/activity/routes/comparisonTexts';
import type { RouteComparison } from '@corvanta/shared/src/activity/routes/RouteComparison';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetActivityRouteComparisons } from '#/lib/api/hooks/useGetActivityRouteComparisons.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { PostSection } from './PostSection';

const CACHE = { revalidateOnFocus: true, dedupingInterval: 5000, keepPreviousData: false };

/** How somebody's own activity did against earlier ones over the same ground. Without any there is nothing to say. */
export function ActivityRouteComparisons({ activity }: { activity: FitnessActivity }) {
  const { t } = useLocalization();
  const { fitnessActivityId, routePolyline } = activity;
  const { data } = useGetActivityRouteComparisons(fitnessActivityId, {
    shouldFetch: Boolean(routePolyline),
    query: CACHE,
  });
  const comparisons = data?.data ?? [];
  if (comparisons.length === 0) return null;
  return (
    <PostSection title={t('Against your earlier times')}>
      <View style={styles.rows}>
        {comparisons.map((comparison, place) => (
          <ComparisonRow key={place} comparison={comparison} />
        ))}
      </View>
    </PostSection>
  );
}

/** Leads to the best earlier time. */
function ComparisonRow({ comparison }: { comparison: RouteComparison }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const navigation = useRootStackNavigation();
  const { isPersonalRecord, elapsedSeconds, bestElapsedSeconds, bestFitnessActivityId } = comparison;
  const range = routeComparisonRange(comparison, measurementSystem);
  const best = routeComparisonTime(bestElapsedSeconds);
  const time = routeComparisonTime(elapsedSeconds);
  const title = t(routeComparisonTitle(comparison));
  return (
    <PressableOpacity
      accessibilityRole="link"
      accessibilityLabel={`${title}: ${time}`}
      accessibilityHint={t('Opens the best earlier time')}
      onPress={() => navigation.push('ActivityPost', { fitnessActivityId: bestFitnessActivityId })}
      style={styles.row}
    >
      <Icon
        name={isPersonalRecord ? 'trophy' : 'repeat'}
        size={22}
        color={isPersonalRecord ? 'warning' : 'textSecondary'}
      />
      <View style={styles.texts}>
        <Text variant="label">{title}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {t('{range} · earlier best {time}', { range, time: best })}
        </Text>
      </View>
      <View style={styles.times}>
        <Text variant="numberSmall">{time}</Text>
        <Text variant="caption" color={isPersonalRecord ? 'success' : 'textSecondary'}>
          {`${isPersonalRecord ? '−' : '+'}${routeComparisonTime(Math.abs(elapsedSeconds - bestElapsedSeconds))}`}
        </Text>
      </View>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  times: { alignItems: 'flex-end' },
});
