import { StyleSheet, View } from 'react-native';
import { HorizontalScroll } from '#/components/lists/HorizontalScroll';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { LocalFile } from '#/platform/files/localFile';
import { STUDIO } from '../chrome/studioColors';
import { StudioText } from '../chrome/StudioText';
import { MagicPicture } from './MagicPicture';
import type { MagicImage } from './vaviMagic';

interface MagicPicturesProps {
  images: readonly MagicImage[];
  /** Whose data the pictures were made of, where that must be said. */
  credit: string | null;
  width: number;
  onAdd: (file: LocalFile) => Promise<void>;
}

const GAP = 14;

/** The pictures that came back, one beside the other. */
export function MagicPictures({ images, credit, width, onAdd }: MagicPicturesProps) {
  const { t } = useLocalization();
  return (
    <View style={[styles.pictures, { width: width + 2 * spacing.lg }]}>
      <StudioText variant="body" color={STUDIO.textDim}>
        {t('Swipe, and keep what you like.')}
      </StudioText>
      <HorizontalScroll
        paging
        showDots
        data={images}
        keyExtractor={({ imageUrl }) => imageUrl}
        itemWidth={width}
        gap={GAP}
        contentPadding={spacing.lg}
        renderItem={({ item }) => <MagicPicture image={item} width={width} onAdd={onAdd} />}
      />
      {credit && (
        <StudioText color={STUDIO.textDim} accessibilityLabel={t('Data from {source}', { source: credit })}>
          {credit}
        </StudioText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ pictures: { alignItems: 'center', gap: spacing.md } });
