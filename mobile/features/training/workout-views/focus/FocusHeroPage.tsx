/*
 * Draws the still picture of one exercise and lays a silent looping video over it once the page
 * has been in front for a moment. The entry is first reduced to a few media fields. These choose
 * one still layer: the poster or thumbnail, else a muscle group drawing, else a plain icon. The
 * video is decided separately, so the still stays mounted beneath it and shows whenever no player
 * is there.
 */
import { DRAWN_GROUND, inDarkAppearance } from '@corvanta/shared/src/training/exercises/drawnPictures';
import { getExerciseThumbLookup, getFocusVideoMedia } from '@corvanta/shared/src/training/workout/entryMedia';
import { Image } from '#/components/image/Image';
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useMobileTheme, useThemeColors } from '#/components/theme/useMobileTheme';
import { MuscleGroupThumbnail } from '#/components/thumbnails/MuscleGroupThumbnail';
import { usePictureAddress } from '#/components/thumbnails/usePictureAddress';
import { Icon } from '#/components/type/Icon';
import { SilentLoop } from '#/components/video/SilentLoop';
import { restStore } from '#/features/training/active-workout/activeWorkoutStore';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { useStorePart } from '#/hooks/useStorePart';
import { scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { haveSameFields } from '#/utils/haveSameItems';
import {
  useExerciseLoop,
  useTrainedMuscleGroup,
  useWorkoutExerciseThumbnail,
} from '#/components/thumbnails/useWorkoutExerciseThumbnail';
import { useIsWorkoutInView } from '../useIsWorkoutInView';

interface FocusHeroPageProps {
  entryKey: string;
  isActive: boolean;
  height: number;
}

/** No player starts for an exercise that the person only pages past. */
const START_DELAY_MS = 350;
const LONGEST_IDLE_WAIT_MS = 1500;

/** The large picture of one exercise, or its video while the page is in front. */
export const FocusHeroPage = memo(function FocusHeroPage({ entryKey, isActive, height }: FocusHeroPageProps) {
  const { isDark, effectiveTheme } = useMobileTheme();
  const reducedMotion = useReducedMotion();
  const isResting = useStorePart(restStore, (rest) => rest !== null);
  const isInView = useIsWorkoutInView();
  // The selector builds a new object on each run, so the result is compared by its fields. A
  // logged set changes the entry but none of these values, and so gives the page nothing new to
  // draw.
  const { posterUrl, hasVideo, ownVideo, ...lookup } = useEntryPart(
    entryKey,
    (entry) => {
      const video = entry && getFocusVideoMedia(entry);
      return {
        ...(entry && getExerciseThumbLookup(entry)),
        posterUrl: video?.posterUrl ?? null,
        hasVideo: Boolean(video?.url),
        // The player only plays files. The card opens links to video sites.
        ownVideo: video?.youtubeId ? '' : (video?.url ?? ''),
      };
    },
    haveSameFields,
  );
  const thumbnail = useWorkoutExerciseThumbnail(lookup);
  const muscleGroupCode = useTrainedMuscleGroup(lookup.exerciseCode);
  const loop = useExerciseLoop(lookup.exerciseCode);
  // An entry's own video wins and is used as it is; the exercise's loop gets its dark variant in
  // dark mode. A YouTube link leaves `ownVideo` empty, so the loop plays in its place, though
  // `hasVideo` stays true.
  const videoUrl = ownVideo || (isDark ? inDarkAppearance(loop) : loop);
  const isShown = useLateStart(isActive && !reducedMotion && videoUrl !== '');
  const { address: picture, ...shown } = usePictureAddress(posterUrl ?? thumbnail);
  return (
    <View
      aria-hidden
      style={[styles.page, picture !== null && { backgroundColor: DRAWN_GROUND[effectiveTheme] }]}
    >
      {picture && (
        <Image
          {...shown}
          source={picture}
          contentFit="contain"
          cachePolicy="memory-disk"
          style={StyleSheet.absoluteFill}
        />
      )}
      {!picture && muscleGroupCode && (
        <MuscleGroupThumbnail muscleGroupCode={muscleGroupCode} size={height} />
      )}
      {!picture && !muscleGroupCode && <Blank isVideo={hasVideo || loop !== ''} />}
      {isShown && <SilentLoop url={videoUrl} isPlaying={isInView && !isResting} contentFit="contain" />}
    </View>
  );
});

function Blank({ isVideo }: { isVideo: boolean }) {
  const { textTertiary } = useThemeColors();
  return <Icon name={isVideo ? 'play' : 'barbell-outline'} size={56} color={textTertiary} />;
}

/** Becomes true when it is wanted and the app is idle, and false at once when it is no longer wanted. */
function useLateStart(isWanted: boolean): boolean {
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    if (!isWanted) return;
    // Stays undefined until the timer has fired, which is why the cleanup below calls it
    // optionally.
    let idle: { cancel: () => void } | undefined;
    const timer = setTimeout(() => {
      idle = scheduleIdleTask(() => setHasWaited(true), LONGEST_IDLE_WAIT_MS);
    }, START_DELAY_MS);
    // Covers both stages of the wait: leaving after 200 ms clears the timer, leaving after 400 ms
    // cancels the idle task. The reset makes the page wait anew when it comes back to the front.
    return () => {
      clearTimeout(timer);
      idle?.cancel();
      setHasWaited(false);
    };
  }, [isWanted]);
  // The cleanup resets `hasWaited` only after a render, so `isWanted` is checked here as well.
  // Without it the player would stay for one more render.
  return isWanted && hasWaited;
}

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
