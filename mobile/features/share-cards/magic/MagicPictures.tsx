import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HorizontalScroll } from '#/components/lists/HorizontalScroll';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { CardFile } from '../files/cardFiles';
import { STUDIO } from '../chrome/studioColors';
import { StudioText } from '../chrome/StudioText';
import type { PictureSize } from './MagicPhoto';
import { MagicPicture } from './MagicPicture';
import type { MagicImage } from './vaviMagic';

interface MagicPicturesProps {
  images: readonly MagicImage[];
  /** Whose data the pictures were made of, where that must be said. */
  credit: string | null;
  size: PictureSize;
  onAdd: (file: CardFile) => Promise<void>;
  onKept: () => void;
}

const GAP = 14;
/** What can be done with a picture has room below it, however narrow that is. */
const LEAST_PAGE = 240;

/** The pictures that came back, one beside the other. */
export function MagicPictures({ images, credit, size, ...actions }: MagicPicturesProps) {
  const { t } = useLocalization();
  const window = useWindowDimensions();
  const page = Math.max(size.width, LEAST_PAGE);
  const whole = images.length * (page + GAP) - GAP + 2 * spacing.lg;
  const fit = whole <= window.width;
  return (
    <View style={[styles.pictures, { width: fit ? whole : page + 2 * spacing.lg }]}>
      <StudioText variant="body" color={STUDIO.textDim}>
        {fit ? t('Keep what you like.') : t('Swipe, and keep what you like.')}
      </StudioText>
      <View style={styles.strip}>
        <HorizontalScroll
          paging={!fit}
          showDots={!fit}
          data={images}
          keyExtractor={({ imageUrl }) => imageUrl}
          itemWidth={page}
          gap={GAP}
          contentPadding={spacing.lg}
          renderItem={({ item }) => <MagicPicture image={item} size={size} {...actions} />}
        />
      </View>
      {credit && (
        <StudioText color={STUDIO.textDim} accessibilityLabel={t('Data from {source}', { source: credit })}>
          {credit}
        </StudioText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pictures: { alignItems: 'center', gap: spacing.md },
  strip: { alignSelf: 'stretch' },
});
