import { DRAWN_GROUND, inDarkAppearance } from '@corvanta/shared/src/training/exercises/drawnPictures';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';
import { useExerciseLoop } from '#/components/thumbnails/useWorkoutExerciseThumbnail';
import { SilentLoop } from '#/components/video/SilentLoop';
import { useReducedMotion } from '#/hooks/useReducedMotion';

interface MovingPictureProps {
  exerciseCode: string | null | undefined;
  size: number;
}

/** Shows how an exercise goes, because nobody reads while the clock runs. */
export function MovingPicture({ exerciseCode, size }: MovingPictureProps) {
  const { isDark, effectiveTheme, themeShape } = useMobileTheme();
  const reducedMotion = useReducedMotion();
  const loop = useExerciseLoop(exerciseCode);
  return (
    <View
      aria-hidden
      style={[
        styles.frame,
        {
          width: size,
          height: size,
          borderRadius: themeShape.radii.lg,
          backgroundColor: DRAWN_GROUND[effectiveTheme],
        },
      ]}
    >
      <EntryPicture lookup={{ exerciseCode }} size={size} />
      {loop !== '' && !reducedMotion && (
        <View style={StyleSheet.absoluteFill}>
          <SilentLoop url={isDark ? inDarkAppearance(loop) : loop} isPlaying contentFit="cover" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
