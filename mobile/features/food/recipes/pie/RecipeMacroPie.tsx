import { mixHex } from '@corvanta/shared/src/utils/colour/mixHex';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { formatNutrient } from '../../nutrition-facts/formatNutrient';
import { PieModeChips } from './PieModeChips';
import { DIAL_HOLD_MS, PIE_SIZE, resolvePieSlice, slicePath, TAP_MOVE_SLOP } from './pieGeometry';
import { type PieMode, pieSlices, type PieSlice } from './pieSlices';

interface RecipeMacroPieProps {
  recipe: Recipe;
  mode: PieMode;
  onModeChange: (mode: PieMode) => void;
}

const MACRO_NAMES: Readonly<Record<string, Phrase>> = {
  protein: phrase('Protein'),
  carbs: phrase('Carbs'),
  fat: phrase('Fat'),
};

/** Where a serving's calories come from, or one of its macros. A finger picks a slice, or turns through them. */
export function RecipeMacroPie({ recipe, mode, onModeChange }: RecipeMacroPieProps) {
  const { t } = useLocalization();
  const { card, textTertiary } = useThemeColors();
  const slices = useMemo(() => pieSlices(recipe, mode), [recipe, mode]);
  const [picked, setPicked] = useState<{ mode: PieMode; index: number } | null>(null);
  const chosen = picked?.mode === mode ? picked.index : null;
  const pick = (index: number | null) => setPicked(index === null ? null : { mode, index });

  const colorOf = ({ name, index }: PieSlice) => {
    if (mode === 'kcal') return MACRO_COLORS[name as 'protein' | 'carbs' | 'fat'];
    return name === null ? textTertiary : mixHex(MACRO_COLORS[mode], card, index * 0.17);
  };
  const nameOf = ({ name }: PieSlice) =>
    name === null
      ? t('Everything else')
      : mode === 'kcal'
        ? t(MACRO_NAMES[name] ?? phrase('Other', 'meal'))
        : name;

  const follow = (x: number, y: number) => {
    'worklet';
    const index = resolvePieSlice(x, y, slices);
    if (index !== null) scheduleOnRN(pick, index);
  };
  const tap = Gesture.Tap()
    .maxDistance(TAP_MOVE_SLOP)
    .onEnd(({ x, y }) => follow(x, y));
  const dial = Gesture.Pan()
    .activateAfterLongPress(DIAL_HOLD_MS)
    .onStart(({ x, y }) => follow(x, y))
    .onUpdate(({ x, y }) => follow(x, y));
  return (
    <View style={styles.pie}>
      <PieModeChips recipe={recipe} mode={mode} onModeChange={onModeChange} />
      <GestureDetector gesture={Gesture.Exclusive(dial, tap)}>
        <View aria-hidden style={styles.disc}>
          <Svg width={PIE_SIZE} height={PIE_SIZE}>
            {slices
              .filter(({ share }) => share > 0)
              .map((slice) => (
                <Path
                  key={slice.index}
                  d={slicePath(slice)}
                  fill={colorOf(slice)}
                  stroke={card}
                  strokeWidth={slice.share < 1 ? 2 : 0}
                  opacity={chosen === null || chosen === slice.index ? 1 : 0.3}
                />
              ))}
          </Svg>
        </View>
      </GestureDetector>
      <View style={styles.legend}>
        {slices
          .filter(({ share }) => share > 0)
          .map((slice) => (
            <PressableOpacity
              key={slice.index}
              accessibilityRole="button"
              accessibilityState={{ selected: chosen === slice.index }}
              haptic="selection"
              onPress={() => pick(chosen === slice.index ? null : slice.index)}
              style={[styles.entry, chosen !== null && chosen !== slice.index && styles.faded]}
            >
              <View style={[styles.dot, { backgroundColor: colorOf(slice) }]} />
              <Text variant="bodySmall" numberOfLines={1} style={styles.name}>
                {nameOf(slice)}
              </Text>
              <Text variant="bodySmall" color="textSecondary" style={styles.digits}>
                {formatNutrient('g', slice.grams)}
              </Text>
              <Text variant="labelSmall" align="right" style={[styles.digits, styles.percent]}>
                {t('{percent}%', { percent: Math.round(slice.share * 100) })}
              </Text>
            </PressableOpacity>
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pie: { alignItems: 'center', gap: spacing.lg },
  disc: { width: PIE_SIZE, height: PIE_SIZE },
  legend: { alignSelf: 'stretch' },
  entry: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 32 },
  faded: { opacity: 0.45 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  name: { flex: 1 },
  digits: { fontVariant: ['tabular-nums'] },
  percent: { minWidth: 40 },
});
