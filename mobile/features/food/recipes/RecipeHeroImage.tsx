import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { recipeHeroPhoto } from '@corvanta/shared/src/food/meals/recipeHeroPhoto';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { Image } from '#/components/image/Image';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';

interface RecipeHeroImageProps {
  recipe: Pick<Recipe, 'mediaAssets' | 'isStickerImage'>;
  accent: string;
  height: DimensionValue & number;
  /** The corners' radius. */
  rounded?: number | undefined;
}

/** The picture that stands for a recipe, over the whole width. A cut-out dish is shown whole. */
export function RecipeHeroImage({ recipe, accent, height, rounded = 0 }: RecipeHeroImageProps) {
  const { surface } = useThemeColors();
  const { url, thumbHash } = recipeHeroPhoto(recipe);
  const isCutOut = recipe.isStickerImage === true;
  return (
    <View
      aria-hidden
      style={[
        styles.frame,
        {
          height,
          borderRadius: rounded,
          backgroundColor: url && !isCutOut ? surface : colorWithOpacity(accent, 0.12),
        },
      ]}
    >
      {url ? (
        <Image
          source={url}
          placeholder={thumbHash && !isCutOut ? { thumbhash: thumbHash } : null}
          contentFit={isCutOut ? 'contain' : 'cover'}
          cachePolicy="memory-disk"
          transition={200}
          style={styles.picture}
        />
      ) : (
        <Icon
          name="restaurant-outline"
          size={Math.min(56, height * 0.5)}
          color={colorWithOpacity(accent, 0.7)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
