import type { VaviDocument } from '../VaviDocument.ts';

/** How far a copy lies from what it was made of, so that both can be seen. */
export const DUPLICATE_NUDGE = 48;

/** From back to front. */
type Widgets = VaviDocument['widgets'];

export function reorderWidget(widgets: Widgets, id: string, direction: 'front' | 'back'): Widgets {
  const widget = widgets.get(id);
  if (!widget) return widgets;
  const others = [...widgets].filter(([other]) => other !== id);
  return new Map(direction === 'front' ? [...others, [id, widget]] : [[id, widget], ...others]);
}

export function widgetLayerPosition(widgets: Widgets, id: string) {
  const ids = [...widgets.keys()];
  return { isFront: ids.at(-1) === id, isBack: ids[0] === id };
}

/** The copy lies in front of everything. */
export function duplicateWidget(widgets: Widgets, sourceId: string, id: string): Widgets {
  const source = widgets.get(sourceId);
  if (!source) return widgets;
  const copy = {
    ...source,
    config: { ...source.config },
    offsetX: source.offsetX + DUPLICATE_NUDGE,
    offsetY: source.offsetY + DUPLICATE_NUDGE,
  };
  return new Map([...widgets, [id, copy]]);
}
