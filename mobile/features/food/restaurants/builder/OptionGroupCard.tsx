/*
 * Draws one option group of a dish as a card and turns presses into new selections. The group's
 * limit decides the form: with a limit of one the options act as radio buttons, otherwise each
 * gets a portion counter. Nothing is stored here; portions are read from the selections on each
 * render, and a change goes through `withPortions` to `onChange`. The parent must pass the result
 * back for the card to show it.
 */
import { type Eater, refusedIn } from '@corvanta/shared/src/food/diets/refusedIn';
import type { BuildSelection, OptionGroup } from '@corvanta/shared/src/food/restaurants/BuilderMenu';
import { canAddPortion, portionsOf, withPortions } from '@corvanta/shared/src/food/restaurants/changeBuild';
import type { MenuIndex } from '@corvanta/shared/src/food/restaurants/composeBuild';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { ChoiceMark } from '#/components/kit/ChoiceMark';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Section } from '#/components/rows/Section';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useEnergyUnit } from '../../diary/useNutritionIdentity';
import { FoodAvatar } from '../../food-icons/FoodAvatar';
import { PortionCounter } from '../../meal-tray/PortionCounter';
import { RefusedLine } from '../../eater/RefusedLine';

interface OptionGroupCardProps {
  group: OptionGroup;
  index: MenuIndex;
  selections: readonly BuildSelection[];
  /** Who is to eat it. */
  eater: Eater | null;
  accent: string;
  onChange: (selections: BuildSelection[]) => void;
}

/** The ingredients of one group: one of them, or portions of several. */
export function OptionGroupCard({ group, index, selections, eater, accent, onChange }: OptionGroupCardProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  // Without `most` the header states no limit and the options get counters. Without `least` the
  // group counts as one that may stay empty.
  const { name, most, least = 0, options } = group;
  const isOneOnly = most === 1;
  // Worked out once for the whole group, as the limit is shared: when it is reached, it is reached
  // for the counter of each option.
  const isFull = !canAddPortion(group, selections);
  return (
    <Section
      title={name}
      action={most !== undefined && (isOneOnly ? t('Choose one') : t('Up to {count}', { count: most }))}
    >
      <Card padding="px-3 py-1">
        {options.map(({ ingredientSourceId: id, available }) => {
          // An option whose ingredient isn't in the index has no name or nutrition to show, so it
          // is left out.
          const ingredient = index.ingredients.get(id);
          if (!ingredient) return null;
          const portions = portionsOf(selections, id);
          // Takes the wanted total and not a step: with 2 portions chosen, adding asks for 3 and
          // taking away asks for 1.
          const setPortions = (count: number) => onChange(withPortions(selections, group, id, count));
          const { kcal } = ingredient.panel;
          // Unknown calories are said to be unknown, so they aren't mistaken for 0. An option that
          // isn't available shows that in place of its energy.
          const energy =
            kcal === null
              ? t('Calories unknown')
              : t('{kcal} {unit}', { kcal: Math.round(kcal), unit: energyUnit });
          const option = (
            <>
              <FoodAvatar name={ingredient.name} size={36} />
              <View style={styles.texts}>
                <Text variant="label" numberOfLines={1} color={available ? 'text' : 'textTertiary'}>
                  {ingredient.name}
                </Text>
                <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
                  {available ? energy : t('Not available')}
                </Text>
                <RefusedLine refused={refusedIn(ingredient, eater)} />
              </View>
            </>
          );
          // `isFull` also covers an ingredient that isn't available, whatever room the group has
          // left. Taking a portion away is passed on in both cases.
          if (!isOneOnly) {
            return (
              <View key={id} style={styles.option}>
                {option}
                <PortionCounter
                  name={ingredient.name}
                  quantity={portions}
                  accent={accent}
                  isFull={isFull || !available}
                  onAdd={() => setPortions(portions + 1)}
                  onTake={() => setPortions(portions - 1)}
                />
              </View>
            );
          }
          // With a `least` of 1, pressing the chosen option asks for 1 again, so the choice stays.
          const isChosen = portions > 0;
          return (
            <PressableOpacity
              key={id}
              accessibilityRole="radio"
              accessibilityState={{ checked: isChosen, disabled: !available }}
              disabled={!available}
              haptic="selection"
              // What the dish can do without is left out with a second press.
              onPress={() => setPortions(isChosen && least === 0 ? 0 : 1)}
              style={styles.option}
            >
              {option}
              <View style={styles.mark}>
                <ChoiceMark selected={isChosen} />
              </View>
            </PressableOpacity>
          );
        })}
      </Card>
    </Section>
  );
}

const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 56 },
  texts: { flex: 1, gap: 2, paddingVertical: spacing.sm },
  mark: { width: 36, alignItems: 'center' },
});
