import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { weekLabel } from '@corvanta/shared/src/workout/historyWeeks';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Stands above what was done in a week. */
export function WeekHeading({ firstDay, count }: { firstDay: string; count: number }) {
  const { t, language } = useLocalization();
  const weekStart = useWeekStartsOn();
  return (
    <View style={styles.heading}>
      <Text variant="h4" role="heading" style={styles.week}>
        {t(weekLabel(firstDay, todayIso(), weekStart, toDeviceLocale(language)))}
      </Text>
      <Text variant="bodySmall" color="textSecondary">
        {count === 1 ? t('1 session') : t('{count} sessions', { count })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'baseline', paddingVertical: spacing.sm },
  week: { flex: 1 },
});
