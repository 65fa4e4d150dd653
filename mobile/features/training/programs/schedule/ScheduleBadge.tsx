import {
  isRestScheduleEntry,
  type ScheduleEntry,
} from '@corvanta/shared/src/training/programs/programSchedule';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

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
  return <Badge bg={fill} fg={ink} icon={icon} />;
}

interface BadgeProps {
  bg: string;
  fg: string;
  icon: IconName;
}

const Badge = ({ bg, fg, icon }: BadgeProps) => (
  <View style={[styles.badge, { backgroundColor: bg }]}>
    <Icon name={icon} size={15} color={fg} />
  </View>
);

const LegendItem = ({ label, ...badge }: BadgeProps & { label: string }) => (
  <View style={styles.item}>
    <Badge {...badge} />
    <Text variant="bodySmall" color="textSecondary">
      {label}
    </Text>
  </View>
);

/** What the signs mean. */
export function ScheduleLegend() {
  const { t } = useLocalization();
  const { surface, primaryButton, onPrimaryButton, textSecondary, textTertiary } = useThemeColors();
  return (
    <View style={styles.legend}>
      <LegendItem bg={primaryButton} fg={onPrimaryButton} icon="checkmark" label={t('Done', 'completed')} />
      <LegendItem bg={surface} fg={textSecondary} icon="barbell" label={t('Workout')} />
      <LegendItem bg={surface} fg={textTertiary} icon="moon" label={t('Rest')} />
      <LegendItem bg={surface} fg={textSecondary} icon="pause" label={t('Time off')} />
    </View>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md, marginTop: spacing.md },
  item: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  badge: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
