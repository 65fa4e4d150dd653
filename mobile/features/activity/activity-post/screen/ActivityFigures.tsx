import { activityCredit } from '@corvanta/shared/src/activity/activityCredit';
import {
  buildActivityDetailStats,
  buildActivityElevationStats,
} from '@corvanta/shared/src/activity/activityStats';
import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { SourceCredit } from '#/components/rows/SourceCredit';
import { StatStripCard } from '#/components/rows/StatStripCard';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

interface ActivityFiguresProps {
  activity: FitnessActivity;
  isOwner: boolean;
}

/** What an activity came to. */
export function ActivityFigures({ activity, isOwner }: ActivityFiguresProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { primary, secondary } = buildActivityDetailStats(activity, measurementSystem);
  const { lapCount } = activity;
  const effort = isOwner ? (activity.privateRpe ?? activity.rpe) : activity.rpe;
  const stats = [
    ...primary,
    ...buildActivityElevationStats(activity, [], measurementSystem).filter(({ value }) => value),
    ...(lapCount ? [{ value: String(lapCount), label: phrase('Laps') }] : []),
    ...secondary,
    ...(effort ? [{ value: String(effort), unit: '/10', label: phrase('Effort') }] : []),
  ];
  const items = stats.map(({ value = '–', unit, label }) => ({
    key: label.source,
    value,
    unit: typeof unit === 'object' ? t(unit) : unit,
    label: t(label),
  }));
  return (
    <View style={styles.figures}>
      <StatStripCard layout="grid" maxPerRow={items.length === 4 ? 2 : 3} items={items} />
      <SourceCredit text={activityCredit(activity) ?? ''} />
    </View>
  );
}

const styles = StyleSheet.create({ figures: { gap: spacing.sm } });
