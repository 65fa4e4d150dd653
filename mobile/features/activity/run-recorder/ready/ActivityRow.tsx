import { resolveActivity } from '@corvanta/shared/src/activity/activityTypes';
import { StyleSheet, View } from 'react-native';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { PressableScale } from '#/components/press/PressableScale';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What will be recorded, to be changed with a press. */
export function ActivityRow({ activityId, onPress }: { activityId: string; onPress: () => void }) {
  const { t } = useLocalization();
  const label = t(resolveActivity(activityId).label);
  return (
    <PressableScale
      accessibilityRole="button"
      accessibilityLabel={t('{activity}. Tap to record something else.', { activity: label })}
      onPress={onPress}
      style={styles.row}
    >
      <ActivityIcon name={activityId} size={48} />
      <View style={styles.texts}>
        <Text variant="h3" role="none" numberOfLines={1}>
          {label}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {t('Change activity')}
        </Text>
      </View>
      <Icon name="chevron-forward" size={20} color="textTertiary" />
    </PressableScale>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
});
