import type { WidgetElement } from './widgetElements';

export interface WidgetPreviewProps {
  width: number;
  height: number;
  /** Keep the same function until something else is to be drawn. */
  draw: (width: number, height: number) => WidgetElement;
}
