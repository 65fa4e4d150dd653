import { roundTo } from '../units/numberText.ts';
import { DEFAULT_PHOTO_STYLE } from './photoStyle.ts';
import { serializeVaviLayer } from './serializeVaviLayer.ts';
import type { VaviDocument, VaviWidgetInstance } from './VaviDocument.ts';
import type { VaviLayer, VaviPreset, VaviRect } from './VaviPreset.ts';
import type { VaviWidgetTemplate } from './widgets/VaviWidget.ts';

interface DrawnVavi {
  preset: VaviPreset;
  /** What the look draws for this card. */
  layers: readonly VaviLayer[];
  document: VaviDocument;
  canvas: { width: number; height: number };
  /** The canvas on screen. */
  rendered: { width: number; height: number };
  templates: readonly VaviWidgetTemplate[];
}

/** Where a sticker lies on the canvas, before it is turned. */
export const widgetRect = (
  { defaultRect }: Pick<VaviWidgetTemplate, 'defaultRect'>,
  { offsetX, offsetY, scale }: Pick<VaviWidgetInstance, 'offsetX' | 'offsetY' | 'scale'>,
): VaviRect => ({
  x: defaultRect.x + offsetX,
  y: defaultRect.y + offsetY,
  width: defaultRect.width * scale,
  height: defaultRect.height * scale,
});

const rounded = <Values extends object>(values: Values): Values =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [
      name,
      typeof value === 'number' ? roundTo(value, 2) : value,
    ]),
  ) as Values;

/** A whole card as a plain record, for whoever has to find out why it looks as it does. */
export function describeVavi(drawn: DrawnVavi, now: Date) {
  const { preset, layers, document, canvas, rendered, templates } = drawn;
  const { id, name, category, backgroundColor } = preset;
  return {
    generatedAt: now.toISOString(),
    preset: { id, name: name.source, category, backgroundColor },
    aspectRatio: roundTo(canvas.width / canvas.height, 4),
    canvas: { logical: canvas, rendered: rounded({ ...rendered, scale: rendered.width / canvas.width }) },
    layers: layers.map(serializeVaviLayer),
    photos: layers.flatMap((layer) =>
      layer.type === 'photo'
        ? {
            id: layer.id,
            rect: layer.rect,
            label: layer.label?.source,
            uri: document.photoUris[layer.id],
            style: document.photoStyles[layer.id] ?? DEFAULT_PHOTO_STYLE,
          }
        : [],
    ),
    widgets: [...document.widgets].flatMap(([instanceId, instance]) => {
      const template = templates.find((one) => one.id === instance.templateId);
      return template ? { instanceId, template, instance: describeInstance(template, instance) } : [];
    }),
  };
}

function describeInstance(template: VaviWidgetTemplate, instance: VaviWidgetInstance) {
  const { scale, rotation } = instance;
  return {
    ...rounded(instance),
    renderedRect: rounded({ ...widgetRect(template, instance), scale, rotation }),
  };
}
