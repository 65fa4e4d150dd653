import { inDarkAppearance } from '@corvanta/shared/src/training/exercises/drawnPictures';
import { useState } from 'react';
import { useMobileTheme } from '../theme/useMobileTheme';

interface ShownPicture {
  /** Null when there is none that can be shown. */
  address: string | null;
  /** What the picture is shown for, in either appearance: as `recyclingKey` it keeps the old one until the new one is loaded. */
  recyclingKey: string | null;
  onError: () => void;
}

/** A picture in the appearance of the app: the catalogue's drawings are there in dark, too. */
export function usePictureAddress(picture: string | null | undefined): ShownPicture {
  const { isDark } = useMobileTheme();
  const [failed, setFailed] = useState<readonly string[]>([]);
  // Without the network, the device may have the light one only.
  const wanted = picture ? [...(isDark ? [inDarkAppearance(picture)] : []), picture] : [];
  const address = wanted.find((one) => !failed.includes(one)) ?? null;
  return {
    address,
    recyclingKey: picture ?? null,
    onError: () => address !== null && setFailed([...failed, address]),
  };
}
