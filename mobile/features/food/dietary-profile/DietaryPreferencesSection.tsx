import { dietKey } from '@corvanta/shared/src/food/diets/dietKey';
import { DIET_CHOICES } from '@corvanta/shared/src/food/meal-plans/buildMealPlanRequest';
import { AVOIDANCES } from '@corvanta/shared/src/food/nutrition/avoidances.table';
import {
  getProfileAvoidanceLabels,
  mergeMealAvoidanceProfile,
} from '@corvanta/shared/src/food/nutrition/dietaryAnswers';
import type { DietaryPreferences } from '@corvanta/shared/src/food/nutrition/dietaryPreferences';
import { DEFAULT_MEAL_DIET_KEY, MEAL_DIETS } from '@corvanta/shared/src/food/nutrition/dietOptions.table';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { FormInput } from '#/components/inputs/FormInput';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { UnknownFoodsLine } from '../eater/UnknownFoodsLine';

interface DietaryPreferencesSectionProps {
  value: DietaryPreferences;
  onChange: (value: DietaryPreferences) => void;
}

const DIETS = MEAL_DIETS.filter(({ key }) => key !== DEFAULT_MEAL_DIET_KEY).map(({ label }) => label);
/** Plans are also made for diets that aren't offered here. */
const OTHER_DIETS = new Map(
  DIET_CHOICES.flatMap(({ key, wording, label }) => [
    [dietKey(key), label],
    [dietKey(wording), label],
  ]),
);
const AVOIDED = AVOIDANCES.map(({ label }) => label);

const isSameDiet = (one: string) => (other: string) => dietKey(one) === dietKey(other);
const isSame = (one: string) => (other: string) => one.toLowerCase() === other.toLowerCase();
const toggled = (list: readonly string[], name: string, isAlike = isSame) =>
  list.some(isAlike(name)) ? list.filter((one) => !isAlike(name)(one)) : [...list, name];

/** What somebody eats, and which foods never come onto their plate. */
export function DietaryPreferencesSection({ value, onChange }: DietaryPreferencesSectionProps) {
  const { t } = useLocalization();
  const [text, setText] = useState('');
  // "Balanced" means no diet.
  const ownDiets = value.favorDiets.filter(
    (diet, place, all) =>
      all.findIndex(isSameDiet(diet)) === place &&
      !MEAL_DIETS.some(({ label }) => isSameDiet(label.source)(diet)),
  );
  const toggleDiet = (diet: string) =>
    onChange({ ...value, favorDiets: toggled(value.favorDiets, diet, isSameDiet) });
  const avoided = getProfileAvoidanceLabels(value.avoidFoods, value.avoidAllergens);
  const others = avoided.filter((name) => !AVOIDED.some(({ source }) => isSame(source)(name)));
  // An allergen goes with the food that stands for it.
  const toggleAvoided = (name: string) =>
    onChange({
      ...value,
      ...mergeMealAvoidanceProfile({
        existingAvoidFoods: value.avoidFoods,
        existingAvoidAllergens: value.avoidAllergens,
        initialLabels: avoided,
        selectedLabels: toggled(avoided, name),
      }),
    });
  const add = () => {
    const name = text.trim();
    if (name && !avoided.some(isSame(name))) toggleAvoided(name);
    setText('');
  };
  return (
    <View style={styles.section}>
      <Text variant="label">{t('Eats')}</Text>
      <View style={styles.chips}>
        {DIETS.map((diet) => (
          <Chip
            key={diet.source}
            label={t(diet)}
            active={value.favorDiets.some(isSameDiet(diet.source))}
            onPress={() => toggleDiet(diet.source)}
          />
        ))}
        {ownDiets.map((diet) => {
          const label = OTHER_DIETS.get(dietKey(diet));
          return <Chip key={diet} label={label ? t(label) : diet} active onPress={() => toggleDiet(diet)} />;
        })}
      </View>
      <Text variant="label">{t('Never eats')}</Text>
      <View style={styles.chips}>
        {AVOIDED.map((food) => (
          <Chip
            key={food.source}
            label={t(food)}
            active={avoided.some(isSame(food.source))}
            onPress={() => toggleAvoided(food.source)}
          />
        ))}
        {others.map((food) => (
          <Chip key={food} label={food} active onPress={() => toggleAvoided(food)} />
        ))}
      </View>
      <FormInput
        value={text}
        onChangeText={setText}
        placeholder={t('Another food')}
        accessibilityLabel={t('Another food to avoid')}
        maxLength={200}
        onSubmitEditing={add}
        onLeave={add}
      />
      <UnknownFoodsLine avoided={others} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
