import type { Segment, SegmentEffort } from '@corvanta/shared/src/activity/segments/Segment';
import {
  formatEffortTime,
  formatGrade,
  formatSegmentDistance,
  formatSegmentElevation,
} from '@corvanta/shared/src/activity/segments/segmentFormat';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { Stat } from './Stat';

interface SegmentStatsProps {
  stretch: Pick<Segment, 'distanceMeters' | 'elevationGainMeters' | 'averageGradePercent'>;
  /** The person's own time there. */
  effort: Pick<SegmentEffort, 'elapsedSeconds' | 'timingMethod'> | null | undefined;
  effortLabel: string;
}

/** What to expect of a stretch. Heights that nobody knows are left out. */
export function SegmentStats({ stretch, effort, effortLabel }: SegmentStatsProps) {
  const { t } = useLocalization();
  const isImperial = useAuth().measurementSystem === 'imperial';
  const { distanceMeters, elevationGainMeters, averageGradePercent } = stretch;
  return (
    <View style={styles.row}>
      <Stat label={t('Distance')} value={formatSegmentDistance(distanceMeters, isImperial)} />
      {elevationGainMeters !== null && (
        <Stat label={t('Climb')} value={formatSegmentElevation(elevationGainMeters, isImperial)} />
      )}
      {averageGradePercent !== null && <Stat label={t('Grade')} value={formatGrade(averageGradePercent)} />}
      <Stat
        label={effortLabel}
        value={effort ? formatEffortTime(effort.elapsedSeconds, effort.timingMethod) : '–'}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: spacing.sm } });
