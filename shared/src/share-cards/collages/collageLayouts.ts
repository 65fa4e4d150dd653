import type { VaviRect } from '../VaviPreset.ts';

/** Layouts are drawn up on a canvas 1080 wide and so high. */
export const COLLAGE_AUTHORING_HEIGHT = 1920;

export interface CollageLayout {
  id: string;
  name: string;
  /** The first photo goes into the first slot. */
  slots: readonly VaviRect[];
}

const slot = (x: number, y: number, width: number, height: number): VaviRect => ({ x, y, width, height });

export const collageLayouts: readonly CollageLayout[] = [
  { id: '1-up', name: 'Full', slots: [slot(0, 0, 1080, 1920)] },
  { id: '2-up', name: '2 Rows', slots: [slot(0, 0, 1080, 952), slot(0, 968, 1080, 952)] },
  {
    id: '3-up',
    name: '1+2',
    slots: [slot(0, 0, 1080, 952), slot(0, 968, 532, 952), slot(548, 968, 532, 952)],
  },
  {
    id: '3-up-equal',
    name: '3 Rows',
    slots: [slot(0, 0, 1080, 629), slot(0, 645, 1080, 630), slot(0, 1291, 1080, 629)],
  },
  {
    id: '4-up',
    name: '2×2',
    slots: [slot(0, 0, 532, 952), slot(548, 0, 532, 952), slot(0, 968, 532, 952), slot(548, 968, 532, 952)],
  },
  {
    id: '5-up',
    name: '1+4',
    slots: [
      slot(0, 0, 1080, 952),
      slot(0, 968, 532, 468),
      slot(548, 968, 532, 468),
      slot(0, 1436, 532, 468),
      slot(548, 1436, 532, 468),
    ],
  },
  {
    id: '6-up',
    name: '3×2',
    slots: [
      slot(0, 0, 532, 629),
      slot(548, 0, 532, 629),
      slot(0, 645, 532, 630),
      slot(548, 645, 532, 630),
      slot(0, 1291, 532, 629),
      slot(548, 1291, 532, 629),
    ],
  },
];

/** A collage fills a screen that is taller than 9:16, and is never shorter than that. */
export function collageCanvasHeightFor(width: number, height: number): number {
  if (!(width > 0 && height > 0)) return COLLAGE_AUTHORING_HEIGHT;
  const whole = Math.round((1080 * height) / width);
  return Math.max(COLLAGE_AUTHORING_HEIGHT, whole - (whole % 2)); // films need an even height
}

export function fitCollageLayoutToHeight(layout: CollageLayout, canvasHeight: number): CollageLayout {
  if (canvasHeight === COLLAGE_AUTHORING_HEIGHT) return layout;
  const stretch = canvasHeight / COLLAGE_AUTHORING_HEIGHT;
  return {
    ...layout,
    slots: layout.slots.map((rect) => ({
      ...rect,
      y: Math.round(rect.y * stretch),
      height: Math.round(rect.height * stretch),
    })),
  };
}

export const collageSlotId = (position: number): string => `collage-photo-${position}`;
