import { ImageFormat, makeImageFromView, Skia } from '@shopify/react-native-skia';
import type { Component, RefObject } from 'react';

/** A PNG of what a view shows, in this size. Android must not have flattened the view away: `collapsable={false}`. */
export async function captureAsPng(
  view: RefObject<unknown>,
  { width, height: wanted }: { width: number; height?: number },
): Promise<Uint8Array<ArrayBuffer>> {
  const drawn = await makeImageFromView(view as RefObject<Component>);
  if (!drawn) throw new Error('The view could not be drawn.');
  const height = wanted ?? Math.round((width * drawn.height()) / drawn.width());
  const surface = Skia.Surface.MakeOffscreen(width, height);
  if (!surface) throw new Error('There is no room for the picture.');
  const whole = Skia.XYWHRect(0, 0, drawn.width(), drawn.height());
  surface.getCanvas().drawImageRect(drawn, whole, Skia.XYWHRect(0, 0, width, height), Skia.Paint());
  surface.flush();
  return new Uint8Array(surface.makeImageSnapshot().encodeToBytes(ImageFormat.PNG));
}
