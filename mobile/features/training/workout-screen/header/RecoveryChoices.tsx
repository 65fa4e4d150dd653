import { RECOVERY_ACTIVITIES } from '@corvanta/shared/src/training/workout/recoveryActivities';
import { StyleSheet, View } from 'react-native';
import { PressableScale } from '#/components/press/PressableScale';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { RecoveryZivArt } from '#/components/ziv/RecoveryZivArt';
import { addRecovery } from '#/features/training/active-workout/recordRecovery';
import { useLocalization } from '#/lib/localization/useLocalization';

/** What can go into a workout beside its exercises. */
export function RecoveryChoices({ onDone }: { onDone: () => void }) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <View style={styles.tiles}>
      {RECOVERY_ACTIVITIES.map((activity) => (
        <PressableScale
          key={activity.activityId}
          accessibilityRole="button"
          haptic="selection"
          onPress={() => {
            addRecovery(activity);
            onDone();
          }}
          style={[styles.tile, { backgroundColor: colors.surface, borderRadius: themeShape.radii.lg }]}
        >
          <RecoveryZivArt activity={activity} size={72} />
          <Text variant="label" numberOfLines={1}>
            {t(activity.label)}
          </Text>
        </PressableScale>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.xs,
  },
  tile: { flexGrow: 1, flexBasis: '45%', alignItems: 'center', gap: spacing.sm, padding: spacing.md },
});
