import type { RunPlan } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import { RUN_PHASE_LABELS, runMinutesLabel } from '@corvanta/shared/src/activity/run-plans/runPlanLabels';
import { StyleSheet, View } from 'react-native';
import { StatBars } from '#/components/stats/StatBars';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface PlanWeeksProps {
  plan: RunPlan;
  /** The week on show. */
  weekIndex: number;
  onShowWeek: (index: number) => void;
}

/** A plan's weeks side by side, with the name of the one on show. */
export function PlanWeeks({ plan, weekIndex, onShowWeek }: PlanWeeksProps) {
  const { t } = useLocalization();
  const week = plan.weeks[weekIndex];
  return (
    <View style={styles.weeks}>
      {week && (
        <View style={styles.head}>
          <View style={styles.name}>
            <Text variant="h4">{t('Week {number}', { number: weekIndex + 1 })}</Text>
            <Text variant="bodySmall" color="textSecondary">
              {t(RUN_PHASE_LABELS[week.phase])}
            </Text>
          </View>
          <Text variant="number">{t(runMinutesLabel(week.minutes))}</Text>
        </View>
      )}
      <StatBars
        bars={plan.weeks.map(({ index, minutes }) => ({
          key: String(index),
          value: minutes,
          accessibilityLabel: t('Week {number}: {length}', {
            number: index + 1,
            length: runMinutesLabel(minutes),
          }),
          label: String(index + 1),
        }))}
        selected={weekIndex}
        onSelect={(index) => index >= 0 && onShowWeek(index)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  weeks: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  name: { flex: 1 },
});
