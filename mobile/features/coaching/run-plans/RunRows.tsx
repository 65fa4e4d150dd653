import type { RunSession } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import {
  RUN_KIND_LABELS,
  runDistanceLabel,
  runEffortLabel,
  runMinutesLabel,
} from '@corvanta/shared/src/activity/run-plans/runPlanLabels';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Separator } from '#/components/rows/Separator';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { calendarDayText } from '#/components/week/MonthCalendar';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { RunSessionBreakdown } from './RunSessionBreakdown';

interface RunRowsProps {
  runs: readonly RunSession[];
  /** The ids of those that were run. Null where nobody runs by the plan yet. */
  done: ReadonlySet<string> | null;
}

/** The runs of a week. One of them is open at a time. */
export function RunRows({ runs, done }: RunRowsProps) {
  const { t } = useLocalization();
  const [openId, setOpenId] = useState<string | null>(null);
  if (runs.length === 0) {
    return (
      <Text color="textTertiary" style={styles.rest}>
        {t('Rest week')}
      </Text>
    );
  }
  return (
    <View>
      {runs.map((run, place) => (
        <View key={run.id}>
          {place > 0 && <Separator />}
          <RunRow
            run={run}
            isDone={done && done.has(run.id)}
            isOpen={run.id === openId}
            onPress={() => setOpenId(run.id === openId ? null : run.id)}
          />
          {run.id === openId && <RunSessionBreakdown run={run} />}
        </View>
      ))}
    </View>
  );
}

interface RunRowProps {
  run: RunSession;
  isDone: boolean | null;
  isOpen: boolean;
  onPress: () => void;
}

function RunRow({ run, isDone, isOpen, onPress }: RunRowProps) {
  const { t, language } = useLocalization();
  const { measurementSystem } = useAuth();
  const { kind, minutes, estimatedKm, date, steps } = run;
  const title = t(run.title);
  // What makes a run hard says more of it than its warm-up.
  const step = steps.find(({ effort }) => effort !== 'easy') ?? steps[0];
  const details = [
    calendarDayText(date, language, { month: 'short', day: 'numeric' }),
    t(RUN_KIND_LABELS[kind]),
    t(runMinutesLabel(minutes)),
    estimatedKm && t(runDistanceLabel(estimatedKm, measurementSystem, kind)),
    step && t(runEffortLabel(step.effort)),
  ].filter(Boolean);
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={
        isOpen ? t('{title}, hide session', { title }) : t('{title}, show session', { title })
      }
      accessibilityState={{ expanded: isOpen }}
      onPress={onPress}
      style={styles.row}
    >
      {isDone === null ? (
        <Icon name="footsteps-outline" size={22} color="textSecondary" />
      ) : (
        <Icon
          name={isDone ? 'checkmark-circle' : 'ellipse-outline'}
          size={22}
          color={isDone ? 'success' : 'textTertiary'}
        />
      )}
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={1}>
          {title}
        </Text>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={2}>
          {details.join(' · ')}
        </Text>
      </View>
      <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color="textTertiary" />
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 60 },
  texts: { flex: 1 },
  rest: { paddingVertical: spacing.md },
});
