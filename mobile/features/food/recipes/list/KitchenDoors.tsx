import { Chip } from '#/components/inputs/Chip';
import { ChipScroll } from '#/components/inputs/ChipScroll';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

/** What else belongs to cooking. */
export function KitchenDoors() {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  return (
    <ChipScroll>
      <Chip
        icon="cart-outline"
        label={t('Shopping list')}
        onPress={() => navigation.navigate('ShoppingList')}
      />
      <Chip
        icon="add"
        label={t('New recipe')}
        onPress={() => navigation.navigate('NutritionRecipeBuilder')}
      />
      <Chip
        icon="sparkles-outline"
        label={t('Describe a dish')}
        onPress={() => navigation.navigate('NutritionRecipeMaker')}
      />
      <Chip icon="basket-outline" label={t('Pantry')} onPress={() => navigation.navigate('Pantry')} />
    </ChipScroll>
  );
}
