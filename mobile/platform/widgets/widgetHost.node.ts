import type { WidgetHostEvent } from './WidgetHostEvent';
import type { WidgetElement } from './widgetElements';

type Placed = { name: string; width: number; height: number; drawn: WidgetElement | null };
type Answer = (event: WidgetHostEvent) => Promise<WidgetElement | null>;

/** A home screen for tests. */
export const homeScreen: { placed: Placed[]; redraws: number } = { placed: [], redraws: 0 };
let handler: Answer | undefined;

export async function redrawWidgets(
  name: string,
  draw: (width: number, height: number) => WidgetElement,
): Promise<void> {
  homeScreen.redraws += 1;
  for (const widget of homeScreen.placed)
    if (widget.name === name) widget.drawn = draw(widget.width, widget.height);
}

export const answerWidgetHost = (answer: Answer) => void (handler = answer);

/** What the phone does for a widget while the app is closed. */
export async function wakeForWidget(name: string, width: number, height: number, isRemoved = false) {
  if (!handler) throw new Error('Nothing answers the home screen.');
  return handler({ name, width, height, isRemoved });
}
