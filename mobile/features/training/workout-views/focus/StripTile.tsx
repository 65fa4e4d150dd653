/*
 * Draws one small tile of the film strip: the exercise's picture in a frame, a tick when its sets
 * are done and a line in its group's colour. The tile reads its own entry by key, so its parent
 * passes no sets or pictures. The sizes are exported for code that must reckon with the tile's
 * measures.
 */
import { getExerciseThumbLookup, getFocusVideoMedia } from '@corvanta/shared/src/training/workout/entryMedia';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { useEntryPart } from '#/features/training/active-workout/WorkoutEntries';
import { haveSameFields } from '#/utils/haveSameItems';
import { EntryPicture } from '#/components/thumbnails/EntryPicture';

export const TILE = 52;
/**
 * Room below the frame for the group's line and the margin above it. It is kept without a group
 * too, so each tile is 52 + 7 = 59 high and the pictures stay level.
 */
const GROUP_LINE = 7;
export const TILE_HEIGHT = TILE + GROUP_LINE;

interface StripTileProps {
  entryKey: string;
  isCurrent: boolean;
  /** Of the entry's group, drawn below the tile. */
  groupColor: string | null;
}

/** One exercise of the film strip: its picture, whether it is done, and its group. */
export const StripTile = memo(function StripTile({ entryKey, isCurrent, groupColor }: StripTileProps) {
  const { colors, themeShape } = useMobileTheme();
  const { isDone, ...lookup } = useEntryPart(
    entryKey,
    (entry) => {
      // `every` is true for an empty list, so the length is checked as well; an exercise without
      // sets shows no tick.
      const sets = entry?.exerciseData ?? [];
      const lookup = entry && getExerciseThumbLookup(entry);
      // The video's tile picture goes before the exercise's own thumbnail. It must be set after
      // the spread of `lookup`, which would otherwise overwrite it.
      const videoUrl = entry && getFocusVideoMedia(entry).tileUrl;
      return {
        ...lookup,
        exerciseThumbnailUrl: videoUrl ?? lookup?.exerciseThumbnailUrl,
        isDone: sets.length > 0 && sets.every((set) => set.setCompleted),
      };
    },
    haveSameFields,
  );
  return (
    <View style={styles.tile}>
      <View
        style={[
          styles.frame,
          {
            borderRadius: themeShape.radii.md,
            borderColor: isCurrent ? colors.primaryButton : 'transparent',
          },
        ]}
      >
        <EntryPicture lookup={lookup} size={TILE - 8} iconSize={20} />
      </View>
      {isDone && (
        <View style={[styles.done, { backgroundColor: colors.success, borderColor: colors.background }]}>
          <Icon name="checkmark" size={12} color={colors.background} />
        </View>
      )}
      <View style={[styles.group, groupColor !== null && { backgroundColor: groupColor }]} />
    </View>
  );
});

/**
 * The frame has its border on every tile, transparent unless current, so the picture doesn't shift
 * when the focus moves.
 */
const styles = StyleSheet.create({
  tile: { width: TILE, height: TILE_HEIGHT },
  frame: {
    width: TILE,
    height: TILE,
    borderWidth: 2.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  done: {
    position: 'absolute',
    top: -3,
    right: -3,
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  group: { height: 3, borderRadius: 2, marginTop: spacing.xs, marginHorizontal: spacing.xs },
});
