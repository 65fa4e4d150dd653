import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { EntryPicture } from '../EntryPicture';
import { getExerciseDisplayName, getExerciseThumbLookup } from '../entryMedia';
import { Ring } from '../tabletop/Ring';
import { circuitElapsedMs, type CircuitState } from './circuitEngine';
import { type CircuitStep, nextOpenCircuitStep } from './circuitSteps';

interface CircuitStageProps {
  state: CircuitState;
  steps: readonly CircuitStep[];
  nowMs: number;
  ringSize: number;
}

/** What is done now, how long still, and what comes then. */
export function CircuitStage({ state, steps, nowMs, ringSize }: CircuitStageProps) {
  const { t } = useLocalization();
  const step = steps.find((one) => one.id === state.stepId);
  if (state.phase === 'complete' || !step) return <Ended isAllDone={steps.every((one) => one.completed)} />;
  const elapsedMs = circuitElapsedMs(state, nowMs);
  const { targetMs } = state;
  const seconds =
    targetMs === null ? Math.floor(elapsedMs / 1000) : Math.max(0, Math.ceil((targetMs - elapsedMs) / 1000));
  const next = state.phase === 'work' ? nextOpenCircuitStep(steps, step.id) : step;
  const isUntimed = targetMs === null && step.targetReps !== null;
  return (
    <View style={styles.stage}>
      <View style={styles.heading}>
        {state.phase !== 'rest' && <EntryPicture lookup={getExerciseThumbLookup(step.exercise)} size={72} />}
        <Text variant="h1" numberOfLines={2} accessibilityLiveRegion="polite" style={styles.name}>
          {state.phase === 'rest' ? t('Rest') : getExerciseDisplayName(step.exercise, t)}
        </Text>
      </View>
      <Ring size={ringSize} progress={targetMs === null ? 0 : 1 - elapsedMs / targetMs}>
        <Text variant="h4" color="textSecondary">
          {state.phase === 'ready' ? t('Get ready') : isUntimed ? formatTimerDisplay(seconds) : ' '}
        </Text>
        <Text
          numberOfLines={1}
          style={[styles.value, { fontSize: ringSize * 0.3, lineHeight: ringSize * 0.34 }]}
        >
          {isUntimed ? `× ${step.targetReps}` : formatTimerDisplay(seconds)}
        </Text>
        <Text variant="h4" color="textSecondary">
          {isUntimed ? t('reps') : ' '}
        </Text>
      </Ring>
      <Text variant="h4" color="textSecondary" align="center" numberOfLines={2}>
        {state.phase === 'ready'
          ? amountOf(step)
          : next
            ? `${t('Next')}: ${describeStep(next, t)}`
            : t('Last set')}
      </Text>
    </View>
  );
}

const amountOf = ({ targetSeconds, targetReps }: CircuitStep) =>
  targetSeconds === null ? targetReps && `× ${targetReps}` : formatTimerDisplay(targetSeconds);

const describeStep = (step: CircuitStep, t: (text: string) => string) =>
  [getExerciseDisplayName(step.exercise, t), amountOf(step)].filter(Boolean).join(' · ');

function Ended({ isAllDone }: { isAllDone: boolean }) {
  const { t } = useLocalization();
  return (
    <View style={styles.stage}>
      <Text variant="h1">{t('Circuit done')}</Text>
      <Text variant="bodyLarge" color="textSecondary" align="center">
        {isAllDone ? t('Every set is logged.') : t('Play on to do the sets that you skipped.')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center', gap: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 72 },
  name: { flexShrink: 1 },
  value: { fontFamily: 'Inter-ExtraBold', fontWeight: '800', fontVariant: ['tabular-nums'] },
});
