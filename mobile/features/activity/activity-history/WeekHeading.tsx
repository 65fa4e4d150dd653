import { todayIso } from '@corvanta/shared/src/utils/localDay';
import { weekLabel } from '@corvanta/shared/src/training/workout/historyWeeks';
import { StyleSheet } from 'react-native';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { spacing } from '#/components/type/tokens';
import { useWeekStartsOn } from '#/hooks/useWeekStartsOn';
import { toDeviceLocale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Stands above what was done in a week. */
export function WeekHeading({ firstDay, count }: { firstDay: string; count: number }) {
  const { t, language } = useLocalization();
  const weekStart = useWeekStartsOn();
  return (
    <SectionTitle
      title={t(weekLabel(firstDay, todayIso(), weekStart, toDeviceLocale(language)))}
      action={count === 1 ? t('1 session') : t('{count} sessions', { count })}
      style={styles.heading}
    />
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: 0, marginBottom: spacing.xs },
});
