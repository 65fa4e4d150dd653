import { describeVavi } from '@corvanta/shared/src/share-cards/describeVavi';
import type { CardLayout } from '@corvanta/shared/src/share-cards/layoutCard';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import type { IconName } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { copyText } from '#/platform/clipboard/clipboard';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import type { EditorRailTool } from '../../chrome/EditorToolRail';
import { widgetTemplates } from '../../stickers/widgetTemplates';

interface Drawn {
  look: VaviPreset;
  layout: CardLayout;
  document: VaviDocument;
  scale: number;
  notify: (text: string, icon: IconName) => void;
}

/** Copies how the card is made, for whoever came from the hidden menu to find out why it looks as it does. */
export function useDescribeTool({ look, layout, document, scale, notify }: Drawn): EditorRailTool[] {
  const { t } = useLocalization();
  const isOffered = useRootRouteParams<'CreateVavi'>()?.offersDescription === true;
  if (!isOffered) return [];
  const { width, height, layers } = layout;
  const copy = async () => {
    const description = describeVavi(
      {
        preset: look,
        layers,
        document,
        canvas: { width, height },
        rendered: { width: width * scale, height: height * scale },
        templates: widgetTemplates,
      },
      new Date(),
    );
    await copyText(JSON.stringify(description, null, 2));
    notify(t('Copied'), 'checkmark');
  };
  return [
    {
      key: 'describe',
      icon: 'code-slash',
      accessibilityLabel: t('Copy how it is made'),
      onPress: () => void copy(),
    },
  ];
}
