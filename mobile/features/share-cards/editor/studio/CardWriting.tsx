import { readCaptionLook } from '@corvanta/shared/src/share-cards/captionLook';
import type { CardLayout } from '@corvanta/shared/src/share-cards/layoutCard';
import { layerText } from '@corvanta/shared/src/share-cards/lookLayers';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { isCaption } from '../../stickers/isCaption';
import { widgetTemplates } from '../../stickers/widgetTemplates';
import { VaviTextEditor } from '../../text/VaviTextEditor';
import { useVaviCard } from '../../widgets/VaviCardContext';
import { placeTemplate } from '../document/placeTemplate';
import type { DocumentEdit } from '../document/useVaviDocument';

/** What is being written: a new sticker, one that lies there, or a text of the look. */
export type Writing = { kind: 'new' } | { kind: 'widget'; id: string } | { kind: 'text'; layerId: string };

interface CardWritingProps {
  writing: Writing;
  layout: CardLayout;
  document: VaviDocument;
  edit: DocumentEdit;
  onPlaced: (id: string) => void;
  onClose: () => void;
}

/** Takes somebody's own words onto the card. An empty text takes its sticker away. */
export function CardWriting({ writing, layout, document, edit, onPlaced, onClose }: CardWritingProps) {
  const card = useVaviCard();
  if (writing.kind === 'text') {
    const layer = layout.layers.find(({ id }) => id === writing.layerId);
    if (layer?.type !== 'text') return null;
    return (
      <VaviTextEditor
        text={layerText(layer, document.texts, card)}
        look={null}
        onCancel={onClose}
        onDone={(text) => {
          edit((current) => ({ ...current, texts: { ...current.texts, [layer.id]: text } }));
          onClose();
        }}
      />
    );
  }
  const config = (writing.kind === 'widget' && document.widgets.get(writing.id)?.config) || {};
  return (
    <VaviTextEditor
      text={String(config['text'] ?? '')}
      look={readCaptionLook(config)}
      onCancel={onClose}
      onDone={(text, look) => {
        const written = { ...config, ...look, highlightColor: look?.highlightColor ?? undefined, text };
        const id = writing.kind === 'widget' ? writing.id : createUuidV4();
        edit((current) => {
          const widgets = new Map(current.widgets);
          const widget = widgets.get(id);
          const template = widgetTemplates.find(isCaption);
          if (!text) return widgets.delete(id) ? { ...current, widgets } : current;
          if (widget) return { ...current, widgets: widgets.set(id, { ...widget, config: written }) };
          return template ? placeTemplate(current, template, id, written) : current;
        });
        if (text) onPlaced(id);
        onClose();
      }}
    />
  );
}
