/*
 * Shows a recipe whose ingredient amounts follow a servings stepper, above the nutrition of one
 * serving. The stepper changes the only state, and each render asks toKitchenLines for the amounts
 * at that count. The figures below come from a separate call for one serving, made once when the
 * module loads, so they stay the same while the amounts move.
 */
import { MACRO_COLORS } from '@corvanta/shared/src/food/nutrition/macroColors';
import { formatUnitQty } from '@corvanta/shared/src/food/nutrition/formatUnitQty';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Stepper } from '#/components/pickers/Stepper';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FoodIcon } from '#/features/food/food-icons/FoodIcon';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';
import { RECIPE_NAME, toKitchenLines } from './kitchen.table';
import { MacroValue } from './MacroValue';

const MOST_SERVINGS = 8;
const ONE_SERVING = toKitchenLines(1);
/**
 * Adds one nutrient over all ingredients and rounds only the sum, so that small parts, such as the
 * fat in lemon juice, aren't dropped line by line. A missing value counts as 0.
 */
const sumOf = (nutrient: keyof (typeof ONE_SERVING)[number]['nutrition']) =>
  String(Math.round(ONE_SERVING.reduce((sum, { nutrition }) => sum + (nutrition[nutrient] ?? 0), 0)));

/** A recipe whose amounts follow the people at the table. */
export function RecipeTrial() {
  const { accent } = usePageAccent();
  // Starts at two, so broccoli shows 2 × 156 = 312 g. The range from 1 to 8 is passed to the
  // stepper through isLeast and isMost; the setter itself doesn't clamp.
  const [servings, setServings] = useState(2);
  return (
    <Panel>
      <View style={styles.head}>
        <Text variant="h4" style={styles.name}>
          {RECIPE_NAME}
        </Text>
        <Stepper
          size="sm"
          label="Servings"
          text={String(servings)}
          isLeast={servings <= 1}
          isMost={servings >= MOST_SERVINGS}
          onStep={(direction) => setServings(servings + direction)}
        />
      </View>
      {toKitchenLines(servings).map(({ name, displayQuantity, displayUnit }) => (
        <View key={name} style={styles.line}>
          <FoodIcon name={name} size={32} />
          <Text style={styles.name}>{name}</Text>
          <Text variant="label" color="textSecondary">
            {`${formatUnitQty(displayQuantity)} ${displayUnit}`.trim()}
          </Text>
        </View>
      ))}
      <Separator />
      <Text variant="labelSmall" color="textTertiary">
        In one serving
      </Text>
      <View style={styles.macros}>
        <MacroValue big value={sumOf('kcal')} suffix="kcal" label="Energy" color={accent} />
        <MacroValue value={sumOf('proteinG')} suffix="g" label="Protein" color={MACRO_COLORS.protein} />
        <MacroValue value={sumOf('carbG')} suffix="g" label="Carbs" color={MACRO_COLORS.carbs} />
        <MacroValue value={sumOf('fatG')} suffix="g" label="Fat" color={MACRO_COLORS.fat} />
      </View>
    </Panel>
  );
}

/**
 * The name style serves the title and the ingredients: it takes the free width and so pushes the
 * stepper and the amounts to the right edge.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  name: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  macros: { flexDirection: 'row', gap: spacing.sm },
});
