import type { Pix } from '@corvanta/shared/src/games/pets/pix';
import { toScreenPng } from '@corvanta/shared/src/games/pets/screenPng';
import { bytesToBase64 } from '@corvanta/shared/src/utils/bytesToBase64';
import { useEffect, useState } from 'react';
import { PixelRatio } from 'react-native';
import { Image } from '#/components/image/Image';

/** The largest whole number of the screen's own pixels for each of the picture's, so that none is blurred. */
export const sharpScale = (points: number, pixels: number) =>
  Math.max(1, Math.floor((points * PixelRatio.get()) / pixels));

export const toAddress = async (picture: Pix, scale: number) =>
  `data:image/png;base64,${bytesToBase64(await toScreenPng(picture, scale))}`;

interface PixPictureProps {
  picture: Pix;
  /** As `sharpScale` says. */
  scale: number;
}

/** A small picture, enlarged pixel by pixel. The one before stays until the next is ready. */
export function PixPicture({ picture, scale }: PixPictureProps) {
  const [shown, setShown] = useState<{ address: string; width: number; height: number }>();
  useEffect(() => {
    let isWanted = true;
    const points = scale / PixelRatio.get();
    void toAddress(picture, scale).then((address) => {
      if (isWanted) setShown({ address, width: picture.w * points, height: picture.h * points });
    });
    return () => {
      isWanted = false;
    };
  }, [picture, scale]);
  if (!shown) return null;
  const { address, ...size } = shown;
  return <Image source={{ uri: address }} contentFit="fill" style={size} />;
}
