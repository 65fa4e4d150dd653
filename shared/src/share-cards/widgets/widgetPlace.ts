import type { VaviWidgetInstance } from '../VaviDocument.ts';

export const LEAST_WIDGET_SCALE = 0.3;
export const MOST_WIDGET_SCALE = 4;

export function limitWidgetScale(scale: number): number {
  'worklet';
  return Math.min(MOST_WIDGET_SCALE, Math.max(LEAST_WIDGET_SCALE, scale));
}

const SNAP_STEP = 45;
const SNAP_REACH = 4;

export interface SnappedRotation {
  rotation: number;
  isSnapped: boolean;
}

/** Stickers are drawn to upright, to their sides and to the diagonals. */
export function snapRotation(rotation: number): SnappedRotation {
  'worklet';
  const nearest = Math.round(rotation / SNAP_STEP) * SNAP_STEP;
  const isSnapped = Math.abs(rotation - nearest) <= SNAP_REACH;
  return { rotation: isSnapped ? nearest : rotation, isSnapped };
}

interface Size {
  width: number;
  height: number;
}

/** Makes a sticker larger or smaller about its middle. Its place is that of its top left corner. */
export function resizeWidget<Widget extends VaviWidgetInstance>(
  widget: Widget,
  scale: number,
  { width, height }: Size,
): Widget {
  const next = limitWidgetScale(scale);
  const grown = next - widget.scale;
  return {
    ...widget,
    scale: next,
    offsetX: widget.offsetX - (grown * width) / 2,
    offsetY: widget.offsetY - (grown * height) / 2,
  };
}
