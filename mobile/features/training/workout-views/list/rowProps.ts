import type { ReactNode } from 'react';
import type { CardOptions } from '../cardOptions';
import type { ReorderControls } from '#/components/reorder/useReorderDrag';
import type { RowMeta, SortableItem } from './sortableItems';

/** What rows call. The host keeps them the same, so that a drag draws no card. */
export interface RowActions {
  onToggleGroupCollapsed: (groupId: number, isCollapsed: boolean) => void;
  /** Plays the group as a circuit. */
  onStartIntervalGroup: (groupId: number) => void;
  /** Makes a new group of two entries. */
  onRequestGroupTwo: (item: SortableItem, other: SortableItem) => void;
  onAddToExistingGroup: (item: SortableItem, groupId: number) => void;
  renderCard: (entryKey: string, options: CardOptions) => ReactNode;
}

export interface SortableRowProps extends RowActions {
  item: SortableItem;
  meta: RowMeta;
  isLastItem: boolean;
  showIntervalStart: boolean;
  controls: ReorderControls;
}
