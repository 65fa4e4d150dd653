import { phrase } from '@corvanta/shared/src/localization/phrase';
import { withAlpha } from '@corvanta/shared/src/share-cards/cardColours';
import type { CardLayout } from '@corvanta/shared/src/share-cards/layoutCard';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { type RefObject, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CanvasTapZone } from '../../canvas/CanvasTapZone';
import type { CardSelection } from '../../canvas/CardEditing';
import { EditableCard } from '../../canvas/EditableCard';
import { BusyOverlay } from '../../chrome/BusyOverlay';
import { DeleteTarget } from '../../chrome/DeleteTarget';
import { EditorToolRail } from '../../chrome/EditorToolRail';
import { StudioToast } from '../../chrome/StudioToast';
import { useStudioToast } from '../../chrome/useStudioToast';
import { CardFilmMaker } from '../../film/CardFilmMaker';
import type { useSlotMedia } from '../document/useSlotMedia';
import type { useVaviDocument } from '../document/useVaviDocument';
import { useCardFile } from '../output/useCardFile';
import { type AddedCard, useCardOutput } from '../output/useCardOutput';
import type { CardSubject } from '../subject/CardSubject';
import { StickerSheet } from '../trays/StickerSheet';
import { CardDock } from './CardDock';
import { CardWriting, type Writing } from './CardWriting';
import { ChromeLayer } from './ChromeLayer';
import { SlotDock } from './SlotDock';
import { StudioBar } from './StudioBar';
import { useCardActions } from './useCardActions';
import { useDescribeTool } from './useDescribeTool';
import { useDockPanel } from './useDockPanel';
import { useRailTools } from './useRailTools';
import { useStudioBack } from './useStudioBack';
import { CARD_MARGIN, RAIL_ROOM, selectionEnd, useStudioRoom } from './useStudioRoom';
import { WidgetDock } from './WidgetDock';

interface StudioProps {
  subject: CardSubject;
  look: VaviPreset;
  layout: CardLayout;
  editor: ReturnType<typeof useVaviDocument> & { document: VaviDocument };
  media: ReturnType<typeof useSlotMedia>;
  /** Chooses the colours. */
  seed: number;
  onShuffle: (seed: number) => void;
  /** The card as it was added last, which is remembered while somebody looks at other looks. */
  added: AddedCard | null;
  onAdded: (card: AddedCard) => void;
  /** Closes what is open, and says whether there was anything. */
  closeRef: RefObject<(() => boolean) | null>;
  onKept: (document: VaviDocument) => void;
  onLooks: () => void;
}

const PANEL = 'panel';

