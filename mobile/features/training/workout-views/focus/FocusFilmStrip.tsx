import { getExerciseDisplayName } from '@corvanta/shared/src/training/workout/entryMedia';
import { getWorkoutEntryKey } from '@corvanta/shared/src/training/workout/workoutEntries';
import { type ComponentRef, type RefObject, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewInstance } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { DragHandle } from '#/components/reorder/DragHandle';
import { ReorderLayer } from '#/components/reorder/ReorderLayer';
import { type DragPosition, useReorderDrag } from '#/components/reorder/useReorderDrag';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { getActiveEntries } from '#/features/training/active-workout/activeWorkoutStore';
import { useEntriesHolder } from '#/features/training/active-workout/EntriesHolder';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { applyDrop } from '../arrange/applyDrop';
import type { Pull } from '../arrange/dropPlace';
import { readPull } from '../arrange/listDrop';
import { useWorkoutGroups, type WorkoutGroups } from '../groups/useWorkoutGroups';
import { isSameGuide, resolveStripDrop, stripGuide, type StripGuide } from './filmStripDrop';
import { StripGuideLabels } from './StripGuideLabels';
import { StripTile, TILE, TILE_HEIGHT } from './StripTile';

interface FocusFilmStripProps {
  entryKeys: readonly string[];
  index: number;
  onIndexChange: (index: number) => void;
  onAddExercises: () => void;
}

const PITCH = TILE + spacing.sm;
export const STRIP_HEIGHT = TILE_HEIGHT + spacing.xs;

/** All exercises as small tiles. A tap goes to one; one that is held can be moved, and pulled into or out of a group. */
export function FocusFilmStrip({ entryKeys, index, onIndexChange, onAddExercises }: FocusFilmStripProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { groupOf } = useWorkoutGroups();
  const view = useRef<ViewInstance>(null);
  const { drag, guide, previewColor } = useStripDrag(view, entryKeys, groupOf);
  const scroll = useTileInView(index);
  const nameOf = (key: string) => {
    const entry = getActiveEntries().find((one) => getWorkoutEntryKey(one) === key);
    return entry ? getExerciseDisplayName(entry, t) : '';
  };
  return (
    <View>
      <View ref={view} collapsable={false} accessibilityRole="tablist">
        <ScrollView
          ref={scroll}
          horizontal
          keyboardShouldPersistTaps="handled"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.strip}
        >
          {entryKeys.map((entryKey, at) => (
            <DragHandle key={entryKey} entryKey={entryKey} controls={drag.controls}>
              <PressableOpacity
                accessibilityRole="tab"
                accessibilityLabel={nameOf(entryKey)}
                accessibilityState={{ selected: at === index }}
                haptic="selection"
                onPress={() => onIndexChange(at)}
              >
                <StripTile
                  entryKey={entryKey}
                  isCurrent={at === index}
                  groupColor={groupOf(entryKey)?.groupColor ?? null}
                />
              </PressableOpacity>
            </DragHandle>
          ))}
          <PressableOpacity
            accessibilityLabel={t('Add exercises')}
            haptic="selection"
            onPress={onAddExercises}
            style={[styles.add, { borderRadius: themeShape.radii.md, backgroundColor: colors.surface }]}
          >
            <Icon name="add" size={24} color="textSecondary" />
          </PressableOpacity>
        </ScrollView>
        {drag.draggedKey !== null && (
          <ReorderLayer
            keys={entryKeys}
            cellSize={PITCH}
            draggedKey={drag.draggedKey}
            controls={drag.controls}
            backgroundColor={colors.background}
            renderCell={(key, isDragged) => (
              <StripTile
                entryKey={key}
                isCurrent={isDragged}
                groupColor={isDragged ? previewColor : (groupOf(key)?.groupColor ?? null)}
              />
            )}
          />
        )}
      </View>
      {guide && <StripGuideLabels guide={guide} />}
    </View>
  );
}

function useStripDrag(
  view: RefObject<ViewInstance | null>,
  entryKeys: readonly string[],
  groupOf: WorkoutGroups['groupOf'],
) {
  const { t } = useLocalization();
  const { colors } = useMobileTheme();
  const holder = useEntriesHolder();
  const [guide, setGuide] = useState<StripGuide | null>(null);
  const [previewColor, setPreviewColor] = useState<string | null>(null);
  const current = useRef<{ position: DragPosition; pull: Pull } | null>(null);
  const options = { groupOf, newGroupColor: colors.primary, t };

  const refresh = (position: DragPosition, pull: Pull) => {
    current.current = { position, pull };
    const next = stripGuide(position, pull, options);
    setGuide((shown) => (isSameGuide(shown, next) ? shown : next));
    setPreviewColor(resolveStripDrop(position, pull, options).previewColor);
  };
  const drag = useReorderDrag({
    keys: entryKeys,
    axis: 'x',
    view,
    sizeOf: () => PITCH,
    onMove: (position) => refresh(position, current.current?.pull ?? null),
    onTravel: ({ across }) => {
      const now = current.current;
      if (!now) return;
      const pull = readPull(across, now.pull);
      if (pull === now.pull) return;
      haptics.light();
      refresh(now.position, pull);
    },
    onDrop: (position) => {
      const pull = current.current?.pull ?? null;
      current.current = null;
      setGuide(null);
      if (position) applyDrop(holder, position, resolveStripDrop(position, pull, options), groupOf);
    },
  });
  return { drag, guide, previewColor };
}

/** Scrolls the strip so that the current tile shows with its neighbours. */
function useTileInView(index: number) {
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const shownX = useRef(0);
  useEffect(() => {
    const x = Math.max(0, (index - 2) * PITCH);
    if (x === shownX.current) return;
    shownX.current = x;
    scroll.current?.scrollTo({ x, animated: true });
  }, [index]);
  return scroll;
}

const styles = StyleSheet.create({
  strip: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingTop: spacing.xs },
  add: { width: TILE, height: TILE, alignItems: 'center', justifyContent: 'center' },
});
