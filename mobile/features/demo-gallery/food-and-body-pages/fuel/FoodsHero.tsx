/*
 * Lays food icons on round plates that wrap into centred rows and fade in one after another. Names
 * pick the icon and are the React keys too, so they have to differ.
 */
import { StyleSheet, View } from 'react-native';
import { StaggeredFadeIn } from '#/components/feedback/StaggeredFadeIn';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { FoodIcon } from '#/features/food/food-icons/FoodIcon';

/** Foods on a table, each with a place of its own. */
export function FoodsHero({ foods }: { foods: readonly string[] }) {
  const { card } = useThemeColors();
  return (
    <View aria-hidden style={styles.table}>
      {foods.map((name, index) => (
        <StaggeredFadeIn key={name} index={index} perItemDelay={70}>
          <View style={[styles.place, { backgroundColor: card }, index % 2 === 1 && styles.lower]}>
            <FoodIcon name={name} size={56} />
          </View>
        </StaggeredFadeIn>
      ))}
    </View>
  );
}

/**
 * Three places fit a row: 3 × 84 plus two gaps of 16 make 284 of the 300. The odd ones sit 10
 * lower.
 */
const styles = StyleSheet.create({
  table: {
    width: 300,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 16,
    paddingTop: 40,
  },
  place: { width: 84, height: 84, borderRadius: 42, alignItems: 'center', justifyContent: 'center' },
  lower: { transform: [{ translateY: 10 }] },
});
