import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { RecipeWishes } from './useRecipeFeed';

interface BrowseFiltersProps {
  wishes: RecipeWishes;
  onChange: (wishes: RecipeWishes) => void;
}

const MEALS: Record<string, Phrase> = {
  breakfast: phrase('Breakfast'),
  lunch: phrase('Lunch'),
  dinner: phrase('Dinner'),
  snack: phrase('Snack'),
};

const DIETS: Record<string, Phrase> = {
  'High-protein': phrase('High-protein'),
  Vegetarian: phrase('Vegetarian'),
  Vegan: phrase('Vegan'),
  'Gluten-free': phrase('Gluten-free'),
  Keto: phrase('Keto'),
};

/** One meal and one diet to look for. A second press takes the choice back. */
export function BrowseFilters({ wishes, onChange }: BrowseFiltersProps) {
  const { t } = useLocalization();
  const toChips = (choices: Record<string, Phrase>, field: 'mealSlot' | 'diet') =>
    Object.entries(choices).map(([value, label]) => {
      const isChosen = wishes[field] === value;
      const { [field]: _chosen, ...others } = wishes;
      return (
        <Chip
          key={value}
          label={t(label)}
          active={isChosen}
          onPress={() => onChange(isChosen ? others : { ...others, [field]: value })}
        />
      );
    });
  return (
    <ChipScroll>
      {toChips(MEALS, 'mealSlot')}
      {toChips(DIETS, 'diet')}
    </ChipScroll>
  );
}
