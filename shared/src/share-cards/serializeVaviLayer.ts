import type { VaviLayer } from './VaviPreset.ts';

/** The fields of each kind of layer, besides those that all have. */
const FIELDS = {
  photo: ['fit', 'borderRadius', 'aspectRatio', 'label', 'placeholderAlign'],
  text: ['font', 'content', 'editable', 'textAlign', 'textTransform', 'maxLines', 'autoSize'],
  data: [
    'field',
    'fields',
    'font',
    'prefix',
    'suffix',
    'separator',
    'pickFirst',
    'textAlign',
    'textTransform',
  ],
  image: ['source', 'tint'],
  shape: ['shapeType', 'fill', 'stroke', 'strokeWidth', 'borderRadius'],
} as const satisfies Record<VaviLayer['type'], readonly string[]>;

const COMMON = ['id', 'type', 'rect', 'zIndex', 'opacity', 'rotation'];

/** A layer as a plain record. Of a kind that this version doesn't know there is none. */
export function serializeVaviLayer(layer: VaviLayer): Record<string, unknown> | undefined {
  if (!Object.hasOwn(FIELDS, layer.type)) return undefined;
  const values: Readonly<Record<string, unknown>> = { ...layer, ...('source' in layer && sourceOf(layer)) };
  return Object.fromEntries(
    [...COMMON, ...FIELDS[layer.type]].flatMap((name) => (name in values ? [[name, values[name]]] : [])),
  );
}

const sourceOf = ({ source }: { source: number | string }) => ({
  source: typeof source === 'number' ? { assetId: source } : { uri: source },
});
