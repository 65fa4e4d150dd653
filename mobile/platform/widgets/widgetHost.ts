import type * as Kit from 'react-native-android-widget';
import type { WidgetHostEvent } from './WidgetHostEvent';
import type { WidgetElement } from './widgetElements';

/** Draws every placed widget of a name anew, each in its size. Rejects when the home screen doesn't answer. */
export async function redrawWidgets(
  widgetName: string,
  draw: (width: number, height: number) => WidgetElement,
): Promise<void> {
  const [{ requestWidgetUpdate }, { toKitElement }] = await Promise.all([
    import('react-native-android-widget'),
    import('./toKitElement'),
  ]);
  await requestWidgetUpdate({
    widgetName,
    renderWidget: ({ width, height }: Kit.WidgetInfo) => toKitElement(draw(width, height)),
  });
}

/**
 * Answers the home screen, which wakes the script for a widget although no screen is open. Call it while the script
 * loads.
 */
export function answerWidgetHost(answer: (event: WidgetHostEvent) => Promise<WidgetElement | null>) {
  const { registerWidgetTaskHandler } =
    // Required here, since builds without widgets have no such module.
    require('react-native-android-widget') as typeof Kit;
  registerWidgetTaskHandler(async ({ widgetInfo, widgetAction, renderWidget }) => {
    const { widgetName, width, height } = widgetInfo;
    const drawn = await answer({
      name: widgetName,
      width,
      height,
      isRemoved: widgetAction === 'WIDGET_DELETED',
    });
    if (!drawn) return;
    const { toKitElement } = await import('./toKitElement');
    renderWidget(toKitElement(drawn));
  });
}
