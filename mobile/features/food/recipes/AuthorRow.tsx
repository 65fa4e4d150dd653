import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { roundTo } from '@corvanta/shared/src/units/numberText';
import { Image } from '#/components/image/Image';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { recipeAuthor } from './recipeAuthor';

/** Who wrote a recipe, and what others think of it. Nothing while neither is known. */
export function AuthorRow({ recipe, accent }: { recipe: Recipe; accent: string }) {
  const author = recipeAuthor(recipe);
  const { ratingCount = 0, ratingAverage, creatorProfile } = recipe;
  const ratings = ratingCount ?? 0;
  if (!author && ratings === 0) return null;
  const photo = getMediaAssetImageUrl(creatorProfile?.profilePhoto, 320);
  return (
    <View style={styles.row}>
      {author &&
        (photo ? (
          <Image source={photo} cachePolicy="memory-disk" style={styles.photo} />
        ) : (
          <Icon name="person-circle" size={18} color="textTertiary" />
        ))}
      <Text variant="caption" color="textSecondary" numberOfLines={1} style={styles.name}>
        {author ?? ''}
      </Text>
      {ratings > 0 && (
        <View style={styles.rating}>
          <Icon name="star" size={12} color={accent} />
          <Text variant="caption" color="textTertiary">
            {roundTo((ratingAverage ?? 0) / 2, 1)} ({ratings})
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: spacing.sm },
  photo: { width: 18, height: 18, borderRadius: 9 },
  name: { flex: 1 },
  rating: { flexDirection: 'row', alignItems: 'center', gap: 3 },
});