/** The card, and everything with which it is changed. */
export function Studio(props: StudioProps) {
  const { subject, look, layout, editor, media, seed, onShuffle, closeRef, onKept, onLooks } = props;
  const { added, onAdded } = props;
  const { document, edit } = editor;
  const { t } = useLocalization();
  const canvas = useRef<HostInstance>(null);
  const [selection, setSelection] = useState<CardSelection | null>(null);
  const [drag, setDrag] = useState<'none' | 'moving' | 'over'>('none');
  const [openTool, setOpenTool] = useState<string | null>(null);
  const [writing, setWriting] = useState<Writing | null>(null);
  const { toast, show } = useStudioToast();
  const room = useStudioRoom(layout);

  const select = (next: CardSelection | null) => {
    if (next?.id === selection?.id) return;
    setSelection(next);
    setOpenTool(null);
  };
  const toggleTool = (key: string) => setOpenTool(openTool === key ? null : key);
  const {
    panel,
    lift,
    style: lifted,
  } = useDockPanel({
    isOpen: openTool === PANEL,
    toggle: () => toggleTool(PANEL),
    chosenEnd: room.cardTop + selectionEnd(selection, document, layout) * room.scale,
    roomEnd: room.dockTop,
  });

  const file = useCardFile({ canvas, layout, document, seed });
  const output = useCardOutput({ document, seed, subject, file, notify: show, onKept, added, onAdded });
  const write = (id: string) => setWriting({ kind: 'widget', id });
  const actions = useCardActions({
    edit,
    pick: media.pick,
    select,
    onDrag: setDrag,
    onWrite: write,
    onWriteText: (layerId) => setWriting({ kind: 'text', layerId }),
  });
  const tools = useRailTools({
    look,
    layout,
    document,
    edit,
    openTool,
    toggleTool,
    onLooks,
    onText: () => setWriting({ kind: 'new' }),
    seed,
    onShuffle,
  });
  const describe = useDescribeTool({ look, layout, document, scale: room.scale, notify: show });
  useStudioBack(
    closeRef,
    {
      exporting: file.progress !== null,
      attaching: output.task !== null,
      textEditorOpen: writing !== null,
      flyoutOpen: openTool !== null,
      hasSelection: selection !== null,
    },
    {
      cancelRender: file.cancel,
      // What else runs takes a moment, and says so.
      waitForUpload: () =>
        output.task === 'adding' && show(t('Your card is still being added'), 'hourglass-outline'),
      closeTextEditor: () => setWriting(null),
      closeFlyouts: () => setOpenTool(null),
      clearSelection: () => select(null),
    },
  );

  return (
    <View style={styles.screen}>
      <Animated.View onLayout={room.onLayout} style={[styles.stage, room.stage, lifted]}>
        <CanvasTapZone onTap={() => select(null)} />
        {room.isMeasured && (
          <View
            style={[
              styles.card,
              {
                marginTop: room.above,
                boxShadow: `0 10px 70px ${withAlpha(layout.backgroundColor, 0.28)}`,
              },
            ]}
          >
            <EditableCard
              ref={canvas}
              layout={layout}
              document={document}
              scale={room.scale}
              seed={seed}
              phase={file.phase ?? 'full'}
              isBare={file.phase !== null}
              selection={file.phase === null ? selection : null}
              actions={actions}
              isDragging={drag !== 'none'}
              deleteLine={room.deleteLine + lift}
              onSettled={file.onSettled}
            />
          </View>
        )}
      </Animated.View>
      <ChromeLayer edge="top" visible={drag === 'none'}>
        <StudioBar {...editor} />
        <EditorToolRail tools={[...tools, ...describe]} right={room.isMeasured ? room.aside : 0} />
      </ChromeLayer>
      <ChromeLayer edge="bottom" visible={drag === 'none'}>
        {selection?.kind === 'widget' && document.widgets.has(selection.id) ? (
          <WidgetDock
            id={selection.id}
            document={document}
            edit={edit}
            select={select}
            onWrite={() => write(selection.id)}
            panel={panel}
          />
        ) : selection?.kind === 'slot' && document.photoUris[selection.id] ? (
          <SlotDock
            slotId={selection.id}
            document={document}
            edit={edit}
            onReplace={() => actions.fillSlot(selection.id)}
            onDone={() => select(null)}
            panel={panel}
          />
        ) : (
          <CardDock subject={subject} output={output} />
        )}
      </ChromeLayer>
      <StickerSheet
        visible={openTool === 'stickers'}
        document={document}
        edit={edit}
        onPlaced={(id) => select({ kind: 'widget', id })}
        onWrite={() => setWriting({ kind: 'new' })}
        onClose={() => setOpenTool(null)}
      />
      {writing && (
        <CardWriting
          writing={writing}
          layout={layout}
          document={document}
          edit={edit}
          onPlaced={(id) => select({ kind: 'widget', id })}
          onClose={() => setWriting(null)}
        />
      )}
      <StudioToast toast={toast} />
      {drag !== 'none' && <DeleteTarget over={drag === 'over'} />}
      {output.task && (
        <BusyOverlay
          title={t(BUSY[output.task])}
          progress={file.progress}
          onCancel={
            file.progress !== null ? file.cancel : output.task === 'adding' ? output.stopAdding : undefined
          }
        />
      )}
      <CardFilmMaker />
      {output.dialogs}
    </View>
  );
}

const BUSY = {
  saving: phrase('Saving your card…'),
  sharing: phrase('Getting your card ready…'),
  adding: phrase('Adding your card…'),
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000000', overflow: 'hidden' },
  stage: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  card: { marginLeft: CARD_MARGIN, marginRight: RAIL_ROOM },
});
