import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { formatMeasurementValue } from '@corvanta/shared/src/training/measurements/measurementFormat';
import { GYM_WEIGHT_CODES } from '@corvanta/shared/src/training/measurements/measurementGroups';
import {
  getExerciseDisplayName,
  getExerciseThumbLookup,
} from '@corvanta/shared/src/training/workout/entryMedia';
import { setNumberOf } from '@corvanta/shared/src/training/workout/sets/setNumbers';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { ProgressRing } from '#/components/feedback/ProgressRing';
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
  const { measurementSystem: system } = useAuth();
  const step = steps.find((one) => one.id === state.stepId);
  if (!step) return null;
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
      <ProgressRing size={ringSize} progress={targetMs === null ? 0 : 1 - elapsedMs / targetMs}>
        <Text variant="h4" role="none" color="textSecondary">
          {state.phase === 'ready' ? t('Get ready') : isUntimed ? formatTimerDisplay(seconds) : ' '}
        </Text>
        <Text
          variant="numberLarge"
          numberOfLines={1}
          style={{ fontSize: ringSize * 0.3, lineHeight: ringSize * 0.34 }}
        >
          {isUntimed ? `× ${step.targetReps}` : formatTimerDisplay(seconds)}
        </Text>
        <Text variant="h4" role="none" color="textSecondary">
          {[isUntimed && t('reps'), state.phase === 'work' && loadOf(step, system)]
            .filter(Boolean)
            .join(' · ') || ' '}
        </Text>
      </ProgressRing>
      <Text variant="h4" role="none" color="textSecondary" align="center" numberOfLines={2}>
        {state.phase === 'ready'
          ? amountOf(step, system)
          : next
            ? t('Next: {exercise}', {
                exercise: [getExerciseDisplayName(next.exercise, t), amountOf(next, system)]
                  .filter(Boolean)
                  .join(' · '),
              })
            : t('Last set')}
      </Text>
    </View>
  );
}

/** "60 kg × 5", or how long. */
const amountOf = (step: CircuitStep, system: MeasurementSystem) =>
  [
    loadOf(step, system),
    step.targetSeconds === null
      ? step.targetReps && `× ${step.targetReps}`
      : formatTimerDisplay(step.targetSeconds),
  ]
    .filter(Boolean)
    .join(' ');

/** The weight of the set, or null if none is typed or planned. */
function loadOf({ exercise, setNumber }: CircuitStep, system: MeasurementSystem): string | null {
  const set = exercise.exerciseData?.find((one, index) => setNumberOf(one, index) === setNumber);
  const load = set?.setMeasurements?.find((one) => GYM_WEIGHT_CODES.has(one.measurementCode));
  const isKnown = Boolean(load?.measurementValue ?? load?.measurementPlaceholder);
  return load && isKnown ? formatMeasurementValue(load, system) : null;
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center', gap: spacing.lg },
  heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg, minHeight: 72 },
  name: { flexShrink: 1 },
});
