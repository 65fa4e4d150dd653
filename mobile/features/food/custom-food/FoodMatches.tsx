import type { FoodSnapshot } from '@corvanta/shared/src/food/nutrition/FoodSnapshot';
import { toFoodSnapshot } from '@corvanta/shared/src/food/nutrition/toFoodSnapshot';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { Text } from '#/components/type/Text';
import { useDebounce } from '#/hooks/useDebounce';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useCatalogueSearch } from '../food-search/useCatalogueSearch';
import { useEnergyUnit } from '../diary/useNutritionIdentity';
import { FoodAvatar } from '../food-icons/FoodAvatar';

interface FoodMatchesProps {
  name: string;
  onPick: (food: FoodSnapshot) => void;
}

const SHORTEST = 3;
const MOST = 3;

/** Foods of this name that the catalogue knows already, which saves typing the label. */
export function FoodMatches({ name, onPick }: FoodMatchesProps) {
  const { t } = useLocalization();
  const energyUnit = useEnergyUnit();
  const query = useDebounce(name.trim(), 300);
  const isAsked = query.length >= SHORTEST;
  const { foods } = useCatalogueSearch(query, MOST, isAsked);
  const matches = isAsked ? foods.slice(0, MOST).map(toFoodSnapshot) : [];
  if (matches.length === 0) return null;
  return (
    <Card padding="py-2">
      <Text variant="labelSmall" color="textSecondary" className="px-4">
        {t('Is it one of these?')}
      </Text>
      {matches.map((food) => (
        <ListItem
          key={food.foodItemId ?? food.name}
          leading={<FoodAvatar name={food.name} brand={food.brand} imageUrl={food.imageUrl} size={36} />}
          title={food.name}
          subtitle={t('{energy} in 100 g', { energy: `${Math.round(food.kcalPer100g ?? 0)} ${energyUnit}` })}
          onPress={() => onPick(food)}
        />
      ))}
    </Card>
  );
}
