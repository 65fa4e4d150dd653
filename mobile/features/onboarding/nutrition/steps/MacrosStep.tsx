import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { MacroSplitCard } from '#/features/food/targets/MacroSplitCard';
import { NoLossNote } from '#/features/food/targets/NoLossNote';
import { GlassPanel } from './GlassPanel';
import type { StepContext } from './stepContext';

export const MacrosStep = ({ f, accent }: StepContext) => (
  <View style={styles.step}>
    {f.goalWeightKg < f.weightKg && <NoLossNote person={f} goalWeightKg={f.goalWeightKg} />}
    <GlassPanel>
      <MacroSplitCard form={f} accent={accent} />
    </GlassPanel>
  </View>
);

const styles = StyleSheet.create({ step: { gap: spacing.xl } });
