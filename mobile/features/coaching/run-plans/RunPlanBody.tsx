import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { RunPlan } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import {
  RUN_PLAN_CATALOG,
  runGoalDistance,
  runPlanTitle,
} from '@corvanta/shared/src/activity/run-plans/runPlanCatalog';
import { raceDistanceLabel, RUN_PHASE_LABELS } from '@corvanta/shared/src/activity/run-plans/runPlanLabels';
import type {
  RunExperience,
  RunPlanDocument,
  RunPlanSettings,
} from '@corvanta/shared/src/activity/run-plans/runPlanSettings';
import { runPlanOverview, runPlanWeekTabs } from '@corvanta/shared/src/activity/run-plans/runPlanViews';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { daysBetween } from '@corvanta/shared/src/utils/localDay';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { RunRows } from './RunRows';

const RUNNERS: Record<RunExperience, Phrase> = {
  new: phrase('New to running'),
  returning: phrase('Returning runner'),
  regular: phrase('Regular runner'),
};

/** "Half marathon (21.1 km)" */
export function formatRunPlanGoalSummary(settings: RunPlanSettings, system: MeasurementSystem): Phrase {
  const { goal, distanceKm } = settings;
  const name = RUN_PLAN_CATALOG[goal]?.label ?? runPlanTitle(settings);
  const distance = runGoalDistance(goal, distanceKm);
  return distance
    ? phrase('{goal} ({distance})', { goal: name, distance: raceDistanceLabel(distance, system) })
    : name;
}

interface RunPlanBodyProps {
  document: RunPlanDocument;
  plan: RunPlan;
  day: string;
  done: ReadonlySet<string> | null;
}

/** A run plan in a few facts, its weeks, and the runs of one of them. */
export function RunPlanBody({ document: { settings }, plan, day, done }: RunPlanBodyProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const now = clamp(Math.floor(daysBetween(settings.startDate, day) / 7), 0, settings.weeks - 1);
  const [weekIndex, setWeekIndex] = useState(now);
  const { totalRuns, runsPerWeek } = runPlanOverview(plan, settings);
  const facts = [
    [t('Goal'), t(formatRunPlanGoalSummary(settings, measurementSystem))],
    [t('Runner'), t(RUNNERS[settings.experience])],
    [t('Length'), settings.weeks === 1 ? t('1 week') : t('{count} weeks', { count: settings.weeks })],
    [t('Runs'), t('{total}, {weekly} a week', { total: totalRuns, weekly: runsPerWeek })],
  ];
  return (
    <View style={styles.body}>
      <View style={styles.facts}>
        {facts.map(([label = '', value = '']) => (
          <SummaryFact key={label} label={label} value={value} />
        ))}
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.wide}
        contentContainerStyle={styles.weeks}
      >
        {runPlanWeekTabs(plan, done ?? undefined).map((week) => (
          <WeekTab
            key={week.index}
            {...week}
            showCompletion={done !== null}
            isSelected={week.index === weekIndex}
            onPress={() => setWeekIndex(week.index)}
          />
        ))}
      </ScrollView>
      <RunRows key={weekIndex} runs={plan.weeks[weekIndex]?.runs ?? []} done={done} />
    </View>
  );
}

const SummaryFact = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.fact}>
    <Text variant="caption" color="textTertiary">
      {label}
    </Text>
    <Text variant="label">{value}</Text>
  </View>
);

interface WeekTabProps {
  index: number;
  title: keyof typeof RUN_PHASE_LABELS;
  runs: number;
  completedRuns: number;
  showCompletion: boolean;
  isSelected: boolean;
  onPress: () => void;
}

function WeekTab({ index, title, runs, completedRuns, showCompletion, isSelected, onPress }: WeekTabProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const phase = t(RUN_PHASE_LABELS[title]);
  const count =
    runs === 0
      ? t('Rest week')
      : showCompletion
        ? t('{done}/{count} runs done', { done: completedRuns, count: runs })
        : runs === 1
          ? t('1 run')
          : t('{count} runs', { count: runs });
  return (
    <PressableOpacity
      accessibilityRole="tab"
      accessibilityLabel={t('Week {number}, {phase}', { number: index + 1, phase })}
      accessibilityState={{ selected: isSelected }}
      haptic="selection"
      onPress={onPress}
      style={[
        styles.week,
        {
          borderRadius: themeShape.radii.md,
          borderColor: isSelected ? colors.text : colors.borderLight,
          backgroundColor: isSelected ? colors.surface : colors.card,
        },
      ]}
    >
      <Text variant="label">{t('Week {number} · {phase}', { number: index + 1, phase })}</Text>
      <Text variant="bodySmall" color="textSecondary">
        {count}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  body: { gap: spacing.lg },
  facts: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  fact: { flexGrow: 1, flexBasis: '44%' },
  wide: { marginHorizontal: -spacing.lg, flexGrow: 0 },
  weeks: { gap: spacing.sm, paddingHorizontal: spacing.lg },
  week: { borderWidth: 1, paddingHorizontal: spacing.md, paddingVertical: spacing.sm, minHeight: 56 },
});
