import type { MealLine } from '@corvanta/shared/src/food/nutrition/MealLine';
import { StyleSheet, View } from 'react-native';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { FoodAvatar } from '../food-icons/FoodAvatar';
import { FoodIcon } from '../food-icons/FoodIcon';

interface CartGlyphProps {
  item: MealLine;
  accent: string;
  size: number;
}

/** The picture of a line in the tray. */
export function CartGlyph({ item, accent, size }: CartGlyphProps) {
  const { radii } = useThemeShape();
  const { imageUrl, name } = item;
  const brand = item.kind === 'food' ? item.brand : null;
  if (imageUrl) return <FoodAvatar imageUrl={imageUrl} name={name} brand={brand} size={size} />;
  if (item.kind === 'food') return <FoodIcon name={name} brand={brand} size={size} />;
  return (
    <View
      aria-hidden
      style={[styles.frame, { width: size, height: size, borderRadius: radii.md, borderColor: accent }]}
    >
      <Icon
        name={item.kind === 'recipe' ? 'restaurant' : 'flash'}
        size={Math.round(size / 2)}
        color={accent}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
});
