import type { GetSegmentLeaderboardQueryParamsTimeframeEnum } from '@corvanta/shared/src/api/valueSets/getSegmentLeaderboardQueryParamsTimeframeEnum.generated';
import type { Segment } from '@corvanta/shared/src/activity/segments/Segment';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Bone } from '#/components/kit/Bone';
import { EmptyState } from '#/components/kit/EmptyState';
import { StatsSection } from '#/components/stats/StatsSection';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useSegmentLeaderboard } from '../useSegments';
import { EffortLeaderboardRow } from './EffortLeaderboardRow';

type Timeframe = GetSegmentLeaderboardQueryParamsTimeframeEnum;

/** Everybody by their best time, ever or lately. */
export function SegmentLeaderboard({ segment }: { segment: Segment }) {
  const { segmentId, bestEffort } = segment;
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const ownId = useAuth().authData?.userInfo.creatorProfileId;
  const [timeframe, setTimeframe] = useState<Timeframe>('all');
  const { data, error, mutate } = useSegmentLeaderboard(segmentId, timeframe);
  const isLeftOut =
    bestEffort !== null &&
    timeframe === 'all' &&
    data?.pagination?.hasNext === false &&
    !data.entries.some(({ creatorProfile }) => creatorProfile.creatorProfileId === ownId);
  const timeframes: { value: Timeframe; label: string }[] = [
    { value: 'all', label: t('All time') },
    { value: 'year', label: t('This year') },
    { value: 'month', label: t('This month') },
  ];
  return (
    <StatsSection title={t('Leaderboard')}>
      <SegmentedControl
        items={timeframes}
        value={timeframe}
        onChange={(value) => setTimeframe(value as Timeframe)}
      />
      {data && data.entries.length > 0 ? (
        <View>
          {data.entries.map((entry) => (
            <EffortLeaderboardRow
              key={entry.fitnessActivityId}
              entry={entry}
              isOwn={entry.creatorProfile.creatorProfileId === ownId}
              onPress={() =>
                navigation.navigate('ActivityPost', { fitnessActivityId: entry.fitnessActivityId })
              }
            />
          ))}
        </View>
      ) : data ? (
        <EmptyState
          compact
          icon="trophy-outline"
          title={t('Nobody has a time yet')}
          message={t('Be the first: record a run or a ride along this segment.')}
        />
      ) : error ? (
        <ErrorState title={t('The leaderboard could not be loaded')} onRetry={() => mutate()} />
      ) : (
        <View style={styles.skeleton}>
          <Bone height={44} />
          <Bone height={44} delay={60} />
        </View>
      )}
      {isLeftOut && (
        <Text variant="bodySmall" color="textSecondary">
          {t('Your time is not listed: its activity is hidden, or one of your privacy zones lies here.')}
        </Text>
      )}
    </StatsSection>
  );
}

const styles = StyleSheet.create({ skeleton: { gap: spacing.md } });
