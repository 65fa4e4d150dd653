import type { ExpoWebGLRenderingContext } from 'expo-gl';

/** The renderer asks its canvas for a size, and listens to it for a context that is lost. */
export const toCanvas = ({
  drawingBufferWidth: width,
  drawingBufferHeight: height,
}: ExpoWebGLRenderingContext) =>
  ({
    width,
    height,
    style: {},
    addEventListener: () => {},
    removeEventListener: () => {},
  }) as unknown as HTMLCanvasElement;
