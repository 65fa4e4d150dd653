import type { PastActivity } from '@corvanta/shared/src/activity/pastActivities';
import { recentActivities, recentWhen } from '@corvanta/shared/src/activity/recentActivities';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useNow } from '#/hooks/useNow';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useShowTrainHistory } from '#/shell/navigation/useShowTrainHistory';
import { ActivityHistoryCard } from '../activity-history/ActivityHistoryCard';
import { useOpenActivity } from '../activity-history/useOpenActivity';

const COUNT = 1;

/** What was done last, and the way to everything before. */
export function RecentActivity({ activities }: { activities: readonly PastActivity[] }) {
  const { t, language } = useLocalization();
  const now = useNow();
  const open = useOpenActivity();
  const showHistory = useShowTrainHistory();
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Text variant="h4" role="heading" style={styles.grow}>
          {t('Recent')}
        </Text>
        <PressableOpacity haptic="selection" onPress={showHistory}>
          <Text variant="label" color="primaryText">
            {t('See all')}
          </Text>
        </PressableOpacity>
      </View>
      {recentActivities(activities, COUNT).map((past) => (
        <ActivityHistoryCard
          key={past.key}
          past={past}
          when={t(recentWhen(past.activity.startedAt, now, toDeviceLocale(language)))}
          onPress={open}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.md },
  heading: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
});
