import { StyleSheet, View } from 'react-native';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { MuscleUsageDots } from '#/components/stats/MuscleUsageDots';
import { Text } from '#/components/type/Text';
import { readAs } from '#/platform/accessibility/readAs';
import { ATHLETE_ACCENT, TRAIT_LABELS, type TraitKey } from './athletes.table';

export function TraitRow({ traitKey, value }: { traitKey: TraitKey; value: number }) {
  const label = TRAIT_LABELS[traitKey];
  return (
    <View {...readAs(`${label} ${value} out of 100`)} style={styles.row}>
      <Text color="textSecondary" style={styles.label}>
        {label}
      </Text>
      <MuscleUsageDots relative={value / 100} accentColor={ATHLETE_ACCENT} style={styles.dots} />
      <AnimatedNumber variant="numberSmall" value={value} duration={640} delay={380} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 34, flexDirection: 'row', alignItems: 'center' },
  label: { width: 86 },
  dots: { flex: 1 },
});
