import { dishName } from '@corvanta/shared/src/localization/phrase';
import { recipeHeroPhoto } from '@corvanta/shared/src/food/meals/recipeHeroPhoto';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { ErrorState } from '#/components/feedback/ErrorState';
import { SCROLL_REVEAL_HEADER_ROW_HEIGHT, ScrollRevealHeader } from '#/components/header/ScrollRevealHeader';
import { ImageZoomModal } from '#/components/image-zoom/ImageZoomModal';
import { Bone } from '#/components/kit/Bone';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PageCover } from '#/shell/chrome/PageCover';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useIsWorkspaceEnabled } from '#/shell/visibility/workspaceVisibility';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import type { Recipe } from '@corvanta/shared/src/food/meals/Recipe';
import { useStickerStep } from '../recipe-pictures/useStickerStep';
import { MealTrayHeaderButton } from '../meal-tray/MealTrayHeaderButton';
import { LogBar } from './detail/LogBar';
import { NutritionOffPrompt } from './detail/NutritionOffPrompt';
import { RecipeHead } from './detail/RecipeHead';
import { RecipeMenu } from './detail/RecipeMenu';
import { RecipeSections } from './detail/RecipeSections';
import { SaveCopy } from './detail/SaveCopy';
import { useRecipe } from './detail/useRecipe';
import { useRecipeActions } from './detail/useRecipeActions';
import { setRecipeSticker } from './recipeCalls';
import { RecipeHeroImage } from './RecipeHeroImage';

const HERO_HEIGHT = 300;
const { accent } = getWorkspaceMeta('nutrition');

/** One recipe: what it is made of, how it is cooked, and the way into the diary. */
export function RecipeDetailScreen() {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const navigation = useRootStackNavigation();
  const { recipeId, slug, ...meal } = useRootRouteParams<'NutritionRecipeDetail'>();
  const { recipe, isOwner, copy, hasFailed, retry } = useRecipe(recipeId, slug);
  const hasNutrition = useIsWorkspaceEnabled('nutrition');
  useStickerStep(isOwner ? recipe : null, setRecipeSticker);
  const { alertProps, showAlert } = useAlertDialog();
  const actions = useRecipeActions({ recipe, isOwner, showAlert, onDeleted: () => navigation.goBack() });
  const [isEnlarged, setIsEnlarged] = useState(false);
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => scrollY.set(contentOffset.y));
  const headerHeight = top + SCROLL_REVEAL_HEADER_ROW_HEIGHT;
  const face = useSettledPicture(recipe);
  const picture = face && recipeHeroPhoto(face, 1200).url;
  const title = recipe?.name ? t(dishName(recipe.name)) : hasFailed ? t('Recipe') : '';

  const buttons = recipe && (
    <>
      <MealTrayHeaderButton accent={accent} />
      <IconHitboxButton
        accessibilityLabel={t('Share')}
        accessibilityState={{ busy: actions.isSharing }}
        onPress={() => void actions.share()}
        style={styles.action}
      >
        <Icon name="share-outline" />
      </IconHitboxButton>
      <RecipeMenu recipeId={recipe.recipeId} isOwner={isOwner} actions={actions} />
    </>
  );
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScrollRevealHeader
        scrollY={scrollY}
        revealAt={HERO_HEIGHT - headerHeight}
        title={title}
        managesStatusBar
        right={buttons}
      />
      <Animated.ScrollView
        onScroll={onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
      >
        <PressableOpacity
          disabled={!picture}
          accessibilityLabel={t('Enlarge the picture')}
          onPress={() => setIsEnlarged(true)}
        >
          <PageCover
            height={HERO_HEIGHT}
            title={title}
            picture={
              <View style={StyleSheet.absoluteFill}>
                <RecipeHeroImage recipe={face ?? {}} accent={accent} height={HERO_HEIGHT} />
              </View>
            }
          />
        </PressableOpacity>
        {recipe ? (
          <>
            <View style={styles.column}>
              <RecipeHead recipe={recipe} accent={accent} />
              {!hasNutrition && <NutritionOffPrompt />}
              {hasNutrition && !isOwner && (
                <SaveCopy copy={copy} isSaving={actions.isSaving} onSave={actions.save} />
              )}
            </View>
            <RecipeSections key={recipe.recipeId} recipe={recipe} scrollY={scrollY} pinAt={headerHeight} />
          </>
        ) : (
          <View style={styles.column}>
            {hasFailed ? (
              <ErrorState
                title={t('This recipe could not be loaded')}
                message={t('It may have been deleted, or it is private.')}
                onRetry={retry}
              />
            ) : (
              <Waiting />
            )}
          </View>
        )}
      </Animated.ScrollView>
      {recipe && hasNutrition && <LogBar recipe={recipe} meal={meal} />}
      <ImageZoomModal
        visible={isEnlarged}
        image={picture ? { uri: picture, alt: title } : null}
        onClose={() => setIsEnlarged(false)}
      />
      <AlertDialog {...alertProps} />
    </View>
  );
}

const Waiting = () => (
  <>
    <Bone width="90%" height={18} />
    <Bone width="40%" />
    <Bone height={110} borderRadius={16} />
    <Bone height={260} borderRadius={16} />
  </>
);

/** A photo that is cut out while the page is open stays on it until the next visit. */
function useSettledPicture(recipe: Recipe | null) {
  const [shown, setShown] = useState(recipe);
  const isCutOut = shown?.recipeId === recipe?.recipeId && !shown?.isStickerImage && recipe?.isStickerImage;
  if (recipe !== shown && !isCutOut) setShown(recipe);
  return isCutOut ? shown : recipe;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: spacing['2xl'] },
  column: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.lg },
  action: { width: 44, height: 44 },
});
