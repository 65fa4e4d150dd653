import { type RefObject, useEffect, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { type DragPosition, useReorderDrag } from '#/components/reorder/useReorderDrag';
import { useTabBarFloatOffset } from '#/components/tab-bar/useTabBarClearance';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { haptics } from '#/lib/haptics/haptics';
import { haveSameFields } from '#/utils/haveSameItems';
import type { DropOutcome, Pull } from '../arrange/dropPlace';
import { IDLE_ZONE, type ListDropZone, readPull, resolveListDrop } from '../arrange/listDrop';
import type { WorkoutGroup } from '../groups/workoutGroups';
import { DRAG_ROW_HEIGHT } from './DraggedRow';

interface ListDragOptions {
  view: RefObject<ViewInstance | null>;
  keys: readonly string[];
  groupOf: (key: string) => WorkoutGroup | undefined;
  onDrop: (position: DragPosition, outcome: DropOutcome) => void;
}

/** How long a row rests beside another before it is offered to make a group with it. */
const ARM_MS = 600;
/** A finger that moved less only touched the card. */
const LEAST_DRAG = 30;

interface DragState {
  position: DragPosition;
  pull: Pull;
  isArmed: boolean;
  /** The furthest that the finger was from where it began. */
  distance: number;
}

/** Drags rows of the list up and down, and sideways into and out of groups. */
export function useListDrag({ view, keys, groupOf, onDrop }: ListDragOptions) {
  const { primary } = useThemeColors();
  const state = useRef<DragState | null>(null);
  const armTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [zone, setZone] = useState<ListDropZone>(IDLE_ZONE);
  const [previewColor, setPreviewColor] = useState<string | null>(null);
  useEffect(() => () => clearTimeout(armTimer.current), []);

  const resolve = ({ position, pull, isArmed }: DragState) =>
    resolveListDrop(position, { groupOf, pull, isArmed, canCreate: true, newGroupColor: primary });
  const change = (next: DragState) => {
    state.current = next;
    const outcome = resolve(next);
    setPreviewColor(outcome.previewColor);
    setZone((shown) => (haveSameFields(shown, outcome.zone) ? shown : outcome.zone));
    return outcome;
  };
  const arm = () => {
    if (state.current && change({ ...state.current, isArmed: true }).zone.kind === 'create') haptics.light();
  };

  const drag = useReorderDrag({
    keys,
    axis: 'y',
    view,
    sizeOf: () => DRAG_ROW_HEIGHT,
    covered: { end: useTabBarFloatOffset() },
    onMove: (position) => {
      const { pull = null, distance = 0 } = state.current ?? {};
      change({ position, pull, distance, isArmed: false });
      clearTimeout(armTimer.current);
      armTimer.current = setTimeout(arm, ARM_MS);
    },
    onTravel: ({ across, distance }) => {
      const { current } = state;
      if (!current) return;
      const pull = readPull(across, current.pull);
      const next = { ...current, pull, distance: Math.max(current.distance, distance) };
      if (pull === current.pull) {
        state.current = next;
        return;
      }
      haptics.light();
      change(next);
    },
    onDrop: (position) => {
      clearTimeout(armTimer.current);
      const dropped = state.current;
      state.current = null;
      setZone(IDLE_ZONE);
      setPreviewColor(null);
      if (position && dropped && dropped.distance >= LEAST_DRAG)
        onDrop(position, resolve({ ...dropped, position }));
    },
  });
  return { drag, zone, previewColor };
}
