import { dishName } from '@corvanta/shared/src/localization/phrase';
import { amountPhrase } from '@corvanta/shared/src/food/nutrition/amountPhrase';
import {
  ingredientAmountParts,
  scaleIngredientForCooking,
} from '@corvanta/shared/src/food/meals/ingredientAmounts';
import type { RecipeIngredient } from '@corvanta/shared/src/food/meals/Recipe';
import type { MeasurementSystem } from '@corvanta/shared/src/units/MeasurementSystem';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Text } from '#/components/type/Text';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FoodIcon } from '../../food-icons/FoodIcon';

interface IngredientRowProps {
  ingredient: RecipeIngredient;
  /** How many times the written amount. */
  scale: number;
  system: MeasurementSystem;
  /** Whether the step in front needs it. */
  isUsed: boolean;
}

const ICON_WIDTH = 34;
const GAP = 8;
const QUIET = 0.38;

/** An ingredient and how much of it. What the step in front doesn't need steps back. */
export function IngredientRow({ ingredient, scale, system, isUsed }: IngredientRowProps) {
  const { t } = useLocalization();
  const isStill = useReducedMotion();
  const emphasis = useSharedValue(isUsed ? 1 : 0);
  useEffect(() => {
    const wanted = isUsed ? 1 : 0;
    emphasis.set(isStill ? wanted : withTiming(wanted, { duration: 200 }));
  }, [emphasis, isStill, isUsed]);
  const weight = useAnimatedStyle(() => ({ opacity: QUIET + (1 - QUIET) * emphasis.value }));
  const amount = ingredientAmountParts(
    { ...ingredient, ...scaleIngredientForCooking(ingredient, scale) },
    { system },
  );
  return (
    <Animated.View style={[styles.row, weight]}>
      <FoodIcon name={ingredient.name} size={ICON_WIDTH} />
      <Text variant="bodyLarge" style={styles.name}>
        {t(dishName(ingredient.name))}
      </Text>
      <View style={styles.amounts}>
        <Text variant="label" align="right" style={styles.digits}>
          {amount.household ? t(amountPhrase(amount.household)) : amount.weight}
        </Text>
        {amount.household && amount.weight ? (
          <Text variant="caption" color="textSecondary" align="right" style={styles.digits}>
            {amount.weight}
          </Text>
        ) : null}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP, minHeight: 48 },
  name: { flex: 1 },
  amounts: { flexShrink: 0, maxWidth: '45%' },
  digits: { fontVariant: ['tabular-nums'] },
});
