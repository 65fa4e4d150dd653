import { DEFAULT_PHOTO_STYLE } from '@corvanta/shared/src/share-cards/photoStyle';
import { buildPhotoCopies } from '@corvanta/shared/src/share-cards/collages/slotPicture';
import type { VaviPhotoStyle } from '@corvanta/shared/src/share-cards/VaviDocument';
import { StyleSheet } from 'react-native';
import { CapturedImage } from '#/platform/capture/CapturedImage';
import { FilteredPicture } from '#/platform/capture/FilteredPicture';
import { useSmallCopy } from './useSmallCopy';

export interface PictureSize {
  width: number;
  height: number;
}

interface SlotPictureProps {
  uri: string;
  style: VaviPhotoStyle | undefined;
  /** Only where `FilteredPicture` is needed for it. */
  filter: string | undefined;
  /** Of the slot, in points. */
  width: number;
  height: number;
  onSize: (size: PictureSize) => void;
  onSettled: () => void;
  onFail: (error: string) => void;
}

/** A photo with its effects. It covers its parent. */
export function SlotPicture({
  uri,
  style = DEFAULT_PHOTO_STYLE,
  filter,
  width,
  height,
  onSize,
  onSettled,
  onFail,
}: SlotPictureProps) {
  const copies = buildPhotoCopies(style, width, height);
  const isBlurred = copies.length > 1;
  // A large photo that is drawn 25 times stalls a phone, and nobody sees its details.
  const small = useSmallCopy(isBlurred ? uri : null);
  const told = {
    onLoad: (size: PictureSize) => {
      onSize({ width: size.width, height: size.height });
      onSettled();
    },
    onError: (error: string) => {
      onFail(error);
      onSettled();
    },
  };
  const shown = (isBlurred && small) || uri;
  if (filter && FilteredPicture)
    return <FilteredPicture uri={shown} copies={copies} filter={filter} {...told} />;
  // The copies' edges stay outside.
  const bleed = Math.max(...copies.map(({ dx, dy }) => Math.max(Math.abs(dx), Math.abs(dy))));
  return copies.map(({ dx, dy }, index) => (
    <CapturedImage
      key={index}
      source={{ uri: shown }}
      contentFit="cover"
      style={[
        styles.picture,
        { top: dy - bleed, bottom: -dy - bleed, left: dx - bleed, right: -dx - bleed },
        // So each copy has the same part in what is seen.
        { opacity: 1 / (index + 1) },
      ]}
      {...(index === 0 && told)}
    />
  ));
}

const styles = StyleSheet.create({ picture: { position: 'absolute', pointerEvents: 'none' } });
