import { type RefObject, use, useEffect, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';
import {
  scrollTo,
  type SharedValue,
  useAnimatedReaction,
  useScrollOffset,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { haptics } from '#/lib/haptics/haptics';
import { haveSameItems } from '#/utils/haveSameItems';
import { DELETE_ZONE_ROOM } from '../drag-delete/isOverZone';
import type { DragDeleteController } from '../drag-delete/useDragDeleteZone';
import { SETTLE_MS } from './MovingCells';
import { type ReorderScroll, ReorderScrollContext } from './reorderScroll';
import { type DragTravel, type ReorderControls, type ReorderMotion, useReorderDrag } from './useReorderDrag';

export interface ReorderDrop {
  key: string;
  /** All keys as they lie now. */
  order: readonly string[];
  /** It was let go over the bin. */
  isOverBin: boolean;
}

export interface ReorderOptions {
  keys: readonly string[];
  /** Appears while a row is dragged that may be deleted. Its `DragDeleteZone` stands over the page. */
  bin?: DragDeleteController | undefined;
  /** Every row can be deleted by default. */
  canDelete?: ((key: string) => boolean) | undefined;
  /** Called with the key of the row that is dragged from now on, or with null. */
  onDragChange?: ((key: string | null) => void) | undefined;
  onDrop: (drop: ReorderDrop) => void;
}

interface RowDragOptions extends ReorderOptions {
  axis: 'x' | 'y';
  cells: RefObject<ViewInstance | null>;
  sizeOf: (key: string) => number;
}

interface RowDrag {
  controls: ReorderControls;
  /** What the copies show, from the time a row is picked up until the list shows what became of it. */
  copies: { keys: readonly string[]; draggedKey: string } | null;
  lift: SharedValue<number>;
}

/** How long the copies wait for a list that the drop didn't change. */
const UNCHANGED_MS = 500;
/** How far a row is lifted: up to 1 while it is dragged, down to -1 when it has fallen into the bin. */
const OVER_BIN = -0.3;
const IN_BIN = -1;

/** Drags the rows of a list: over the page that it scrolls, and into its bin. */
export function useRowDrag({
  keys,
  bin,
  canDelete = () => true,
  onDragChange,
  onDrop,
  ...place
}: RowDragOptions): RowDrag {
  const context = use(ReorderScrollContext);
  const page = context?.axis === place.axis ? context : null;
  const lift = useSharedValue(0);
  const isStill = useSharedValue(false);
  const held = useRef<{ key: string; isDeletable: boolean; isOverBin: boolean } | null>(null);
  const { dropped, setDropped } = useDropped(keys);

  const pickUp = (key: string) => {
    held.current = { key, isDeletable: canDelete(key), isOverBin: false };
    setDropped(null);
    isStill.set(false);
    lift.set(withTiming(1, { duration: SETTLE_MS }));
    if (held.current.isDeletable) bin?.onDragActiveChange(true);
    onDragChange?.(key);
  };
  const moveOverBin = ({ x, y }: DragTravel) => {
    const row = held.current;
    if (!bin || !row?.isDeletable) return;
    const isOver = bin.isOverDeleteZone(x, y);
    if (isOver === row.isOverBin) return;
    row.isOverBin = isOver;
    if (isOver) haptics.selection();
    bin.onDeleteHoverChange(isOver);
    isStill.set(isOver);
    lift.set(withTiming(isOver ? OVER_BIN : 1, { duration: SETTLE_MS }));
  };

  const { draggedKey, controls } = useReorderDrag({
    ...place,
    keys,
    view: page?.view ?? place.cells,
    covered: page && { ...page.covered, bin: bin ? DELETE_ZONE_ROOM : 0 },
    isStill,
    onMove: (position) => {
      if (!held.current) pickUp(position.draggedKey);
    },
    onTravel: moveOverBin,
    onDrop: (position) => {
      const row = held.current;
      held.current = null;
      haptics.selection();
      bin?.onDeleteHoverChange(false);
      bin?.onDragActiveChange(false);
      onDragChange?.(null);
      if (!row) return;
      const { key, isOverBin } = row;
      lift.set(withTiming(isOverBin ? IN_BIN : 0, { duration: SETTLE_MS }));
      setDropped({ keys, draggedKey: key, order: position?.order ?? keys, isOverBin });
      if (position) onDrop({ key, order: position.order, isOverBin });
    },
  });
  usePageScroll(page, controls.motion);
  return { controls, lift, copies: draggedKey === null ? dropped : { keys, draggedKey } };
}

interface Dropped {
  /** The keys when the row was dropped. */
  keys: readonly string[];
  draggedKey: string;
  order: readonly string[];
  isOverBin: boolean;
}

/** What was dropped, until the list shows what became of it. */
function useDropped(keys: readonly string[]) {
  const [dropped, setDropped] = useState<Dropped | null>(null);
  const isAwaited = dropped !== null && (dropped.isOverBin || !haveSameItems(dropped.order, dropped.keys));
  const isUnchanged = dropped !== null && haveSameItems(dropped.keys, keys);
  useEffect(() => {
    if (!dropped) return;
    const wait = setTimeout(() => setDropped(null), isAwaited && isUnchanged ? UNCHANGED_MS : SETTLE_MS);
    return () => clearTimeout(wait);
  }, [dropped, isAwaited, isUnchanged]);
  return { dropped, setDropped };
}

/** Scrolls the page by as much as the rows move on. */
function usePageScroll(page: ReorderScroll | null, { isDragging, origin }: ReorderMotion) {
  const offset = useScrollOffset(page?.view ?? null);
  const top = useSharedValue(0);
  useAnimatedReaction(
    () => (isDragging.value ? origin.value : null),
    (start, before) => {
      if (!page || start === null || start === before) return;
      if (before === null) {
        top.set(start + offset.value);
        return;
      }
      const scrolled = top.value - start;
      scrollTo(page.view, page.axis === 'x' ? scrolled : 0, page.axis === 'x' ? 0 : scrolled, false);
    },
  );
}
