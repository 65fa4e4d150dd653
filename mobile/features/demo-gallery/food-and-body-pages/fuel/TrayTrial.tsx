/*
 * Lets a meal be put together from a fixed set of foods, and acts out logging it. The quantities
 * live here, one for each food in the order of TRAY_FOODS; rows report steps, the state changes,
 * and the total is worked out anew from the lines. Logging only sets a flag that changes the
 * button, and any later change of slot or amount clears it.
 */
import { itemKcal } from '@corvanta/shared/src/food/nutrition/lineAmounts';
import { MEAL_SLOTS } from '@corvanta/shared/src/food/nutrition/mealSlots';
import { inEnglish } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { MealSlotTiles } from '#/features/food/meal-tray/MealSlotTiles';
import { DemoButton } from '../../kit/DemoButton';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Panel } from '../../page-kit/Panel';
import { toTrayLine, TRAY_FOODS } from './trayFoods.table';
import { TrayRow } from './TrayRow';

/** A meal that can be put together, and reaches no diary. */
export function TrayTrial() {
  const { accent } = usePageAccent();
  const [slot, setSlot] = useState('BREAKFAST');
  // Matched to the foods by position alone. The tray opens with 1, 1, 0, 0.5 and 0 servings.
  const [quantities, setQuantities] = useState(TRAY_FOODS.map(({ quantity }) => quantity));
  const [isLogged, setLogged] = useState(false);
  const lines = TRAY_FOODS.map((food, index) => toTrayLine(food, index, quantities[index] ?? 0));
  // Rounded once, after the sum, so the total can differ by a little from the rounded rows. By the
  // table the first tray is 100.3 + 105.02 + 81.06, about 286.
  const kcal = Math.round(lines.reduce((sum, line) => sum + itemKcal(line), 0));
  // A slot without a match falls back to the plain word "meal" on the button.
  const meal = MEAL_SLOTS.find(({ key }) => key === slot);
  const mealName = meal ? inEnglish(meal.label).toLowerCase() : 'meal';
  const step = (index: number, change: number) => {
    // Never goes below 0. The upper end is left to the row, which tells its stepper when the most
    // is reached.
    setQuantities(
      quantities.map((quantity, at) => (at === index ? Math.max(0, quantity + change) : quantity)),
    );
    // A changed tray is a new meal, so the button can be pressed again.
    setLogged(false);
  };
  return (
    <Panel style={styles.tray}>
      <MealSlotTiles
        accent={accent}
        slot={slot}
        onSelectSlot={(next) => {
          setSlot(next);
          setLogged(false);
        }}
      />
      {TRAY_FOODS.map(({ name }, index) => (
        <TrayRow
          key={name}
          index={index}
          quantity={quantities[index] ?? 0}
          onStep={(change) => step(index, change)}
        />
      ))}
      <View style={styles.total}>
        <AnimatedNumber variant="numberLarge" value={kcal} duration={240} countUpOnMount={false} />
        <Text color="textSecondary">kcal in this meal</Text>
      </View>
      <DemoButton
        title={isLogged ? 'Logged, if this were yours' : `Log ${mealName}`}
        icon={isLogged ? 'checkmark' : undefined}
        disabled={kcal === 0 || isLogged}
        onPress={() => setLogged(true)}
      />
    </Panel>
  );
}

const styles = StyleSheet.create({
  tray: { gap: spacing.lg },
  total: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.sm },
});
