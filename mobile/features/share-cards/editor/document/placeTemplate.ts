import { widgetRect } from '@corvanta/shared/src/share-cards/describeVavi';
import type { VaviDocument, VaviWidgetConfig } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviRect } from '@corvanta/shared/src/share-cards/VaviPreset';
import type { VaviWidgetTemplate } from '@corvanta/shared/src/share-cards/VaviWidget';
import { DUPLICATE_NUDGE } from '@corvanta/shared/src/share-cards/widgetOrder';
import { widgetTemplates } from '../../stickers/widgetTemplates';

/** Nearer to each other, two stickers look like one. */
const APART = 24;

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
  let nudge = 0;
  while (taken.some(({ x, y }) => Math.hypot(middle.x + nudge - x, middle.y + nudge - y) < APART))
    nudge += DUPLICATE_NUDGE;
  const widget = {
    templateId: template.id,
    config: { ...template.defaultConfig, ...config },
    offsetX: nudge,
    offsetY: nudge,
    scale: 1,
    rotation: 0,
  };
  return { ...document, widgets: new Map(document.widgets).set(id, widget) };
}

const middleOf = ({ x, y, width, height }: VaviRect) => ({ x: x + width / 2, y: y + height / 2 });
