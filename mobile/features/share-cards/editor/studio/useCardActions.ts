import { placeMedia } from '@corvanta/shared/src/share-cards/collages/placeMedia';
import { useMemo } from 'react';
import { useLatest } from '#/hooks/useLatest';
import type { CardActions, CardSelection } from '../../canvas/CardEditing';
import type { DocumentEdit } from '../document/useVaviDocument';
import { intoSlots, type useSlotMedia } from '../document/useSlotMedia';

interface Handlers {
  edit: DocumentEdit;
  pick: ReturnType<typeof useSlotMedia>['pick'];
  select: (selection: CardSelection | null) => void;
  onDrag: CardActions['onDrag'];
  onWrite: (widgetId: string) => void;
  onWriteText: (layerId: string) => void;
}

const PLACE = ['offsetX', 'offsetY', 'scale', 'rotation'] as const;

/** What fingers do on the canvas, as changes of the card. */
export function useCardActions(handlers: Handlers): CardActions {
  const latest = useLatest(handlers);
  return useMemo(
    () => ({
      select: (selection) => latest.current.select(selection),
      fillSlot: (slotId) => {
        void latest.current.pick().then((media) => {
          const placed = intoSlots(media ?? [], [slotId]);
          if (placed.length === 0) return;
          latest.current.edit((document) => placeMedia(document, placed));
          latest.current.select({ kind: 'slot', id: slotId });
        });
      },
      moveInSlot: (slotId, transform) =>
        latest.current.edit(
          (document) => ({
            ...document,
            photoTransforms: { ...document.photoTransforms, [slotId]: transform },
          }),
          `move ${slotId}`,
        ),
      placeWidget: (id, place) =>
        latest.current.edit((document) => {
          const widget = document.widgets.get(id);
          // Two fingers end two gestures, which both tell where the sticker lies.
          if (!widget || PLACE.every((key) => widget[key] === place[key])) return document;
          return { ...document, widgets: new Map(document.widgets).set(id, { ...widget, ...place }) };
        }),
      removeWidget: (id) => {
        latest.current.select(null);
        latest.current.edit((document) => {
          const widgets = new Map(document.widgets);
          return widgets.delete(id) ? { ...document, widgets } : document;
        });
      },
      onWrite: (widgetId) => latest.current.onWrite(widgetId),
      onWriteText: (layerId) => latest.current.onWriteText(layerId),
      onDrag: (drag) => latest.current.onDrag(drag),
    }),
    [latest],
  );
}
