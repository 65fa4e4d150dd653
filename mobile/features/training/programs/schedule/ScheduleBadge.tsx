import { isRestScheduleEntry, type ScheduleEntry } from '@corvanta/shared/src/programs/programSchedule';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';

const SIZE = 28;

/** What a date holds, in one sign. */
export function ScheduleBadge({
  entry,
  isBreak = false,
}: {
  entry?: ScheduleEntry | undefined;
  isBreak?: boolean;
}) {
  const colors = useThemeColors();
  if (!entry && !isBreak) return <View style={styles.badge} />;
  const isRest = entry !== undefined && isRestScheduleEntry(entry);
  const icon: IconName = !entry
    ? 'pause'
    : entry.status === 'completed'
      ? 'checkmark'
      : isRest
        ? 'moon'
        : 'barbell';
  const [fill, ink] =
    entry?.status === 'completed'
      ? [colors.primaryButton, colors.onPrimaryButton]
      : entry?.status === 'today'
        ? [colors.text, colors.background]
        : [colors.surface, isRest ? colors.textTertiary : colors.textSecondary];
  return (
    <View style={[styles.badge, { backgroundColor: fill }]}>
      <Icon name={icon} size={15} color={ink} />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
