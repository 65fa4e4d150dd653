import type { MealSlotEnum } from '@corvanta/shared/src/api/valueSets/mealSlotEnum.generated';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { RecentFood } from '@corvanta/shared/src/food/nutrition/diary/RecentFood';
import { ScrollView, StyleSheet, View, useWindowDimensions } from 'react-native';
import { TileGrid } from '#/components/lists/TileGrid';
import { Section } from '#/components/rows/Section';
import type { IconName } from '#/components/type/Icon';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { MealSlotTiles } from '../meal-tray/MealSlotTiles';
import { AddMethodTile } from './AddMethodTile';
import { NutritionEntryCard } from './NutritionEntryCard';
import { RecentFoodsRail } from './RecentFoodsRail';
import { RecentSearches } from './RecentSearches';
import { RestaurantsEntryCard } from './RestaurantsEntryCard';

interface AddMethod {
  screen: 'NutritionDescribe' | 'NutritionBarcodeScanner' | 'NutritionPhotoScan' | 'NutritionQuickAdd';
  icon: IconName;
  title: Phrase;
  subtitle: Phrase;
  gradient: readonly [string, string];
}

const METHODS: readonly AddMethod[] = [
  {
    screen: 'NutritionDescribe',
    icon: 'chatbubble-ellipses',
    title: phrase('Describe it'),
    subtitle: phrase('“Two eggs and toast”'),
    gradient: ['#6EE7B7', '#059669'],
  },
  {
    screen: 'NutritionBarcodeScanner',
    icon: 'barcode',
    title: phrase('Barcode'),
    subtitle: phrase('Scan a package'),
    gradient: ['#93C5FD', '#2563EB'],
  },
  {
    screen: 'NutritionPhotoScan',
    icon: 'camera',
    title: phrase('Photo'),
    subtitle: phrase('Of your plate'),
    gradient: ['#FCD34D', '#D97706'],
  },
  {
    screen: 'NutritionQuickAdd',
    icon: 'flash',
    title: phrase('Quick add'),
    subtitle: phrase('Just the calories'),
    gradient: ['#C4B5FD', '#7C3AED'],
  },
];

interface AddFoodHomeProps {
  accent: string;
  mealSlot: MealSlotEnum;
  onSelectSlot: (slot: MealSlotEnum) => void;
  recents: readonly RecentFood[];
  onSearch: (text: string) => void;
}

/** The ways of adding food, while nothing is searched for. */
export function AddFoodHome({ accent, mealSlot, onSelectSlot, recents, onSearch }: AddFoodHomeProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { fontScale } = useWindowDimensions();
  return (
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <MealSlotTiles accent={accent} slot={mealSlot} onSelectSlot={onSelectSlot} />
      <TileGrid leastWidth={156 * fontScale}>
        {METHODS.map(({ screen, title, subtitle, ...look }) => (
          <AddMethodTile
            key={screen}
            {...look}
            title={t(title)}
            subtitle={t(subtitle)}
            onPress={() => navigation.navigate(screen)}
          />
        ))}
      </TileGrid>
      <View style={styles.section}>
        <RestaurantsEntryCard onPress={() => navigation.navigate('NutritionRestaurants')} />
        <NutritionEntryCard
          gradient={['#86EFAC', '#16A34A']}
          icon="book-outline"
          title={t('Recipes')}
          subtitle={t('Your own, and those of other people')}
          onPress={() => navigation.navigate('NutritionRecipePicker')}
        />
      </View>
      {recents.length > 0 && (
        <Section title={t('Eaten lately')}>
          <RecentFoodsRail
            recents={recents}
            accent={accent}
            onOpenFood={(food) => navigation.navigate('NutritionFoodDetail', { food, mode: 'add' })}
          />
        </Section>
      )}
      <RecentSearches onSearch={onSearch} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, paddingTop: spacing.sm, paddingBottom: 120, gap: spacing.xl },
  section: { gap: spacing.md },
});
