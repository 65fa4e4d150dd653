import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import { createTurns } from '#/lib/turns/createTurns';
import { deviceStore } from '#/platform/storage/deviceStore';
import { redrawWidgets } from '#/platform/widgets/widgetHost';
import type { HomeWidget, WidgetPayload } from './HomeWidget';

interface Published {
  inTurn: ReturnType<typeof createTurns>;
  /** The number of the last request. Older ones that are still waiting have nothing to say any more. */
  newest: number;
  /** What the stored payload looks like. Empty after a start, so that the first one is always stored. */
  signature: string;
}

const published = new Map<string, Published>();

/**
 * Stores what a widget shows and has the home screen draw it, unless it shows that already. Never fails: the next change
 * tries again.
 */
export async function publishWidget(widget: HomeWidget, payload: WidgetPayload): Promise<void> {
  const { key, name } = widget;
  const state = published.get(key) ?? { inTurn: createTurns(), newest: 0, signature: '' };
  published.set(key, state);
  const request = (state.newest += 1);
  await state.inTurn(async () => {
    const signature = signatureOf(widget, payload);
    if (request !== state.newest || signature === state.signature) return;
    try {
      await deviceStore.set(key, JSON.stringify(payload));
      state.signature = signature;
      await redrawWidgets(name, (width, height) => widget.draw(payload, width, height));
    } catch {
      // A locked phone stores nothing, and some have no home screen that takes widgets.
    }
  });
}

/** The palette follows from the theme, and the texts from the language. */
function signatureOf(widget: HomeWidget, payload: WidgetPayload) {
  const look =
    widget.signatureOf?.(payload) ??
    JSON.stringify({ ...payload, lastUpdated: undefined, headline: undefined, palette: undefined });
  return `${chosenLanguage.getSnapshot()}|${look}`;
}
