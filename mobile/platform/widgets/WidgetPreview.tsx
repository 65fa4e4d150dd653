import { useCallback } from 'react';
import { WidgetPreview as KitPreview } from 'react-native-android-widget';
import { toKitElement } from './toKitElement';
import type { WidgetPreviewProps } from './WidgetPreviewProps';

/** A widget inside the app, drawn by the same code of the phone that draws it on the home screen. */
export function WidgetPreview({ width, height, draw }: WidgetPreviewProps) {
  const renderWidget = useCallback(() => toKitElement(draw(width, height)), [draw, height, width]);
  return <KitPreview width={width} height={height} renderWidget={renderWidget} />;
}
