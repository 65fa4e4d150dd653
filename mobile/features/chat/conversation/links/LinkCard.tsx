import { dishName } from '@corvanta/shared/src/localization/phrase';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import type { IconName } from '#/components/type/Icon';
import { useEater } from '#/features/food/eater/useEater';
import { RecipeHeroImage } from '#/features/food/recipes/RecipeHeroImage';
import { RecipeWarning } from '#/features/food/recipes/RecipeWarning';
import { ProgramListCard } from '#/features/training/programs/ProgramListCard';
import { useGetPublicRecipeBySlug } from '#/lib/api/hooks/useGetPublicRecipeBySlug.generated';
import { useGetUserPost } from '#/lib/api/hooks/useGetUserPost.generated';
import { useGetWorkoutProgramByIdentifier } from '#/lib/api/hooks/useGetWorkoutProgramByIdentifier.generated';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { type CorvantaLink, type CorvantaLinkKind, nameLink } from '../../store/corvantaLinks';
import { MEDIA_WIDTH } from '../bubble/bubbleProps';
import { describeRecipe } from './describeRecipe';
import { LinkCardShell } from './LinkCardShell';
import { useOpenLink } from './useOpenLink';

interface LinkCardProps {
  link: CorvantaLink;
  accent: string;
}

/** What a link in a message leads to. */
export function LinkCard(props: LinkCardProps) {
  switch (props.link.target.kind) {
    case 'program':
      return <ProgramLinkCard {...props} />;
    case 'recipe':
      return <RecipeLinkCard {...props} />;
    case 'post':
      return <PostLinkCard {...props} />;
    case 'workout':
    case 'activity':
    case 'route':
    case 'exercise':
    case 'goal':
    case 'squad':
    case 'profile':
    case 'mealPlan':
    case 'runPlan':
    case 'nutritionGoals':
    case 'train':
    case 'payment':
    case 'wordGame':
    case 'page':
      return <PlaceholderLinkCard {...props} />;
  }
}

const ICONS: Record<CorvantaLinkKind, IconName> = {
  program: 'calendar-outline',
  recipe: 'restaurant-outline',
  post: 'newspaper-outline',
  workout: 'barbell-outline',
  activity: 'footsteps-outline',
  route: 'map-outline',
  exercise: 'body-outline',
  goal: 'flag-outline',
  squad: 'people-outline',
  profile: 'person-outline',
  mealPlan: 'nutrition-outline',
  runPlan: 'walk-outline',
  nutritionGoals: 'flag-outline',
  train: 'barbell-outline',
  payment: 'card-outline',
  wordGame: 'text-outline',
  page: 'link-outline',
};

/** Until the page is known, and for pages without a card of their own. */
function PlaceholderLinkCard({
  link,
  accent,
  unavailable = false,
}: LinkCardProps & { unavailable?: boolean }) {
  const { t } = useLocalization();
  const open = useOpenLink(link);
  const { kind } = link.target;
  return (
    <LinkCardShell
      icon={ICONS[kind]}
      title={t(nameLink(link))}
      subtitle={unavailable ? t('Not available') : new URL(SITE_ORIGIN).host}
      accent={accent}
      onPress={open}
    />
  );
}

function ProgramLinkCard({ link, accent }: LinkCardProps) {
  const navigation = useRootStackNavigation();
  const { data, error } = useGetWorkoutProgramByIdentifier(link.target.identifier);
  const program = data?.data;
  const programId = program?.workoutProgramId;
  if (!program || !programId) {
    return <PlaceholderLinkCard link={link} accent={accent} unavailable={error !== undefined} />;
  }
  return (
    <View style={styles.program}>
      <ProgramListCard
        program={program}
        onPress={() => {
          haptics.selection();
          navigation.navigate('ProgramDetail', { programId, previewProgram: program });
        }}
      />
    </View>
  );
}

function RecipeLinkCard({ link, accent }: LinkCardProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const eater = useEater();
  const slug = link.target.identifier;
  const { data, error } = useGetPublicRecipeBySlug(slug);
  const recipe = data?.data;
  if (!recipe) return <PlaceholderLinkCard link={link} accent={accent} unavailable={error !== undefined} />;
  return (
    <LinkCardShell
      leading={
        <View style={styles.dish}>
          <RecipeHeroImage recipe={recipe} accent={accent} height={44} rounded={10} />
        </View>
      }
      title={recipe.name ? t(dishName(recipe.name)) : t('Recipe')}
      titleLines={2}
      subtitle={describeRecipe(recipe, t)}
      note={<RecipeWarning recipe={recipe} eater={eater} />}
      accent={accent}
      onPress={() => {
        haptics.selection();
        navigation.navigate('NutritionRecipeDetail', { recipeId: recipe.recipeId, slug });
      }}
    />
  );
}

function PostLinkCard({ link, accent }: LinkCardProps) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  const open = useOpenLink(link);
  const { data, error } = useGetUserPost(link.target.identifier);
  const post = data?.data;
  if (!post) return <PlaceholderLinkCard link={link} accent={accent} unavailable={error !== undefined} />;
  const [asset] = post.mediaAssets ?? [];
  const picture = getMediaAssetImageUrl(asset, 488);
  const { userName, displayName } = post.creatorProfile ?? {};
  return (
    <LinkCardShell
      icon={ICONS.post}
      header={
        picture && (
          <Image
            source={picture}
            placeholder={asset?.thumbHash ? { thumbhash: asset.thumbHash } : null}
            contentFit="cover"
            transition={150}
            style={[styles.picture, { backgroundColor: surface }]}
          />
        )
      }
      title={post.content?.trim() || t('Post')}
      titleLines={2}
      subtitle={userName ? `@${userName}` : (displayName ?? '')}
      accent={accent}
      onPress={open}
    />
  );
}

const styles = StyleSheet.create({
  program: { width: MEDIA_WIDTH + 40, maxWidth: '100%' },
  dish: { width: 44 },
  picture: { width: '100%', height: 120 },
});
