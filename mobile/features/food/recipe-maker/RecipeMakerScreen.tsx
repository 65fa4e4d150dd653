/*
 * Takes a dish from a wish to a saved recipe, with one view for each stage. DescribeDish collects
 * words and photos; one photo or words alone go to useRecipeMaker, whose review is then shown,
 * while several photos go to usePhotoRun and its list. The words, servings and plate style live in
 * the maker, the photos in this screen. Leaving with changes in the maker asks first, and so does
 * writing another recipe over an unsaved one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { CorvantaKeyboard } from '#/components/amount-keyboard/CorvantaKeyboard';
import { CorvantaKeyboardProvider } from '#/components/amount-keyboard/CorvantaKeyboardProvider';
import { useUnsavedChangesGuard } from '#/hooks/useUnsavedChangesGuard';
import type { PickedImage } from '#/platform/images/pickedImage';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { DescribeDish } from './describe/DescribeDish';
import { PhotoRunList } from './photo-run/PhotoRunList';
import { usePhotoRun } from './photo-run/usePhotoRun';
import { RecipeReview } from './review/RecipeReview';
import { useRecipeMaker } from './useRecipeMaker';

/** Describes a dish, or shows it, and gets its recipe. */
export const RecipeMakerScreen = () => (
  <CorvantaKeyboardProvider>
    <RecipeMaker />
    <CorvantaKeyboard />
  </CorvantaKeyboardProvider>
);

function RecipeMaker() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const navigation = useRootStackNavigation();
  const [photos, setPhotos] = useState<readonly PickedImage[]>([]);
  const [isAskingAgain, setAskingAgain] = useState(false);
  const maker = useRecipeMaker();
  const { plateStyle, review, servings } = maker;
  // Trimmed for the checks and the photo run, while the input gets maker.description as typed, so
  // that spaces can be entered.
  const description = maker.description.trim();
  const photoRun = usePhotoRun();
  const { alertProps, showAlert } = useAlertDialog();
  const { allowNextNavigation, confirmDialog } = useUnsavedChangesGuard(navigation, maker.isChanged, {
    onDiscard: maker.forget,
  });

  // Chooses by the number of photos. Three photos start a run with the description, servings and
  // plate style for all of them; one photo, or none with "curry" as text, goes to the maker; no
  // photo and a text of spaces ends in the alert.
  const generate = () => {
    const [photo, ...others] = photos;
    if (others.length > 0) {
      photoRun.start(photos, { description, servings, plateStyle });
      // The run has been given the wish by now, so the maker can let go of it.
      maker.forget();
    } else if (photo || description) {
      hideKeyboard();
      // Not awaited, as the outcome arrives through maker.review, maker.isGenerating and
      // maker.error.
      void maker.generate(photo);
    } else {
      showAlert({
        title: t('Describe a dish first'),
        description: t('Tell me what you fancy, or add a photo of a recipe or meal.'),
      });
    }
  };
  const save = async () => {
    try {
      // A false result ends here with the screen still open and no alert from this function; a
      // thrown error goes to the alert below.
      if (!(await maker.save())) return;
      haptics.success();
      // Has to come before goBack, or the guard could hold the screen back while the maker still
      // counts as changed. The maker forgets last, so a failed save keeps the recipe.
      allowNextNavigation();
      navigation.goBack();
      maker.forget();
    } catch (failure) {
      showAlert({
        title: t('Could not save'),
        description: getErrorMessage(failure, t('Something went wrong saving this recipe.')),
      });
    }
  };

  // A photo run takes precedence over a review, and the wish is shown when there is neither.
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={review ? t('Your recipe') : t('Describe a dish')} />
      {photoRun.items.length > 0 ? (
        <PhotoRunList items={photoRun.items} onRetry={photoRun.retry} onDone={() => navigation.goBack()} />
      ) : review ? (
        <RecipeReview review={review} maker={maker} onAgain={() => setAskingAgain(true)} onSave={save} />
      ) : (
        <DescribeDish
          wish={{ description: maker.description, servings, photos }}
          onChange={({ photos: picked, ...words }) => {
            // A change carries just the fields that were touched. Without photos in it the list
            // stays as it is, while an empty array is truthy and so does clear it when the last
            // photo is removed.
            if (picked) setPhotos(picked);
            maker.changeWish(words);
          }}
          plateStyle={plateStyle}
          onPlateStyle={maker.setPlateStyle}
          isGenerating={maker.isGenerating}
          error={maker.error}
          onGenerate={generate}
        />
      )}
      <ConfirmDialog {...confirmDialog} />
      <ConfirmDialog
        open={isAskingAgain}
        title={t('Write another one?')}
        description={t('This recipe is not saved, and will be gone.')}
        confirmText={t('Write another')}
        destructive
        onConfirm={() => {
          // Closes the question before the maker starts anew, as the dialog's visibility is held
          // here and not in the maker.
          setAskingAgain(false);
          maker.startAnew();
        }}
        onClose={() => setAskingAgain(false)}
      />
      <AlertDialog {...alertProps} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
