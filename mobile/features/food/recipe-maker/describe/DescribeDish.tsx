/*
 * Collects the wish for a recipe: a description, photos, the number of servings and a plate style.
 * The values come from the parent and each edit goes back as a partial change, so the one thing
 * kept here is whether the plate sheet is open. Pressing the button calls onGenerate without
 * arguments, and the parent decides what to make of the wish. With more than one photo, the hint
 * and the button's title tell that several recipes will come of it.
 */
import {
  getRecipePlateStyleOption,
  type RecipePlateStyle,
} from '@corvanta/shared/src/food/meals/plateStyles';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomBar } from '#/components/docked/BottomBar';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { AddPhotoTiles } from '#/components/media-tiles/AddPhotoTiles';
import { MediaTile } from '#/components/media-tiles/MediaTile';
import { PostMediaStrip } from '#/components/media-tiles/PostMediaStrip';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { PickedImage } from '#/platform/images/pickedImage';
import type { ServingsChoice } from '../generateRecipe';
import { PlateStyleSheet } from '../PlateStyleSheet';
import { PlateSwatch } from '../PlateSwatch';
import { ServingsOptions } from './ServingsOptions';

/**
 * Sets the room left for adding: with 7 photos chosen, 3 more fit.
 */
const MOST_PHOTOS = 10;

/**
 * Words and photos may both be empty here. Whether there is enough to go on is checked by the
 * parent when the button is pressed.
 */
export interface DishWish {
  description: string;
  photos: readonly PickedImage[];
  servings: ServingsChoice;
}

interface DescribeDishProps {
  wish: DishWish;
  /**
   * Gets the changed fields alone, so a field that is absent means "leave it", not "empty it".
   * Photos come as the whole new list, with the added ones at the end.
   */
  onChange: (change: Partial<DishWish>) => void;
  plateStyle: RecipePlateStyle;
  /**
   * Apart from onChange, as the plate style is not part of the wish.
   */
  onPlateStyle: (style: RecipePlateStyle) => void;
  /**
   * Shows the button as loading and stops photos from being added meanwhile.
   */
  isGenerating: boolean;
  /**
   * Shown at the description input, whatever it is about; null when there is nothing to tell.
   */
  error: string | null;
  onGenerate: () => void;
}

/** What the recipe should be of: words, photos, or both. */
export function DescribeDish(props: DescribeDishProps) {
  const { wish, onChange, plateStyle, onPlateStyle, isGenerating, error, onGenerate } = props;
  const { t } = useLocalization();
  // Opened by the plate row and closed by the sheet, which calls onClose after a choice too.
  const [isChoosingPlate, setChoosingPlate] = useState(false);
  const { description, photos, servings } = wish;
  // May find no option for the style. The row then stays usable, without a subtitle or swatch.
  const plate = getRecipePlateStyleOption(plateStyle);
  return (
    <>
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        <FormInput
          label={t('What do you fancy?')}
          value={description}
          onChangeText={(text) => onChange({ description: text })}
          placeholder={t('Creamy chicken curry with rice')}
          multiline
          maxLength={1000}
          error={error}
        />
        <View style={styles.field}>
          <Text variant="label" color="textSecondary">
            {t('Or photos of a dish, or of a page in a cookbook')}
          </Text>
          <View style={styles.bleed}>
            <PostMediaStrip contentStyle={styles.strip}>
              {photos.map((photo) => (
                <MediaTile
                  key={photo.uri}
                  uri={photo.uri}
                  accessibilityLabel={t('Photo')}
                  removeLabel={t('Remove the photo')}
                  onRemove={() => onChange({ photos: photos.filter((one) => one !== photo) })}
                />
              ))}
              <AddPhotoTiles
                room={MOST_PHOTOS - photos.length}
                disabled={isGenerating}
                onAdd={(added) => onChange({ photos: [...photos, ...added] })}
              />
            </PostMediaStrip>
          </View>
          {photos.length > 1 && (
            <Text variant="bodySmall" color="textSecondary">
              {t('Each photo becomes a recipe of its own.')}
            </Text>
          )}
        </View>
        <View style={styles.field}>
          <Text variant="label" color="textSecondary">
            {t('Servings')}
          </Text>
          <ServingsOptions value={servings} onChange={(choice) => onChange({ servings: choice })} />
        </View>
        <Card padding="px-0 py-0">
          <ListItem
            title={t('Plate')}
            subtitle={plate && t(plate.label)}
            leading={plate && <PlateSwatch {...plate.colorway} />}
            right={<Icon name="chevron-forward" size={18} color="textTertiary" />}
            onPress={() => setChoosingPlate(true)}
          />
        </Card>
      </ScrollView>
      <BottomBar>
        <Button
          size="lg"
          icon="sparkles"
          title={
            photos.length > 1 ? t('Make {count} recipes', { count: photos.length }) : t('Write the recipe')
          }
          loading={isGenerating}
          onPress={onGenerate}
        />
      </BottomBar>
      <PlateStyleSheet
        visible={isChoosingPlate}
        onClose={() => setChoosingPlate(false)}
        value={plateStyle}
        onChange={onPlateStyle}
      />
    </>
  );
}

/**
 * The strip of photos reaches past the column by spacing.lg on either side, and its content is
 * padded by the same amount. The two cancel out, so the first tile starts in line with the other
 * fields but can scroll out to the wider edge.
 */
const styles = StyleSheet.create({
  page: { ...pageColumn, paddingTop: spacing.sm, paddingBottom: spacing.xl, gap: spacing.xl },
  field: { gap: spacing.sm },
  bleed: { marginHorizontal: -spacing.lg },
  strip: { paddingHorizontal: spacing.lg },
});
