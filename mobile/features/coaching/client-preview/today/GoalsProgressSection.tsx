import { formatDaysLogged } from '@corvanta/shared/src/units/formatters';
import type { PreviewGoal } from '@corvanta/shared/src/coaching/preview/clientPreview';
import { valuesByDay } from '@corvanta/shared/src/goals/goalMath';
import { addDaysYmd } from '@corvanta/shared/src/utils/localDay';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { GoalIcon } from '#/features/goals/goal-look/GoalIcon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import { EmptyCard } from '../PreviewParts';
import { GoalHeatmap } from './GoalHeatmap';
import { mondayOf } from '@corvanta/shared/src/utils/weekStartIso';

const WEEKS = 8;

/** How each goal has gone in the last weeks. */
export function GoalsProgressSection({ goals, day }: { goals: readonly PreviewGoal[]; day: string }) {
  const { t } = useLocalization();
  if (goals.length === 0) return <EmptyCard text={t('No goals for today.')} />;
  const monday = mondayOf(day);
  const weeks = Array.from({ length: WEEKS }, (_none, index) => {
    const weekStart = addDaysYmd(monday, 7 * (index - WEEKS + 1));
    return { weekStart, days: [0, 1, 2, 3, 4, 5, 6].map((place) => addDaysYmd(weekStart, place)) };
  });
  return goals.map(({ instance, entries, summary }) => {
    const accent = instance.accentColor ?? getWorkspaceMeta('goals').accent;
    const values = valuesByDay(entries);
    const isAmount = instance.cadence === 'DAILY' && instance.measurementType !== 'CHECKBOX';
    return (
      <Card key={instance.goalInstanceId} style={styles.card}>
        <View style={styles.head}>
          <GoalIcon iconKind={instance.iconKind} iconValue={instance.iconValue} accentColor={accent} />
          <View style={styles.texts}>
            <Text variant="h4">{instance.name}</Text>
            <Text variant="bodySmall" color="textSecondary">
              {summary.streak > 0
                ? t('{days}-day streak · {logged}', {
                    days: summary.streak,
                    logged: formatDaysLogged(summary.daysLogged),
                  })
                : t(formatDaysLogged(summary.daysLogged))}
            </Text>
          </View>
        </View>
        <GoalHeatmap
          weeks={weeks}
          values={values}
          fullScale={(isAmount && instance.target) || Math.max(1, ...values.values())}
          today={day}
          accent={accent}
        />
      </Card>
    );
  });
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
});
