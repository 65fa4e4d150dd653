import { widgetRect } from '@corvanta/shared/src/share-cards/describeVavi';
import { buildGuideTargets } from '@corvanta/shared/src/share-cards/smartGuides';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviWidgetTemplate } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import { useMemo } from 'react';
import { widgetTemplates } from '../stickers/widgetTemplates';
import type { CardEditing } from './CardEditing';
import { CanvasWidget } from './CanvasWidget';
import { GuideLines } from './GuideLines';

interface EditableWidgetsProps {
  widgets: VaviDocument['widgets'];
  /** Of the canvas, in the card's units. */
  width: number;
  height: number;
  /** On-screen points for each of them. */
  scale: number;
  editing: CardEditing;
}

/** The stickers, and the lines that they line up with. */
export function EditableWidgets({ widgets, width, height, scale, editing }: EditableWidgetsProps) {
  const { selection, actions, motion, deleteLine } = editing;
  const placed = useMemo(() => {
    const known = [...widgets].flatMap(([id, widget]) => {
      const template = widgetTemplates.find((one) => one.id === widget.templateId);
      return template ? [{ id, widget, template }] : [];
    });
    const middles = known.map(({ template, widget }) => middleOf(template, widget, scale));
    return known.map((one, place) => ({
      ...one,
      // A sticker that lined up with its own old place would never leave it.
      guides: buildGuideTargets(width * scale, height * scale, middles.toSpliced(place, 1)),
    }));
  }, [height, scale, widgets, width]);
  return (
    <>
      {placed.map((one) => (
        <CanvasWidget
          key={one.id}
          {...one}
          scale={scale}
          motion={motion}
          isSelected={selection?.kind === 'widget' && selection.id === one.id}
          actions={actions}
          deleteLine={deleteLine}
        />
      ))}
      <GuideLines motion={motion} />
    </>
  );
}

function middleOf(template: VaviWidgetTemplate, widget: Parameters<typeof widgetRect>[1], scale: number) {
  const rect = widgetRect(template, widget);
  return { x: (rect.x + rect.width / 2) * scale, y: (rect.y + rect.height / 2) * scale };
}
