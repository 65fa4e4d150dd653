import { Image } from '#/components/image/Image';
import { ChoiceFrame } from '#/components/inputs/ChoiceFrame';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PlateStyleSheet } from '../PlateStyleSheet';
import { RecipeStickerImage } from '#/features/food/recipe-pictures/RecipeStickerImage';
import type { useRecipeMaker } from '../useRecipeMaker';

/** The dish as it was drawn, and other plates for it. */
export function DishPictures({ maker }: { maker: ReturnType<typeof useRecipeMaker> }) {
  const { t } = useLocalization();
  const [isChoosingPlate, setChoosingPlate] = useState(false);
  const { pictures, chosen, choosePicture, isDrawing, plateStyle, drawAgain } = maker;
  const picture = pictures[chosen];
  return (
    <View style={styles.pictures}>
      <RecipeStickerImage
        key={picture?.mediaAssetId}
        size={200}
        status={picture?.isSticker ? 'sticker' : isDrawing ? 'generating' : 'plain'}
        stickerUri={picture?.uri}
        photoUri={picture?.isSticker ? undefined : picture?.uri}
      />
      {pictures.length > 1 && (
        <ScrollView
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.choices}
        >
          {pictures.map(({ mediaAssetId, uri }, place) => (
            <ChoiceFrame
              key={mediaAssetId}
              accessibilityLabel={t('Picture {number}', { number: place + 1 })}
              selected={place === chosen}
              onPress={() => choosePicture(place)}
              style={styles.choice}
            >
              <Image source={uri} contentFit="contain" style={styles.picture} />
            </ChoiceFrame>
          ))}
        </ScrollView>
      )}
      <Button
        variant="outline"
        icon="color-palette-outline"
        title={t('Another plate')}
        loading={isDrawing}
        onPress={() => setChoosingPlate(true)}
      />
      <PlateStyleSheet
        visible={isChoosingPlate}
        onClose={() => setChoosingPlate(false)}
        value={plateStyle}
        onChange={drawAgain}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pictures: { alignItems: 'center', gap: spacing.md },
  choices: { gap: spacing.sm },
  choice: { width: 64, height: 64, borderWidth: 1.5, padding: spacing.xs },
  picture: { flex: 1 },
});
