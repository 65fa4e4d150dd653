import { getResolvedFieldColor } from './cardColours.ts';
import type { CardContext } from './CardContext.ts';
import {
  type CollageDesign,
  collageDesigns,
  type CollageScrim,
  DEFAULT_COLLAGE_DESIGN_ID,
} from './collages/collageDesigns.ts';
import {
  COLLAGE_AUTHORING_HEIGHT,
  type CollageLayout,
  collageLayouts,
  collageSlotId,
  fitCollageLayoutToHeight,
} from './collages/collageLayouts.ts';
import { layersOfLook } from './lookLayers.ts';
import type { VaviDocument } from './VaviDocument.ts';
import {
  VAVI_CANVAS,
  type VaviFont,
  type VaviLayer,
  type VaviPhotoLayer,
  type VaviPreset,
} from './VaviPreset.ts';

/** Everything of a card but its photos and stickers. */
export interface CardLayout {
  width: number;
  height: number;
  backgroundColor: string;
  /** From back to front. */
  layers: readonly VaviLayer[];
  scrim: CollageScrim;
}

/** What darkens a collage lies above its photos and below its words. */
export const SCRIM_Z_INDEX = 50;

type Collage = Pick<VaviDocument, 'collageLayoutId' | 'collageDesignId'>;

export const isCollageLook = ({ collageLayouts: offered }: VaviPreset): boolean => offered !== undefined;

/** What a look draws for this card. A collage is as high as `collageHeight`, all others have one shape. */
export function layoutCard(
  preset: VaviPreset,
  collage: Collage,
  card: CardContext,
  collageHeight: number = COLLAGE_AUTHORING_HEIGHT,
): CardLayout {
  const layers = layersOfLook(preset, card);
  const { backgroundColor } = preset;
  if (!isCollageLook(preset)) return { ...VAVI_CANVAS, backgroundColor, layers, scrim: 'none' };
  const layout = findLayout(collage.collageLayoutId);
  const design = findDesign(collage.collageDesignId);
  return {
    width: VAVI_CANVAS.width,
    height: collageHeight,
    backgroundColor: design.backgroundColor,
    layers: [
      ...slotLayers(fitCollageLayoutToHeight(layout, collageHeight), design, collageHeight),
      ...layers.map((layer) => inInk(overPhotos(layer, collageHeight), design.ink)),
    ],
    scrim: design.scrim,
  };
}

/** The slots of a card in the order in which they are filled. */
export const slotIdsOf = ({ layers }: Pick<CardLayout, 'layers'>): string[] =>
  layers.flatMap(({ type, id }) => (type === 'photo' ? id : []));

const findLayout = (id: string | null): CollageLayout =>
  collageLayouts.find((layout) => layout.id === id) ?? (collageLayouts[0] as CollageLayout);

const findDesign = (id: string | null): CollageDesign =>
  collageDesigns.find((design) => design.id === id) ??
  (collageDesigns.find((design) => design.id === DEFAULT_COLLAGE_DESIGN_ID) as CollageDesign);

function slotLayers(
  { slots }: CollageLayout,
  { margin, borderRadius, foot }: CollageDesign,
  height: number,
): VaviPhotoLayer[] {
  const across = 1 - (2 * margin) / VAVI_CANVAS.width;
  const down = 1 - (margin + (foot || margin)) / height;
  return slots.map((slot, position) => ({
    id: collageSlotId(position),
    type: 'photo',
    rect: {
      x: margin + slot.x * across,
      y: margin + slot.y * down,
      width: slot.width * across,
      height: slot.height * down,
    },
    zIndex: 0,
    borderRadius,
  }));
}

/** Above the photos. On a higher canvas, what stands in the lower half stays at the lower edge. */
function overPhotos(layer: VaviLayer, height: number): VaviLayer {
  const { rect, zIndex } = layer;
  const isLow = rect.y + rect.height / 2 > COLLAGE_AUTHORING_HEIGHT / 2;
  const y = rect.y + (isLow ? height - COLLAGE_AUTHORING_HEIGHT : 0);
  return { ...layer, rect: { ...rect, y }, zIndex: zIndex + SCRIM_Z_INDEX };
}

/** What is written in white or grey takes the ink of the ground on which it stands. */
function inInk(layer: VaviLayer, ink: string | undefined): VaviLayer {
  if (!ink || (layer.type !== 'text' && layer.type !== 'data')) return layer;
  const inked = (font: VaviFont) => ({
    ...font,
    color: getResolvedFieldColor(font.color, { textColor: ink }),
  });
  const font = inked(layer.font);
  if (layer.type === 'text') return { ...layer, font };
  const fields = layer.fields.map((field) => ({
    ...field,
    // A run is drawn like its line as long as they share their font.
    font: field.font === layer.font ? font : inked(field.font),
  }));
  return { ...layer, font, fields };
}
