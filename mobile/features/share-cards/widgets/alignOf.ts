import type { VaviWidgetConfig } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviTextAlign } from '@corvanta/shared/src/share-cards/VaviPreset';

/** How a sticker's texts stand: as somebody chose, or as it was designed. */
export const alignOf = (chosen: VaviWidgetConfig[string], own: VaviTextAlign = 'center'): VaviTextAlign =>
  chosen === 'left' || chosen === 'center' || chosen === 'right' ? chosen : own;
