/*
 * Shows the wordmark above a row of four exercise pictures that come in one after another. The
 * session is fixed, so it doesn't follow what is chosen in the trial further down.
 */
import { StyleSheet, View } from 'react-native';
import { ViradWordmark } from '#/components/brand/ViradWordmark';
import { StaggeredFadeIn } from '#/components/feedback/StaggeredFadeIn';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { spacing } from '#/components/type/tokens';
import { exercisePicture } from '../../kit/pictures';

/**
 * Order here is order on screen, and also the order of the fade. Each code is a key too, so none
 * may appear twice.
 */
const SESSION = ['BARBELL.SQUAT', 'DUMBBELL.BENCH.PRESS', 'SEATED.CABLE.ROW', 'PLANK'];

/** The name of made workouts over the exercises of one. */
export const ViradHero = () => (
  <View style={styles.hero}>
    <ViradWordmark height={64} />
    <View style={styles.session}>
      {SESSION.map((code, index) => (
        <StaggeredFadeIn key={code} index={index} perItemDelay={90}>
          <ExerciseThumbnail uri={exercisePicture(code)} size={68} />
        </StaggeredFadeIn>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: spacing.xl },
  session: { flexDirection: 'row', gap: spacing.md },
});
