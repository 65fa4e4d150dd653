import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { StyleSheet, View } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { type PieMode, pieTotal } from './pieSlices';

interface PieModeChipsProps {
  recipe: Recipe;
  mode: PieMode;
  onModeChange: (mode: PieMode) => void;
}

const MODES: readonly { id: PieMode; label: Phrase }[] = [
  { id: 'kcal', label: phrase('Calories') },
  { id: 'protein', label: phrase('Protein') },
  { id: 'carbs', label: phrase('Carbs') },
  { id: 'fat', label: phrase('Fat') },
];

/** What the pie is cut by. A dish without fat has no slices of it. */
export function PieModeChips({ recipe, mode, onModeChange }: PieModeChipsProps) {
  const { t } = useLocalization();
  const { background, surface } = useThemeColors();
  return (
    <View role="radiogroup" style={[styles.chips, { backgroundColor: surface }]}>
      {MODES.map(({ id, label }) => {
        const isChosen = id === mode;
        const isEmpty = pieTotal(recipe, id) <= 0;
        return (
          <PressableOpacity
            key={id}
            accessibilityRole="radio"
            accessibilityState={{ selected: isChosen, checked: isChosen, disabled: isEmpty }}
            disabled={isEmpty}
            haptic="light"
            hitSlop={6}
            onPress={() => onModeChange(id)}
            style={[styles.chip, isChosen && { backgroundColor: background }, isEmpty && styles.empty]}
          >
            <ModeDot mode={id} />
            <Text variant="tabLabel" color={isChosen ? 'text' : 'textSecondary'} numberOfLines={1}>
              {t(label)}
            </Text>
          </PressableOpacity>
        );
      })}
    </View>
  );
}

/** Calories are all three at once. */
const ModeDot = ({ mode }: { mode: PieMode }) => (
  <View style={[styles.dot, { backgroundColor: MACRO_COLORS[mode === 'kcal' ? 'protein' : mode] }]}>
    {mode === 'kcal' && (
      <>
        <View style={[styles.left, { backgroundColor: MACRO_COLORS.carbs }]} />
        <View style={[styles.corner, { backgroundColor: MACRO_COLORS.fat }]} />
      </>
    )}
  </View>
);

const DOT = 7;

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', alignSelf: 'stretch', borderRadius: 999, padding: 4 },
  chip: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    minHeight: 34,
    borderRadius: 999,
    paddingHorizontal: spacing.xs,
  },
  empty: { opacity: 0.4 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, overflow: 'hidden' },
  left: { position: 'absolute', top: 0, bottom: 0, left: 0, width: DOT / 2 },
  corner: { position: 'absolute', right: 0, bottom: 0, width: DOT / 2, height: DOT / 2 },
});
