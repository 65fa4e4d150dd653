import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviWidgetTemplate } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import { ScrollView, StyleSheet } from 'react-native';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { isCaption } from '../../stickers/isCaption';
import { offeredTemplates } from '../../stickers/offeredTemplates';
import { useVaviCard } from '../../widgets/VaviCardContext';
import { placeTemplate } from '../document/placeTemplate';
import type { DocumentEdit } from '../document/useVaviDocument';
import { WidgetTray } from './WidgetTray';

interface StickerSheetProps {
  visible: boolean;
  document: VaviDocument;
  edit: DocumentEdit;
  onPlaced: (id: string) => void;
  /** Somebody wants to say something themselves. */
  onWrite: () => void;
  onClose: () => void;
}

/** All stickers that have something to say about this card. */
export function StickerSheet({ visible, document, edit, onPlaced, onWrite, onClose }: StickerSheetProps) {
  const { t } = useLocalization();
  const card = useVaviCard();
  const press = (template: VaviWidgetTemplate) => {
    const placed = [...document.widgets].find(([, { templateId }]) => templateId === template.id);
    if (placed && !template.allowMultiple) {
      edit((current) => {
        const widgets = new Map(current.widgets);
        widgets.delete(placed[0]);
        return { ...current, widgets };
      });
      return;
    }
    onClose();
    if (isCaption(template)) return onWrite();
    const id = createUuidV4();
    edit((current) => placeTemplate(current, template, id));
    onPlaced(id);
  };
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Stickers')} deferContent>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.end}>
        <WidgetTray templates={offeredTemplates(card)} widgets={document.widgets} onPress={press} />
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ end: { paddingBottom: spacing.xl } });
