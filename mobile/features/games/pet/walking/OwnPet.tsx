import { useExternalStore } from '#/lib/stores/useExternalStore';
import starter from '../starter.png';
import { myRevuruPicture } from '../myRevuru';
import { WalkingPicture } from './WalkingPicture';

/** The person's own pet, or the one that everybody begins with. */
export function OwnPet({ height }: { height: number }) {
  const address = useExternalStore(myRevuruPicture);
  if (address === undefined) return null;
  return <WalkingPicture source={address ? { uri: address } : starter} height={height} />;
}
