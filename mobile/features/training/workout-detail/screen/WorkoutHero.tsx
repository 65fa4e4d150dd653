import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import type { MuscleUsage, Workout } from '@corvanta/shared/src/workout/Workout';
import { getCreatorDisplayName } from '@corvanta/shared/src/utils/formatters';
import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

export const HERO_HEIGHT = 320;
const PICTURE_WIDTH = 1200;
const BODY_HEIGHT = 216;
/** Muscles at rest on the dark ground. */
const BODY_COLOR = '#3b4150';

interface WorkoutHeroProps {
  workout: Workout | null;
  title: string;
  /** When it was done. */
  line?: string | undefined;
  muscles: readonly MuscleUsage[];
  isOwner: boolean;
}

/** A workout's name on its cover; without one, beside the muscles that it trains. */
export function WorkoutHero({ workout, title, line, muscles, isOwner }: WorkoutHeroProps) {
  const { t } = useLocalization();
  const image = workout?.workoutBackgroundImage;
  const cover = getMediaAssetImageUrl(image, PICTURE_WIDTH);
  const author = isOwner ? '' : getCreatorDisplayName(workout?.creatorProfile, '');
  return (
    <View style={styles.hero}>
      {cover ? (
        <Image
          source={cover}
          placeholder={image?.thumbHash ? { thumbhash: image.thumbHash } : null}
          placeholderContentFit="cover"
          contentFit="cover"
          transition={160}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <View style={styles.body}>
          <MuscleDiagram muscles={muscles} height={BODY_HEIGHT} bodyColor={BODY_COLOR} />
        </View>
      )}
      <LinearGradient colors={SHADE} locations={[0, 0.3, 0.5, 1]} style={styles.shade} />
      <View style={styles.texts}>
        {author ? (
          <Text variant="label" color="textOnImage">
            {t('By {author}', { author })}
          </Text>
        ) : null}
        <Text variant="h1" color="textOnImage" numberOfLines={3}>
          {title}
        </Text>
        {line ? (
          <Text variant="body" color="textOnImage">
            {line}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/** Keeps the white buttons above and the texts below readable over bright pictures. */
const SHADE = ['rgba(0,0,0,0.45)', 'rgba(0,0,0,0)', 'rgba(0,0,0,0.15)', 'rgba(0,0,0,0.82)'] as const;

const styles = StyleSheet.create({
  hero: { height: HERO_HEIGHT, justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: '#1d2026' },
  body: { ...StyleSheet.absoluteFill, alignItems: 'center', paddingTop: spacing['3xl'] },
  shade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  texts: { ...pageColumn, paddingBottom: spacing.lg, gap: spacing.xs },
});
