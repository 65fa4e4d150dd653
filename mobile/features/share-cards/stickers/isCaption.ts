import type { VaviWidgetTemplate } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';

/** Whether people write on a sticker themselves. */
export const isCaption = (template: VaviWidgetTemplate): boolean =>
  template.kind === 'text' && template.fields.some(({ source }) => source === 'caption');
