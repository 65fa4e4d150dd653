import { MACRO_LABELS } from '@corvanta/shared/src/coaching/client/clientTargetsForm';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

interface MacroLineProps {
  macros: { proteinG: number; carbG: number; fatG: number };
}

/** Protein, carbohydrate and fat in one quiet line. */
export function MacroLine({ macros }: MacroLineProps) {
  const { t } = useLocalization();
  const parts = [
    ['protein', MACRO_LABELS.Protein, macros.proteinG],
    ['carbs', MACRO_LABELS.Carbs, macros.carbG],
    ['fat', MACRO_LABELS.Fat, macros.fatG],
  ] as const;
  return (
    <View style={styles.line}>
      {parts.map(([key, label, grams]) => (
        <View key={key} style={styles.macro}>
          <View style={[styles.dot, { backgroundColor: MACRO_COLORS[key] }]} />
          <Text variant="caption" color="textSecondary">
            {t('{macro} {grams} g', { macro: t(label), grams: Math.round(grams) })}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md },
  macro: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
