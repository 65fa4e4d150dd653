import type { WidgetHostEvent } from './WidgetHostEvent';
import type { WidgetElement } from './widgetElements';

/** A browser has no home screen, so nothing is placed and nothing asks. */
export const redrawWidgets = async (
  _name: string,
  _draw: (width: number, height: number) => WidgetElement,
): Promise<void> => {};
export const answerWidgetHost = (_answer: (event: WidgetHostEvent) => Promise<WidgetElement | null>) => {};
