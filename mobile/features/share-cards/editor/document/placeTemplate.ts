import { widgetRect } from '@corvanta/shared/src/share-cards/describeVavi';
import type { VaviDocument, VaviWidgetConfig } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviRect } from '@corvanta/shared/src/share-cards/VaviPreset';
import type { VaviWidgetTemplate } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import { DUPLICATE_NUDGE } from '@corvanta/shared/src/share-cards/widgets/widgetOrder';
import { widgetTemplates } from '../../stickers/widgetTemplates';

/** Nearer to each other, two stickers look like one. */
const APART = 24;
/** So many lie aside before the next one begins at the start again. */
const ACROSS = 4;

/** Puts a new sticker where its template wants it, or beside another that lies there already. */
export function placeTemplate(
  document: VaviDocument,
  template: VaviWidgetTemplate,
  id: string,
  config: VaviWidgetConfig = {},
): VaviDocument {
  const taken = [...document.widgets.values()].flatMap((widget) => {
    const other = widgetTemplates.find((one) => one.id === widget.templateId);
    return other ? middleOf(widgetRect(other, widget)) : [];
  });
  const middle = middleOf(template.defaultRect);
  const place = (step: number) => ({
    offsetX: (step % ACROSS) * DUPLICATE_NUDGE,
    offsetY: step * DUPLICATE_NUDGE,
  });
  const isTaken = (step: number) => {
    const { offsetX, offsetY } = place(step);
    return taken.some(({ x, y }) => Math.hypot(middle.x + offsetX - x, middle.y + offsetY - y) < APART);
  };
  let step = 0;
  while (isTaken(step)) step += 1;
  const widget = {
    templateId: template.id,
    config: { ...template.defaultConfig, ...config },
    ...place(step),
    scale: 1,
    rotation: 0,
  };
  return { ...document, widgets: new Map(document.widgets).set(id, widget) };
}

const middleOf = ({ x, y, width, height }: VaviRect) => ({ x: x + width / 2, y: y + height / 2 });
