import type { TileOrigin } from './tileOrigin';

interface ZoomBox {
  width: number;
  height: number;
}

/** From 0 to 1 while `progress` goes from 0 to `end`, and 1 after. */
function rise(progress: number, end: number): number {
  'worklet';
  return Math.min(1, Math.max(0, progress / end));
}

/** How a squad's page lies at a moment of its way from the tile (0) to the whole window (1). */
export function zoomStyle(progress: number, origin: TileOrigin | null, box: ZoomBox) {
  'worklet';
  if (!origin) {
    return {
      left: 0,
      top: 0,
      width: box.width,
      height: box.height,
      borderRadius: 0,
      opacity: progress,
      scale: 0.96 + 0.04 * progress,
    };
  }
  const rest = 1 - progress;
  return {
    left: origin.x * rest,
    top: origin.y * rest,
    width: origin.width * rest + box.width * progress,
    height: origin.height * rest + box.height * progress,
    borderRadius: Math.max(0, origin.radius * rest),
    opacity: rise(progress, 0.22),
    scale: 1,
  };
}

/** How much of the tile's colour has given way to the page's. */
export function groundShare(progress: number): number {
  'worklet';
  return rise(progress, 0.4);
}
