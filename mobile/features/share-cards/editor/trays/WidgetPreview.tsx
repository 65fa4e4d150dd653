import type { VaviWidgetTemplate } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import { View } from 'react-native';
import { useThumb } from '#/hooks/useThumb';
import { useLocalization } from '#/lib/localization/useLocalization';
import { isCaption } from '../../stickers/isCaption';
import { WidgetContent } from '../../widgets/WidgetContent';

interface WidgetPreviewProps {
  template: VaviWidgetTemplate;
  /** Of the card that it stands on. */
  width: number;
  height: number;
}

const INSET = 12;

/** A sticker as it would be placed, only smaller. */
export function WidgetPreview({ template, width, height }: WidgetPreviewProps) {
  const { t } = useLocalization();
  const { defaultRect, defaultConfig } = template;
  const scale = Math.min((width - INSET) / defaultRect.width, (height - INSET) / defaultRect.height);
  const config = isCaption(template) ? { ...defaultConfig, text: t('Text') } : defaultConfig;
  // The tray comes up at once, and its stickers follow.
  const drawing = useThumb(`sticker ${template.id} ${scale} ${String(config['text'])}`, () => (
    <WidgetContent template={template} config={config} scale={scale} />
  ));
  return (
    <View
      style={{
        width: defaultRect.width * scale,
        height: defaultRect.height * scale,
        overflow: 'hidden',
        pointerEvents: 'none',
      }}
    >
      {drawing}
    </View>
  );
}
