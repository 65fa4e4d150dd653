import { shadeByShare } from '@corvanta/shared/src/body/muscles/muscleSections';
import { doneSets } from '@corvanta/shared/src/training/workout/sets/doneSets';
import type { Workout } from '@corvanta/shared/src/training/workout/Workout';
import { workoutStatChips } from '@corvanta/shared/src/training/workout-summary/workoutStatChips';
import { LinearGradient } from 'expo-linear-gradient';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MuscleDiagram } from '#/components/body-map/MuscleDiagram';
import { Image } from '#/components/image/Image';
import { PEOPLE_FIRST } from '#/components/image/peopleFirst';
import { useThemeShape } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { isStoryVideo, postStoryMedia } from '@corvanta/shared/src/media/storyMedia';
import { useDerivedMuscleUsage } from './useDerivedMuscleUsage';

interface WorkoutFaceProps {
  workout: Workout;
  /** The address of a photo that it is about to get. */
  photo?: string | undefined;
}

/** What is worth most comes first. */
const FIGURES = ['duration', 'volume', 'distance', 'prs', 'sets'];
const MOST_FIGURES = 3;
const HEIGHT = 264;
const PHOTO_WIDTH = 900;
const BODY_HEIGHT = 188;

/** A finished workout as a picture with what it came to on it: its first photo, or the body that it trained. */
export function WorkoutFace({ workout, photo: newPhoto }: WorkoutFaceProps) {
  const { t } = useLocalization();
  const { radii } = useThemeShape();
  const { measurementSystem } = useAuth();
  const own = postStoryMedia(workout.workoutMedia).find((asset) => !isStoryVideo(asset));
  const photo = newPhoto ?? getMediaAssetImageUrl(own, PHOTO_WIDTH);
  const done = doneSets(workout.workoutData);
  const muscles = useDerivedMuscleUsage(done.length > 0 ? done : workout.workoutData, !photo);
  const shaded = useMemo(() => shadeByShare(muscles), [muscles]);
  const chips = workoutStatChips(workout, measurementSystem, 0);
  const figures = FIGURES.flatMap((wanted) => chips.filter(({ key }) => key === wanted)).slice(
    0,
    MOST_FIGURES,
  );
  return (
    <View style={[styles.face, { borderRadius: radii.lg }]}>
      {photo ? (
        <Image
          source={photo}
          contentFit="cover"
          contentPosition={PEOPLE_FIRST}
          style={StyleSheet.absoluteFill}
        />
      ) : (
        <View style={styles.body}>
          <MuscleDiagram muscles={shaded} height={BODY_HEIGHT} />
        </View>
      )}
      <LinearGradient colors={SHADE} style={styles.shade} />
      <View style={styles.figures}>
        {figures.map(({ key, label, value, unit }) => (
          <View key={key}>
            <Text variant="number" color="textOnImage">
              {unit ? `${value} ${unit}` : value}
            </Text>
            <Text variant="caption" color="textOnImage">
              {t(label)}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/** Keeps the figures readable over bright photos. */
const SHADE = ['rgba(0,0,0,0)', 'rgba(0,0,0,0.78)'] as const;

const styles = StyleSheet.create({
  face: { height: HEIGHT, justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: '#1d2026' },
  body: { position: 'absolute', top: spacing.md, left: 0, right: 0, alignItems: 'center' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 112 },
  figures: { flexDirection: 'row', columnGap: spacing.xl, padding: spacing.lg },
});
