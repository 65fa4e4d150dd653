import { getMuscleGroupsFromMuscleData } from '@corvanta/shared/src/body/muscles/muscleGroups';
import { getExerciseThumbLookup } from '@corvanta/shared/src/training/workout/entryMedia';
import type { WorkoutDataEntry } from '@corvanta/shared/src/training/measurements/WorkoutDataEntry';
import { getTrainedEntries } from '@corvanta/shared/src/training/workout/workoutDataTypes';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useMobileTheme } from '../theme/useMobileTheme';
import { EntryPicture } from '../thumbnails/EntryPicture';
import { MuscleGroupThumbnail } from '../thumbnails/MuscleGroupThumbnail';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import type { WorkoutPosterCardProps } from './WorkoutPosterCardProps';

export const FACE_SIDE = 40;
/** A narrow phone has room for them. */
const MOST = 6;

interface WorkoutFacesProps extends Pick<WorkoutPosterCardProps, 'workoutData' | 'muscleUsage'> {
  /** Lies on the corner of an exercise's picture. */
  badgeOf?: ((entry: WorkoutDataEntry) => ReactNode) | undefined;
}

/** What a workout is made of, as a row of small pictures: its exercises, else the muscles that it trains. */
export function WorkoutFaces({ workoutData, muscleUsage, badgeOf }: WorkoutFacesProps) {
  const { colors, themeShape } = useMobileTheme();
  const entries = getTrainedEntries(workoutData ?? []);
  const borderRadius = Math.min(themeShape.radii.md, FACE_SIDE / 4);
  const [width, onLayout] = useShownWidth();
  // On a narrow phone fewer have room.
  const most = width > 0 ? Math.min(MOST, Math.floor((width + spacing.sm) / (FACE_SIDE + spacing.sm))) : MOST;
  if (entries.length === 0) {
    const groups = getMuscleGroupsFromMuscleData(muscleUsage ?? []).slice(0, most);
    return (
      groups.length > 0 && (
        <View aria-hidden onLayout={onLayout} style={styles.row}>
          {groups.map(({ muscleGroupCode }) => (
            <MuscleGroupThumbnail
              key={muscleGroupCode}
              {...{ muscleGroupCode, borderRadius }}
              size={FACE_SIDE}
              backgroundColor={colors.surface}
            />
          ))}
        </View>
      )
    );
  }
  const shown = entries.slice(0, entries.length > most ? most - 1 : most);
  const more = entries.length - shown.length;
  return (
    <View aria-hidden onLayout={onLayout} style={styles.row}>
      {shown.map((entry, index) => (
        <View key={index}>
          <EntryPicture lookup={getExerciseThumbLookup(entry)} size={FACE_SIDE} />
          {badgeOf?.(entry)}
        </View>
      ))}
      {more > 0 && (
        <View style={[styles.more, { borderRadius, backgroundColor: colors.surface }]}>
          <Text variant="labelSmall" color="textSecondary" maxFontSizeMultiplier={1.2}>
            +{more}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  more: { width: FACE_SIDE, height: FACE_SIDE, alignItems: 'center', justifyContent: 'center' },
});
