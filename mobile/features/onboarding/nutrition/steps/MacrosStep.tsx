import { StyleSheet, View } from 'react-native';
import { spacing } from '#/components/type/tokens';
import { MacroSplitCard } from '#/features/food/targets/MacroSplitCard';
import { GlassPanel } from './GlassPanel';
import { PlanKcal } from './PlanKcal';
import type { StepContext } from './stepContext';

export const MacrosStep = ({ f, accent }: StepContext) => (
  <View style={styles.step}>
    <PlanKcal kcal={f.plan.kcal} />
    <GlassPanel>
      <MacroSplitCard form={f} accent={accent} />
    </GlassPanel>
  </View>
);

const styles = StyleSheet.create({ step: { gap: spacing.xl } });
