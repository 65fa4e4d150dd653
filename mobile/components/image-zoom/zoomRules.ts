export interface Size {
  width: number;
  height: number;
}

export interface Zoom {
  scale: number;
  x: number;
  y: number;
}

export const DOUBLE_TAP_ZOOM = 2.5;
export const MAX_ZOOM = 5;
const ZOOMED_FROM = 1.01;

export const isZoomed = (scale: number): boolean => {
  'worklet';
  return scale > ZOOMED_FROM;
};

/** The picture's size when it fits the view whole. */
export const fitInside = (picture: Size, view: Size): Size => {
  'worklet';
  if (picture.width <= 0 || picture.height <= 0) return view;
  const ratio = Math.min(view.width / picture.width, view.height / picture.height);
  return { width: picture.width * ratio, height: picture.height * ratio };
};

/** Moves no further than the picture's edge to the view's edge. */
export const clampPan = (offset: number, fitted: number, view: number, scale: number): number => {
  'worklet';
  const limit = Math.max(0, (fitted * scale - view) / 2);
  return Math.min(limit, Math.max(-limit, offset));
};

/** The state after a double tap: zoomed out again, or zoomed in with the tapped point still under the finger. */
export const zoomAfterDoubleTap = (
  tap: { x: number; y: number },
  scale: number,
  view: Size,
  fitted: Size,
): Zoom => {
  'worklet';
  if (isZoomed(scale)) return { scale: 1, x: 0, y: 0 };
  const away = DOUBLE_TAP_ZOOM - 1;
  return {
    scale: DOUBLE_TAP_ZOOM,
    x: clampPan((view.width / 2 - tap.x) * away, fitted.width, view.width, DOUBLE_TAP_ZOOM),
    y: clampPan((view.height / 2 - tap.y) * away, fitted.height, view.height, DOUBLE_TAP_ZOOM),
  };
};
