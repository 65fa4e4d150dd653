import type { VaviWidgetConfig } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviWidgetTemplate } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';

/** What every sticker with a drawing of its own gets. It reads the card from the context. */
export interface WidgetProps {
  template: VaviWidgetTemplate;
  config: VaviWidgetConfig;
  scale: number;
}

/** A text that somebody chose for an option, or the usual one. */
export const textOption = (value: VaviWidgetConfig[string], usual: string): string =>
  typeof value === 'string' && value ? value : usual;
