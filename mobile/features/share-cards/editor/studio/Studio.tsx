import { withAlpha } from '@corvanta/shared/src/share-cards/cardColours';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import type { CardLayout } from '@corvanta/shared/src/share-cards/layoutCard';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviPreset } from '@corvanta/shared/src/share-cards/VaviPreset';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGoBack } from '#/components/header/ScreenHeaderButton';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CanvasTapZone } from '../../canvas/CanvasTapZone';
import type { CardSelection } from '../../canvas/CardEditing';
import { EditableCard } from '../../canvas/EditableCard';
import { DOCK_HEIGHT } from '../../chrome/BottomEditDock';
import { BusyOverlay } from '../../chrome/BusyOverlay';
import { DELETE_TARGET_HEIGHT, DeleteTarget } from '../../chrome/DeleteTarget';
import { editorBackAction } from '../../chrome/editorBackAction';
import { EditorToolRail } from '../../chrome/EditorToolRail';
import { StudioIconButton } from '../../chrome/StudioIconButton';
import { StudioToast } from '../../chrome/StudioToast';
import { useStudioToast } from '../../chrome/useStudioToast';
import type { useSlotMedia } from '../document/useSlotMedia';
import type { useVaviDocument } from '../document/useVaviDocument';
import { keepCardFile } from '../output/cardFiles';
import { useCardCapture } from '../output/useCardCapture';
import { useCardOutput } from '../output/useCardOutput';
import type { CardSubject } from '../subject/CardSubject';
import { StickerSheet } from '../trays/StickerSheet';
import { CardDock } from './CardDock';
import { ChromeLayer } from './ChromeLayer';
import { SlotDock } from './SlotDock';
import { useCardActions } from './useCardActions';
import { useRailTools } from './useRailTools';
import { WidgetDock } from './WidgetDock';

interface StudioProps {
  subject: CardSubject;
  look: VaviPreset;
  layout: CardLayout;
  editor: ReturnType<typeof useVaviDocument> & { document: VaviDocument };
  media: ReturnType<typeof useSlotMedia>;
  /** Closes what is open, and says whether there was anything. */
  closeRef: RefObject<(() => boolean) | null>;
  onKept: (document: VaviDocument) => void;
  onLooks: () => void;
}

const TOP_BAR = 52;
/** The rail, with its distance from the card and from the edge. */
const RAIL_ROOM = 64;
/** Free beside the card. */
const MARGIN = spacing.md;

/** The card, and everything with which it is changed. */
export function Studio(props: StudioProps) {
  const { subject, look, layout, editor, media, closeRef, onKept, onLooks } = props;
  const { document, edit, undo, redo, canUndo, canRedo } = editor;
  const { t } = useLocalization();
  const insets = useSafeAreaInsets();
  const goBack = useGoBack();
  const canvas = useRef<HostInstance>(null);
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const [selection, select] = useState<CardSelection | null>(null);
  const [drag, setDrag] = useState<'none' | 'moving' | 'over'>('none');
  const [openTool, setOpenTool] = useState<string | null>(null);
  const [seed, setSeed] = useState(0);
  const { toast, show } = useStudioToast();

  const capture = useCardCapture(canvas, { layout, document });
  const output = useCardOutput({
    document,
    subject,
    notify: show,
    onKept,
    makeFile: async () => {
      await capture.settle('full');
      try {
        return await keepCardFile(await capture.snapshot(), 'png');
      } finally {
        capture.endCapture();
      }
    },
  });
  const actions = useCardActions({
    edit,
    pick: media.pick,
    select,
    onDrag: setDrag,
    editWidget: () => {},
    editText: () => {},
  });

  const tools = useRailTools({
    look,
    layout,
    document,
    edit,
    openTool,
    setOpenTool,
    onLooks,
    onShuffle: setSeed,
  });

  const inStage = { width: room.width - RAIL_ROOM - MARGIN, height: room.height };
  const fit = Math.min(inStage.width / layout.width, inStage.height / layout.height);
  const scale = Math.floor(layout.width * fit) / layout.width;
  const size = { width: layout.width * scale, height: layout.height * scale };
  const top = insets.top + TOP_BAR;
  const cardTop = top + (room.height - size.height) / 2;
  const dockTop = top + room.height;

  useEffect(() => {
    closeRef.current = () => {
      const action = editorBackAction({
        exporting: false,
        attaching: output.task === 'adding',
        textEditorOpen: false,
        flyoutOpen: openTool !== null,
        hasSelection: selection !== null,
      });
      switch (action) {
        case 'cancelRender':
          return true;
        case 'waitForUpload':
          show(t('Your card is still being added'), 'hourglass-outline');
          return true;
        case 'closeTextEditor':
          return true;
        case 'closeFlyouts':
          setOpenTool(null);
          return true;
        case 'clearSelection':
          select(null);
          return true;
        case 'leaveCard':
          return false;
      }
    };
    return () => {
      closeRef.current = null;
    };
  });

  return (
    <View style={styles.screen}>
      <View
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}
        style={[styles.stage, { top, bottom: DOCK_HEIGHT + insets.bottom + spacing.md }]}
      >
        <CanvasTapZone onTap={() => select(null)} />
        {room.width > 0 && (
          <View
            style={[styles.card, { boxShadow: `0 10px 70px ${withAlpha(layout.backgroundColor, 0.28)}` }]}
          >
            <EditableCard
              ref={canvas}
              layout={layout}
              document={document}
              scale={scale}
              seed={seed}
              phase={capture.phase ?? 'full'}
              isBare={capture.phase !== null}
              selection={capture.phase === null ? selection : null}
              actions={actions}
              deleteLine={dockTop + DOCK_HEIGHT - DELETE_TARGET_HEIGHT - cardTop}
              onSettled={capture.onSettled}
            />
          </View>
        )}
      </View>
      <ChromeLayer edge="top" visible={drag === 'none'}>
        <View style={[styles.bar, { top: insets.top }]}>
          <StudioIconButton
            icon="chevron-back"
            iconSize={24}
            surface="bare"
            accessibilityLabel={t('Back')}
            onPress={goBack}
          />
          <StudioIconButton
            icon="arrow-undo"
            surface="bare"
            disabled={!canUndo}
            accessibilityLabel={t('Undo')}
            onPress={undo}
          />
          <StudioIconButton
            icon="arrow-redo"
            surface="bare"
            disabled={!canRedo}
            accessibilityLabel={t('Redo')}
            onPress={redo}
          />
        </View>
        <EditorToolRail tools={tools} />
      </ChromeLayer>
      <ChromeLayer edge="bottom" visible={drag === 'none'}>
        {selection?.kind === 'widget' && document.widgets.has(selection.id) ? (
          <WidgetDock id={selection.id} document={document} edit={edit} select={select} />
        ) : selection?.kind === 'slot' && document.photoUris[selection.id] ? (
          <SlotDock
            slotId={selection.id}
            document={document}
            edit={edit}
            onReplace={() => actions.fillSlot(selection.id)}
            onDone={() => select(null)}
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
        onClose={() => setOpenTool(null)}
      />
      <StudioToast toast={toast} />
      {drag !== 'none' && <DeleteTarget over={drag === 'over'} />}
      {output.task && <BusyOverlay title={t(BUSY[output.task])} />}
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
  stage: { position: 'absolute', left: 0, right: 0, justifyContent: 'center', alignItems: 'center' },
  card: { marginLeft: MARGIN, marginRight: RAIL_ROOM },
  bar: {
    position: 'absolute',
    left: spacing.xs,
    height: TOP_BAR,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
  },
});
