import type { CardLayout } from '@corvanta/shared/src/share-cards/layoutCard';
import { widgetRect } from '@corvanta/shared/src/share-cards/describeVavi';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from '#/components/type/tokens';
import type { CardSelection } from '../../canvas/CardEditing';
import { DOCK_HEIGHT } from '../../chrome/BottomEditDock';
import { DELETE_TARGET_HEIGHT } from '../../chrome/DeleteTarget';
import { widgetTemplates } from '../../stickers/widgetTemplates';
import { STUDIO_BAR_HEIGHT } from './StudioBar';

/** The rail, with its distance from the card and from the edge. */
export const RAIL_ROOM = 64;
/** Free beside the card. */
export const CARD_MARGIN = spacing.md;

/** Where the card lies between the studio's tools, and how large it is there. */
export function useStudioRoom(layout: CardLayout) {
  const insets = useSafeAreaInsets();
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const top = insets.top + STUDIO_BAR_HEIGHT;
  const fit = Math.min((room.width - RAIL_ROOM - CARD_MARGIN) / layout.width, room.height / layout.height);
  const scale = Math.floor(layout.width * fit) / layout.width;
  // On whole points, or its fine lines would blur.
  const above = Math.floor((room.height - layout.height * scale) / 2);
  const cardTop = top + above;
  const dockTop = top + room.height;
  return {
    stage: { top, bottom: DOCK_HEIGHT + insets.bottom + spacing.md },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout),
    isMeasured: room.width > 0,
    /** Free at each side of the card and its rail. */
    aside: Math.max(0, (room.width - RAIL_ROOM - CARD_MARGIN - layout.width * scale) / 2),
    scale,
    /** Free above the card. */
    above,
    /** From the top of the screen. */
    cardTop,
    dockTop,
    /** From the top of the card. */
    deleteLine: dockTop + DOCK_HEIGHT - DELETE_TARGET_HEIGHT - cardTop,
  };
}

/** Where what is chosen ends, in the card's units. */
export function selectionEnd(
  selection: CardSelection | null,
  document: VaviDocument,
  layout: CardLayout,
): number {
  if (selection?.kind === 'slot') {
    const slot = layout.layers.find(({ id }) => id === selection.id);
    return slot ? slot.rect.y + slot.rect.height : 0;
  }
  const widget = document.widgets.get(selection?.id ?? '');
  const template = widgetTemplates.find(({ id }) => id === widget?.templateId);
  if (!widget || !template) return 0;
  const rect = widgetRect(template, widget);
  return rect.y + rect.height;
}
