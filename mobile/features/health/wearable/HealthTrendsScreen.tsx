import { datesBetween, healthWindow, showsOldCopy } from '@corvanta/shared/src/health/wearableSnapshot';
import { useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorState } from '#/components/feedback/ErrorState';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { EmptyState } from '#/components/kit/EmptyState';
import { useRefreshControlProps } from '#/components/lists/useRefreshControlProps';
import { SourceCredit } from '#/components/rows/SourceCredit';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { useToday } from '#/hooks/useToday';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { syncedAgo } from './syncedAgo';
import { TrendCards } from './trends/TrendCards';
import { TrendsSkeleton } from './trends/TrendsSkeleton';
import { useWearableHealthDaily } from './useWearableHealthDaily';
import { useWearableHealthKnown } from './useWearableHealthKnown';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const RANGES = [7, 30];

/** The nights and the recovery of the last days, as the person's watch measured them. */
export function HealthTrendsScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const today = useToday();
  const now = useNow();
  const navigation = useRootStackNavigation();
  const { known } = useWearableHealthKnown(useAuth().authData?.userInfo.creatorProfileId ?? null);
  const params = useRootRouteParams<'HealthTrends'>();
  const [days, setDays] = useState(Number(params?.range) === 30 ? 30 : 7);
  const { response, isLoading, failed, retry } = useWearableHealthDaily(healthWindow(today, days), {
    keepPreviousData: true,
  });
  const [isRefreshing, setRefreshing] = useState(false);
  const refreshLook = useRefreshControlProps();
  const refresh = async () => {
    setRefreshing(true);
    await retry().catch(reportUnexpected);
    setRefreshing(false);
  };
  const age =
    response && showsOldCopy(response, failed) ? syncedAgo(response.fetchedAt, now.getTime(), t) : null;
  return (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <ScreenHeader title={t('Sleep and recovery')} />
      <ScrollView
        refreshControl={
          <RefreshControl {...refreshLook} refreshing={isRefreshing} onRefresh={() => void refresh()} />
        }
        contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing.xl }]}
      >
        <View style={styles.credit}>
          <SourceCredit size="md" text={response?.attributions.join(', ') ?? ''} style={styles.shrink} />
          {age && (
            <Text variant="bodySmall" color="textTertiary" numberOfLines={1}>
              {age}
            </Text>
          )}
        </View>
        <SegmentedControl
          items={RANGES.map((n) => ({ value: String(n), label: t('{n} days', { n }) }))}
          value={String(days)}
          onChange={(value) => setDays(Number(value))}
        />
        {response?.days.length === 0 && (
          <EmptyState
            compact
            icon="moon-outline"
            title={t('Nothing from your wearable in the last {n} days', { n: days })}
            message={t(
              'Wear your watch to bed and let it sync in the morning. Your night shows up here soon after.',
            )}
            {...(!known && {
              actionLabel: t('Connect your watch'),
              onAction: () => navigation.navigate('Garmin'),
            })}
          />
        )}
        {response && response.days.length > 0 && (
          <TrendCards
            key={response.startDate}
            days={response.days}
            dates={datesBetween(response.startDate, response.endDate)}
            today={today}
            isDimmed={isLoading}
          />
        )}
        {!response && isLoading && <TrendsSkeleton />}
        {!response && !isLoading && failed && (
          <ErrorState
            title={t("Couldn't reach your wearable")}
            message={t('Nothing is lost. Give it a moment and try again.')}
            onRetry={retry}
          />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { ...pageColumn, paddingTop: spacing.sm, gap: spacing.lg },
  // It keeps its place while nothing has come yet.
  credit: { minHeight: 20, flexDirection: 'row', justifyContent: 'space-between', gap: spacing.md },
  shrink: { flexShrink: 1 },
});
