/*
 * Lets the reader change a day's steps and lifted kilograms, and shows what they are worth. Both
 * amounts live in the state of GainsTrial; each render puts them through the shared stepXp and
 * liftXpForWorkout and hands the results, with their sum, to EquationRow. A press in an Amount
 * sets a new value, and the points follow.
 */
import { liftXpForWorkout } from '@corvanta/shared/src/games/experience/liftXp';
import { stepXp } from '@corvanta/shared/src/games/experience/stepXp';
import { amountText } from '@corvanta/shared/src/units/numberText';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Stepper } from '#/components/pickers/Stepper';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { Panel } from '../../page-kit/Panel';
import { EquationRow } from './EquationRow';

/**
 * Start and most are multiples of step, so the presses meet 0 and most exactly: from 8000, 14
 * steps of 500 reach 15,000.
 */
const STEPS = { start: 8000, step: 500, most: 15_000 };
const VOLUME_KG = { start: 4000, step: 500, most: 15_000 };

/** A made-up day, whose points follow the app's own rules. */
export function GainsTrial() {
  const [steps, setSteps] = useState(STEPS.start);
  const [volumeKg, setVolumeKg] = useState(VOLUME_KG.start);
  // Worked out on each render instead of kept in state, so the points can't lag behind the
  // amounts.
  const gains = [
    { label: 'walking', value: stepXp(steps) },
    { label: 'lifting', value: liftXpForWorkout(volumeKg) },
  ];
  return (
    <Panel style={styles.panel}>
      <EquationRow gains={gains} total={gains.reduce((sum, { value }) => sum + value, 0)} />
      <Amount label="Steps" unit="steps" value={steps} bounds={STEPS} onChange={setSteps} />
      <Amount label="Lifted" unit="kg" value={volumeKg} bounds={VOLUME_KG} onChange={setVolumeKg} />
    </Panel>
  );
}

interface AmountProps {
  label: string;
  unit: string;
  value: number;
  /**
   * There is no lower bound to pass, as both amounts end at 0.
   */
  bounds: { step: number; most: number };
  onChange: (value: number) => void;
}

/**
 * Keeps no value of its own: a direction of 1 turns 8000 steps into 8500 and reports that to the
 * parent, which renders it again.
 */
const Amount = ({ label, unit, value, bounds, onChange }: AmountProps) => (
  <View style={styles.amount}>
    <Text variant="label" style={styles.label}>
      {label}
    </Text>
    <Stepper
      label={label}
      text={amountText(value)}
      unit={unit}
      isLeast={value <= 0}
      isMost={value >= bounds.most}
      onStep={(direction) => onChange(value + direction * bounds.step)}
    />
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: spacing.lg },
  amount: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  label: { flex: 1 },
});
