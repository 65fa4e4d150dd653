import { homeWidgets } from './homeWidgets';
import { publishWidget } from './publishWidget';
import { readStoredPayload } from './storedPayload';

/** Leaves nothing of a person on the home screen, nor for widgets that are placed later. */
export async function showNobody(): Promise<void> {
  await Promise.all(
    homeWidgets.map(async (widget) => {
      const { theme } = await readStoredPayload(widget);
      await publishWidget(widget, widget.signedOut(theme, new Date()));
    }),
  );
}
