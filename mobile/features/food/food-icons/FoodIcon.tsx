import { composeFoodIcon } from '@corvanta/shared/src/food/food-icons/composeFoodIcon';
import { foodIconUrl } from '@corvanta/shared/src/food/food-icons/foodIconAddress';
import { Image } from '#/components/image/Image';
import { memo, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CONTENT_BASE_URL } from '#/lib/content/contentHost';
import { haveFoodIconsAtHand } from './haveFoodIconsAtHand';
import { FOOD_ICON_PICTURES } from './pictures/foodIconPictures.table';
import { useEnglishFoodName } from './useEnglishFoodName';

interface FoodIconProps {
  name: string;
  brand?: string | null | undefined;
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** The drawn picture of a food, chosen by its name. The name stands beside it, so screen readers skip it. */
export const FoodIcon = memo(function FoodIcon({ name, brand, size, style }: FoodIconProps) {
  useEffect(haveFoodIconsAtHand, []);
  const { primary, secondary } = composeFoodIcon(useEnglishFoodName(name), brand);
  const large = Math.round(size * (secondary ? 0.7 : 0.8));
  const small = Math.round(size * 0.46);
  return (
    <View aria-hidden style={[styles.frame, { width: size, height: size }, style]}>
      <Image
        source={pictureOf(primary)}
        cachePolicy="memory-disk"
        style={[{ width: large, height: large }, secondary ? styles.first : null]}
      />
      {secondary ? (
        <Image
          source={pictureOf(secondary)}
          cachePolicy="memory-disk"
          style={[{ width: small, height: small }, styles.second]}
        />
      ) : null}
    </View>
  );
});

const pictureOf = (icon: string) => FOOD_ICON_PICTURES[icon] ?? foodIconUrl(icon, CONTENT_BASE_URL);

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center' },
  first: { position: 'absolute', top: '4%', left: '6%' },
  second: { position: 'absolute', right: '4%', bottom: '4%' },
});
