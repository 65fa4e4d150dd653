import { Image } from '#/components/image/Image';
import { mascotFor } from '#/features/account/physiology/mascotFor';
import { useUserSetting } from '#/lib/session/userSettings';
import type { PicturesByMascot } from './PicturesByMascot';

interface MascotPictureProps {
  pictures: PicturesByMascot;
  name: string;
  size: number;
}

/** A scene with the signed-in person's mascot. Without one of this name its place stays empty. */
export function MascotPicture({ pictures, name, size }: MascotPictureProps) {
  const gender = useUserSetting('gender');
  return <Image source={pictures[mascotFor(gender)][name] ?? null} style={{ width: size, height: size }} />;
}
