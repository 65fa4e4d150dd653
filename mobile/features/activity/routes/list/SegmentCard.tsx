import type { Segment } from '@corvanta/shared/src/activity/segments/Segment';
import {
  formatEffortTime,
  formatGrade,
  formatSegmentDistance,
} from '@corvanta/shared/src/activity/segments/segmentFormat';
import { memo } from 'react';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { WayCard } from './WayCard';

interface SegmentCardProps {
  segment: Segment;
  onPress: (segment: Segment) => void;
}

export const SegmentCard = memo(function SegmentCard({ segment, onPress }: SegmentCardProps) {
  const { t } = useLocalization();
  const isImperial = useAuth().measurementSystem === 'imperial';
  const { distanceMeters, averageGradePercent, bestEffort } = segment;
  const facts = [
    formatSegmentDistance(distanceMeters, isImperial),
    averageGradePercent === null ? null : formatGrade(averageGradePercent),
    bestEffort &&
      t('Your best {time}', { time: formatEffortTime(bestEffort.elapsedSeconds, bestEffort.timingMethod) }),
  ];
  return (
    <WayCard way={segment} meta={facts.filter(Boolean).join('  ·  ')} onPress={() => onPress(segment)} />
  );
});
