/**
 * The editable state of one share card. All positions and lengths are in the units of a canvas that is 1080 wide, and
 * rotations are degrees, clockwise.
 */
export interface VaviDocument {
  presetId: string;
  /** The photo, or the clip, in each filled slot. */
  photoUris: Readonly<Record<string, string>>;
  photoStyles: Readonly<Record<string, VaviPhotoStyle>>;
  photoTransforms: Readonly<Record<string, VaviSlotTransform>>;
  /** The one clip that a card may hold. Its address stands in `photoUris`, too. */
  videoSlot: VaviVideoSlot | null;
  collageLayoutId: string | null;
  collageDesignId: string | null;
  /** What people have written over the look's own texts, by layer. */
  texts: Readonly<Record<string, string>>;
  /** From back to front. A plain object would sort ids that look like numbers. */
  widgets: ReadonlyMap<string, VaviWidgetInstance>;
}

/** How much of each effect a photo has, from 0 to 100. */
export interface VaviPhotoStyle {
  blur: number;
  motionBlurX: number;
  motionBlurY: number;
}

/** How a photo lies in its slot: enlarged about the slot's middle, then moved. */
export interface VaviSlotTransform {
  scale: number;
  x: number;
  y: number;
}

export interface VaviVideoSlot {
  slotId: string;
  uri: string;
  durationSeconds: number;
  muted: boolean;
}

/** A sticker on a card. */
export interface VaviWidgetInstance {
  templateId: string;
  config: VaviWidgetConfig;
  /** Added to the place that its template gives it. */
  offsetX: number;
  offsetY: number;
  scale: number;
  rotation: number;
}

/** What somebody chose for a sticker, by option. */
export type VaviWidgetConfig = Readonly<Record<string, string | number | boolean | undefined>>;
