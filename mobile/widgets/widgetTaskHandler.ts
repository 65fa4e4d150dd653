import { loadChosenLanguage } from '#/lib/localization/chosenLanguage';
import type { WidgetElement } from '#/platform/widgets/widgetElements';
import type { WidgetHostEvent } from '#/platform/widgets/WidgetHostEvent';
import { homeWidgets } from './homeWidgets';
import { readPayloadOfToday } from './storedPayload';

/** Draws a widget for the phone, which may have started the app for nothing else. */
export async function widgetTaskHandler(event: WidgetHostEvent): Promise<WidgetElement | null> {
  const { name, width, height, isRemoved } = event;
  const widget = homeWidgets.find((one) => one.name === name);
  if (!widget || isRemoved) return null;
  await loadChosenLanguage();
  const payload = await readPayloadOfToday(widget, new Date());
  try {
    return widget.draw(payload, width, height);
  } catch {
    // What an older app has stored may lack something inside.
    return widget.draw(widget.fallback, width, height);
  }
}
