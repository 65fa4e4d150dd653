import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { recipeHeroPhoto } from '@corvanta/shared/src/food/meals/recipeHeroPhoto';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { Image } from '#/components/image/Image';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';

interface RecipeThumbnailProps {
  recipe: Recipe;
  accent: string;
}

/** The picture at a card's left end. A dish that was cut out of its picture reaches beyond the card. */
export function RecipeThumbnail({ recipe, accent }: RecipeThumbnailProps) {
  const { colors, themeShape } = useMobileTheme();
  const { url, thumbHash } = recipeHeroPhoto(recipe, 320);
  if (url && recipe.isStickerImage) {
    return (
      <View aria-hidden style={styles.cutOut}>
        <Image
          source={url}
          contentFit="contain"
          cachePolicy="memory-disk"
          recyclingKey={url}
          transition={200}
          style={styles.dish}
        />
      </View>
    );
  }
  const radius = themeShape.radii.lg - 1;
  return (
    <View
      aria-hidden
      style={[
        styles.photo,
        {
          backgroundColor: url ? colors.surface : colorWithOpacity(accent, 0.12),
          borderTopLeftRadius: radius,
          borderBottomLeftRadius: radius,
        },
      ]}
    >
      {url ? (
        <Image
          source={url}
          placeholder={thumbHash ? { thumbhash: thumbHash } : null}
          contentFit="cover"
          cachePolicy="memory-disk"
          recyclingKey={url}
          transition={200}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <Icon name="restaurant-outline" size={28} color={colorWithOpacity(accent, 0.7)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  photo: { width: 108, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  cutOut: { width: 138 },
  dish: { position: 'absolute', top: -18, bottom: -18, left: 2, right: 2 },
});
