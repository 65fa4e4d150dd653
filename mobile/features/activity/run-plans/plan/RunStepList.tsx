import { heartRateTargetView } from '@corvanta/shared/src/health/heartRateTargetView';
import {
  formatIntervalClock,
  INTERVAL_SEGMENT_COLORS,
  type IntervalSegmentKind,
} from '@corvanta/shared/src/training/intervals/blueprint';
import type { RunSession, RunStep } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import {
  raceDistanceLabel,
  RUN_EFFORT,
  runEffortLabel,
  runPaceLabel,
} from '@corvanta/shared/src/activity/run-plans/runPlanLabels';
import { runBlockStepKinds } from '@corvanta/shared/src/activity/run-plans/runSessionBlueprint';
import { runSessionBlocks } from '@corvanta/shared/src/activity/run-plans/runSteps';
import { StyleSheet, View } from 'react-native';
import { HeartRateTargetBadge } from '#/components/heart-rate/HeartRateTargetBadge';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useMaxHeartRate } from '#/hooks/records/useMaxHeartRate';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { EffortScaleLine } from './EffortScaleLine';

/** A run step by step: how long, how hard, and how that feels. */
export function RunStepList({ run }: { run: RunSession }) {
  const { t } = useLocalization();
  const kinds = runBlockStepKinds(run);
  return (
    <View style={styles.list}>
      {runSessionBlocks(run).map(({ repetitions, steps }, block) => (
        <View key={block} style={styles.list}>
          {repetitions > 1 && (
            <Text variant="label" color="textSecondary">
              {t('{count} times', { count: repetitions })}
            </Text>
          )}
          {steps.map((step, place) => (
            <StepRow key={place} step={step} kind={kinds[block]?.[place]} />
          ))}
        </View>
      ))}
    </View>
  );
}

function StepRow({ step, kind }: { step: RunStep; kind: IntervalSegmentKind | undefined }) {
  const { t } = useLocalization();
  const { borderLight } = useThemeColors();
  const { measurementSystem } = useAuth();
  const maximum = useMaxHeartRate();
  const { label, targetKm, minutes, effort, heartRatePercent: percent, guidance } = step;
  const { min, max, cue } = RUN_EFFORT[effort];
  const color = kind ? INTERVAL_SEGMENT_COLORS[kind] : borderLight;
  const pace = runPaceLabel(step, measurementSystem);
  return (
    <View>
      <View style={styles.line}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text variant="bodyLarge" style={styles.label}>
          {t(label)}
        </Text>
        <Text variant="numberSmall">
          {targetKm === undefined
            ? formatIntervalClock(minutes * 60)
            : t(raceDistanceLabel(targetKm, measurementSystem))}
        </Text>
      </View>
      <View style={styles.details}>
        <View style={styles.effort}>
          <Text variant="labelSmall">{t(runEffortLabel(effort))}</Text>
          <EffortScaleLine min={min} max={max} color={color} />
        </View>
        {(percent || pace) && (
          <View style={styles.targets}>
            {percent && (
              <HeartRateTargetBadge
                view={heartRateTargetView({ minPercent: percent.min, maxPercent: percent.max }, maximum?.bpm)}
              />
            )}
            {pace && <Text variant="labelSmall">{t(pace)}</Text>}
          </View>
        )}
        <Text variant="bodySmall" color="textSecondary">
          {t(cue)}
        </Text>
        {guidance && (
          <Text variant="bodySmall" color="textSecondary">
            {t(guidance)}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: spacing.lg },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  dot: { width: 10, height: 10, borderRadius: 5 },
  label: { flex: 1 },
  details: { gap: spacing.xs, paddingLeft: 10 + spacing.md },
  effort: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  targets: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
});
