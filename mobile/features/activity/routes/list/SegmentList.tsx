import type { Segment } from '@corvanta/shared/src/activity/segments/Segment';
import { useCallback } from 'react';
import { EmptyState } from '#/components/kit/EmptyState';
import { useLatest } from '#/hooks/useLatest';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import type { WayListSectionProps } from './RouteList';
import { SegmentCard } from './SegmentCard';
import { useSegments } from './useWays';
import { WayList } from './WayList';

/** Stretches on which people compare their times. */
export function SegmentList({ wishes, isFiltered, onClear, renderHead }: WayListSectionProps) {
  const { t } = useLocalization();
  const latest = useLatest(useRootStackNavigation());
  const answer = useSegments(wishes);
  const renderWay = useCallback(
    (segment: Segment) => (
      <SegmentCard
        segment={segment}
        onPress={({ segmentId }) => latest.current.navigate('SegmentDetail', { segmentId })}
      />
    ),
    [latest],
  );
  return (
    <WayList
      answer={answer}
      keyOf={({ segmentId }) => segmentId}
      renderWay={renderWay}
      failure={t('The segments could not be loaded')}
      head={renderHead(null)}
      nothing={
        isFiltered ? (
          <EmptyState
            icon="flag-outline"
            title={t('No such segment yet')}
            message={t('Fewer filters show more.')}
            actionLabel={t('Show all segments')}
            onAction={onClear}
          />
        ) : (
          <EmptyState
            icon="flag-outline"
            title={t('No segments yet')}
            message={t('Open one of your runs or rides, and create a segment from its menu.')}
          />
        )
      }
    />
  );
}
