import { INTERVAL_SEGMENT_COLORS } from '@corvanta/shared/src/intervals/blueprint';
import type { IntervalStep } from '@corvanta/shared/src/intervals/intervalSteps';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';

interface SessionBarProps {
  steps: readonly IntervalStep[];
  completedStepIds: readonly string[];
  currentStepId: string | undefined;
}

/** The whole session at a glance: each part as long as it takes. */
export function SessionBar({ steps, completedStepIds, currentStepId }: SessionBarProps) {
  const { surface } = useThemeColors();
  const done = new Set(completedStepIds);
  return (
    <View aria-hidden style={styles.bar}>
      {steps.map((step) => (
        <View
          key={step.id}
          style={[
            styles.part,
            {
              flexGrow: step.targetSeconds,
              backgroundColor:
                done.has(step.id) || step.id === currentStepId ? INTERVAL_SEGMENT_COLORS.work : surface,
            },
            step.id === currentStepId && !done.has(step.id) && styles.current,
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 3, height: 10 },
  part: { flexBasis: 0, borderRadius: 5 },
  current: { opacity: 0.5 },
});
