import { INTERVAL_SEGMENT_COLORS } from '@corvanta/shared/src/training/intervals/blueprint';
import type { RunSession, RunStep } from '@corvanta/shared/src/activity/run-plans/RunPlan';
import {
  runEffortLabel,
  runMinutesLabel,
  runPaceLabel,
} from '@corvanta/shared/src/activity/run-plans/runPlanLabels';
import { runBlockStepKinds } from '@corvanta/shared/src/activity/run-plans/runSessionBlueprint';
import { runSessionBlocks } from '@corvanta/shared/src/activity/run-plans/runSteps';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

/** A run of somebody else, block by block, in the reader's units. */
export function RunSessionBreakdown({ run }: { run: RunSession }) {
  const { t } = useLocalization();
  const { borderLight } = useThemeColors();
  const kinds = runBlockStepKinds(run);
  return (
    <View style={styles.run}>
      <Text color="textSecondary">{t(run.why)}</Text>
      {runSessionBlocks(run).map(({ label, repetitions, steps }, block) => (
        <View key={block} style={styles.block}>
          <Text variant="label">
            {repetitions > 1
              ? t('{label} · repeat {count} times', { label: t(label), count: repetitions })
              : t(label)}
          </Text>
          {steps.map((step, place) => {
            const kind = kinds[block]?.[place];
            return (
              <View key={place} style={styles.step}>
                <View
                  style={[
                    styles.line,
                    { backgroundColor: kind ? INTERVAL_SEGMENT_COLORS[kind] : borderLight },
                  ]}
                />
                <StepTexts step={step} />
              </View>
            );
          })}
        </View>
      ))}
    </View>
  );
}

function StepTexts({ step }: { step: RunStep }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { label, minutes, effort, guidance, heartRatePercent } = step;
  const pace = runPaceLabel(step, measurementSystem);
  const more = [
    guidance && t(guidance),
    pace && t(pace),
    heartRatePercent &&
      t('{min}–{max}% max heart rate', { min: heartRatePercent.min, max: heartRatePercent.max }),
  ].filter(Boolean);
  return (
    <View style={styles.texts}>
      <Text>
        {[t(label), t(runMinutesLabel(minutes)), t(runEffortLabel(effort))].filter(Boolean).join(' · ')}
      </Text>
      {more.map((text) => (
        <Text key={String(text)} variant="bodySmall" color="textSecondary">
          {text}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  run: { gap: spacing.md, paddingBottom: spacing.lg },
  block: { gap: spacing.sm },
  step: { flexDirection: 'row', gap: spacing.md },
  line: { width: 4, borderRadius: 2 },
  texts: { flex: 1, gap: 2 },
});
