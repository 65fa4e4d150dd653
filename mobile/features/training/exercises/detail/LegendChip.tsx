import { StyleSheet, View } from 'react-native';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { spacing } from '#/components/type/tokens';

interface LegendChipProps {
  color: string;
  label: string;
  textColor: string;
}

/** Says what a colour stands for. */
export const LegendChip = ({ color, label, textColor }: LegendChipProps) => (
  <View style={styles.chip}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <SectionLabel size="xs" color={textColor}>
      {label}
    </SectionLabel>
  </View>
);

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
