import type { VaviSlotTransform, VaviWidgetInstance } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { CanvasMotion } from './useCanvasMotion';

/** What people have touched last: it is what the dock changes. */
export type CardSelection = { kind: 'slot' | 'widget'; id: string };

export type WidgetPlace = Pick<VaviWidgetInstance, 'offsetX' | 'offsetY' | 'scale' | 'rotation'>;

/** What can be done on the canvas itself. It stays the same object, so that a touch draws only what it changes. */
export interface CardActions {
  select: (selection: CardSelection | null) => void;
  /** Asks for a photo or a clip. */
  fillSlot: (slotId: string) => void;
  moveInSlot: (slotId: string, transform: VaviSlotTransform) => void;
  placeWidget: (id: string, place: WidgetPlace) => void;
  removeWidget: (id: string) => void;
  /** A sticker with words of its own was touched again. */
  onWrite: (widgetId: string) => void;
  /** One of the look's own texts, which may be written over. */
  onWriteText: (layerId: string) => void;
  /** A sticker is under way, and whether it would be thrown away where it is. */
  onDrag: (drag: 'none' | 'moving' | 'over') => void;
}

/** Without it a card is only drawn. */
export interface CardEditing {
  selection: CardSelection | null;
  actions: CardActions;
  motion: CanvasMotion;
  /** What is pulled over the card's edge stays in sight. */
  isDragging: boolean;
  /** Below this a sticker is thrown away, in points from the canvas's top. */
  deleteLine: number;
}
