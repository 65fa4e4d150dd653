import { type CardLayout, SCRIM_Z_INDEX } from '@corvanta/shared/src/share-cards/layoutCard';
import { isPaintedIn, type PaintPhase } from '@corvanta/shared/src/share-cards/paintOrder';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviLayer } from '@corvanta/shared/src/share-cards/VaviPreset';
import { memo, type ReactNode, type Ref } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { widgetTemplates } from '../stickers/widgetTemplates';
import { LookLayer } from '../widgets/LookLayer';
import { CanvasTapZone } from './CanvasTapZone';
import type { CardEditing } from './CardEditing';
import { CollageScrimOverlay } from './CollageScrimOverlay';
import { EditableWidgets } from './EditableWidgets';
import { PhotoSlot } from './PhotoSlot';
import { PlacedWidget } from './PlacedWidget';
import { TextTouch } from './TextTouch';

interface CardCanvasProps {
  ref?: Ref<HostInstance>;
  layout: CardLayout;
  document: VaviDocument;
  /** On-screen points for each unit of the card. */
  scale: number;
  phase?: PaintPhase;
  /** Leaves out all that is no part of the card, such as the places for photos. */
  isBare?: boolean;
  /** Chooses the gradients of empty slots. */
  seed?: number;
  /** Without it the card is only drawn. */
  editing?: CardEditing | null;
  /** Hears of each picture that is there, or can't be had. */
  onSettled?: ((key: string) => void) | undefined;
}

const NOBODY = () => {};

/** A share card, for whatever stands in the `VaviCardContext`. */
export const CardCanvas = memo(function CardCanvas({
  ref,
  layout,
  document,
  scale,
  phase = 'full',
  isBare = false,
  seed = 0,
  editing = null,
  onSettled = NOBODY,
}: CardCanvasProps) {
  const { width, height, backgroundColor, layers, scrim } = layout;
  const { videoSlot, photoUris, photoStyles, photoTransforms, texts, presetId } = document;
  // Whole points, or a saved card would have a pale edge.
  const size = { width: Math.round(width * scale), height: Math.round(height * scale) };
  const clipIndex = layers.findIndex(({ id }) => id === videoSlot?.slotId);
  const clip = layers[clipIndex] && { zIndex: layers[clipIndex].zIndex, index: clipIndex };
  const isHidden = (zIndex: number, index: number) => !isPaintedIn(phase, { zIndex, index }, clip);

  const drawLayer = (layer: VaviLayer) => {
    const { id } = layer;
    if (layer.type !== 'photo')
      return <LookLayer layer={layer} scale={scale} texts={texts} onSettled={onSettled} />;
    return (
      <PhotoSlot
        layer={layer}
        scale={scale}
        presetId={presetId}
        uri={photoUris[id]}
        photoStyle={photoStyles[id]}
        transform={photoTransforms[id]}
        clip={videoSlot?.slotId === id ? videoSlot : null}
        seed={seed}
        isBare={isBare}
        isSelected={editing?.selection?.kind === 'slot' && editing.selection.id === id}
        actions={editing?.actions ?? null}
        onSettled={onSettled}
      />
    );
  };
  const drawn = layers.map((layer, index) => ({
    zIndex: layer.zIndex,
    content: (
      <Sheet key={layer.id} isHidden={isHidden(layer.zIndex, index)}>
        {drawLayer(layer)}
      </Sheet>
    ),
  }));
  const isAbove = ({ zIndex }: { zIndex: number }) => zIndex >= SCRIM_Z_INDEX;
  const lastIndex = layers.length;
  return (
    <View
      ref={ref}
      collapsable={false}
      testID="card"
      style={[size, phase !== 'above' && { backgroundColor }, styles.canvas]}
    >
      <View style={styles.look}>
        {editing && <CanvasTapZone onTap={() => editing.actions.select(null)} />}
        {drawn.filter((one) => !isAbove(one)).map(({ content }) => content)}
        <Sheet isHidden={isHidden(SCRIM_Z_INDEX, lastIndex)}>
          <CollageScrimOverlay scrim={scrim} />
        </Sheet>
        {drawn.filter(isAbove).map(({ content }) => content)}
        {editing &&
          layers.map(
            (layer) =>
              layer.type === 'text' &&
              layer.editable && (
                <TextTouch key={layer.id} layer={layer} scale={scale} onEdit={editing.actions.onWriteText} />
              ),
          )}
      </View>
      <Sheet isHidden={isHidden(Infinity, lastIndex)} isOpen={editing?.isDragging}>
        {editing ? (
          <EditableWidgets
            widgets={document.widgets}
            width={width}
            height={height}
            scale={scale}
            editing={editing}
          />
        ) : (
          [...document.widgets].map(([id, widget]) => {
            const template = widgetTemplates.find((one) => one.id === widget.templateId);
            return template && <PlacedWidget key={id} widget={widget} template={template} scale={scale} />;
          })
        )}
      </Sheet>
    </View>
  );
});

/** A part of the card. Hidden ones stay, or their pictures would have to be loaded anew. */
const Sheet = ({ isHidden, isOpen, children }: SheetProps) => (
  <View style={[styles.sheet, isOpen && styles.open, isHidden && styles.hidden]}>{children}</View>
);

interface SheetProps {
  isHidden: boolean;
  /** Shows what lies over the card's edges. */
  isOpen?: boolean | undefined;
  children: ReactNode;
}

const styles = StyleSheet.create({
  canvas: { overflow: 'visible' },
  look: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  sheet: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  open: { overflow: 'visible' },
  hidden: { opacity: 0 },
});
