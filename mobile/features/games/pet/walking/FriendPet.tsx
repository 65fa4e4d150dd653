import { useEffect, useState } from 'react';
import { Icon } from '#/components/type/Icon';
import { findFriendPicture } from './friendPictures';
import { WalkingPicture } from './WalkingPicture';

interface FriendPetProps {
  /** Null walks as everybody's pet begins. */
  url: string | null;
  height: number;
  /** The friend's own colour. */
  band: string;
}

/** A friend's pet in exactly the clothes that it was given. */
export function FriendPet({ url, height, band }: FriendPetProps) {
  const [found, setFound] = useState<{ url: string | null; address: string | null }>();
  useEffect(() => {
    let isWanted = true;
    const show = (address: string | null) => isWanted && setFound({ url, address });
    findFriendPicture(url, band).then(show, () => show(null));
    return () => {
      isWanted = false;
    };
  }, [band, url]);
  if (!found || found.url !== url) return null;
  if (!found.address) return <Icon name="walk" size={height} color={band} />;
  return <WalkingPicture source={{ uri: found.address }} height={height} />;
}
