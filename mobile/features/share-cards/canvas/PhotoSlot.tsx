import { gradientForSlot } from '@corvanta/shared/src/share-cards/collages/slotGradients';
import { coverSize, IDENTITY_SLOT_TRANSFORM } from '@corvanta/shared/src/share-cards/collages/slotPicture';
import type {
  VaviPhotoStyle,
  VaviSlotTransform,
  VaviVideoSlot,
} from '@corvanta/shared/src/share-cards/VaviDocument';
import type { VaviPhotoLayer } from '@corvanta/shared/src/share-cards/VaviPreset';
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { PressTarget } from '#/components/press/PressTarget';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { CardActions } from './CardEditing';
import { FilteredPicture } from '#/platform/capture/FilteredPicture';
import { MovableInSlot } from './MovableInSlot';
import { reportPhotoImageError } from './reportPhotoImageError';
import { SelectionFrame } from './SelectionFrame';
import { SlotPlaceholder } from './SlotPlaceholder';
import { type PictureSize, SlotPicture } from './SlotPicture';
import { SlotVideo } from './SlotVideo';

interface PhotoSlotProps {
  layer: VaviPhotoLayer;
  /** On-screen points for each unit of the card. */
  scale: number;
  presetId: string;
  /** Of its photo or clip. */
  uri: string | undefined;
  photoStyle: VaviPhotoStyle | undefined;
  transform: VaviSlotTransform | undefined;
  /** The card's clip, if it plays here. */
  clip: VaviVideoSlot | null;
  /** Chooses the gradient of an empty slot. */
  seed: number;
  /** Nothing may show that is no part of the card. */
  isBare: boolean;
  isSelected: boolean;
  actions: CardActions | null;
  onSettled: (key: string) => void;
}

/** What a slot's picture is known by when it says that it is there. */
export const pictureKey = (slotId: string, uri: string) => `${slotId} ${uri}`;

/** A place for a photo or a clip. */
export const PhotoSlot = memo(function PhotoSlot({
  layer,
  scale,
  presetId,
  uri,
  photoStyle,
  transform = IDENTITY_SLOT_TRANSFORM,
  clip,
  seed,
  isBare,
  isSelected,
  actions,
  onSettled,
}: PhotoSlotProps) {
  const { t } = useLocalization();
  const [picture, setPicture] = useState<(PictureSize & { uri: string }) | null>(null);
  const { id, rect, borderRadius = 0, rotation, opacity, filter } = layer;
  const width = rect.width * scale;
  const height = rect.height * scale;
  const place: ViewStyle = {
    position: 'absolute',
    left: rect.x * scale,
    top: rect.y * scale,
    width,
    height,
    ...(rotation && { transform: [{ rotate: `${rotation}deg` }] }),
    ...(opacity !== undefined && { opacity }),
  };
  const cover = coverSize(picture?.uri === uri ? picture : null, rect);
  const onSize = (size: PictureSize) => uri && setPicture({ ...size, uri });
  const isFilteredAlone = uri !== undefined && !clip && FilteredPicture !== null;
  const gradient = gradientForSlot(id, seed);
  const ownLabel = layer.label && t(layer.label);
  return (
    <View style={place}>
      <View
        style={[
          styles.window,
          { borderRadius: borderRadius * scale },
          filter && !isFilteredAlone && { filter },
        ]}
      >
        {uri ? (
          <MovableInSlot
            transform={transform}
            cover={cover}
            slot={rect}
            scale={scale}
            onMove={isSelected && actions ? (moved) => actions.moveInSlot(id, moved) : null}
          >
            {clip ? (
              <SlotVideo uri={clip.uri} isHeard={isSelected && !clip.muted} />
            ) : (
              <SlotPicture
                uri={uri}
                style={photoStyle}
                filter={isFilteredAlone ? filter : undefined}
                width={width}
                height={height}
                onSize={onSize}
                onSettled={() => onSettled(pictureKey(id, uri))}
                onFail={(error) => reportPhotoImageError(presetId, id, uri, photoStyle, error)}
              />
            )}
          </MovableInSlot>
        ) : (
          !layer.hasArt && <LinearGradient {...gradient} style={StyleSheet.absoluteFill} />
        )}
        {!uri && !isBare && (
          <SlotPlaceholder
            align={layer.placeholderAlign ?? (layer.hasArt ? 'bottom' : 'center')}
            label={ownLabel}
            width={width}
          />
        )}
      </View>
      {actions && !isSelected && (
        <PressTarget
          accessibilityRole="button"
          accessibilityLabel={uri ? (clip ? t('Your clip') : t('Your photo')) : t('Add a photo')}
          onPress={() => (uri ? actions.select({ kind: 'slot', id }) : actions.fillSlot(id))}
          style={StyleSheet.absoluteFill}
        />
      )}
      {isSelected && !isBare && <SelectionFrame inset={2} radius={Math.max(0, borderRadius * scale - 2)} />}
    </View>
  );
});

const styles = StyleSheet.create({ window: { ...StyleSheet.absoluteFill, overflow: 'hidden' } });
