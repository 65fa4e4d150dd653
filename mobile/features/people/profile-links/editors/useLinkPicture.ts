import type { CreatorProfileLink } from '@corvanta/shared/src/people/profile/CreatorProfileLink';
import { useState } from 'react';
import { usePendingPicture } from '../../pictures/usePendingPicture';

type Pictured = Pick<CreatorProfileLink, 'thumbnail' | 'removeThumbnail'>;

/** A link's picture while it is edited: the stored one, a new one, or none. */
export function useLinkPicture(
  { thumbnail, removeThumbnail }: Pictured,
  aspect: [number, number],
  onEdit: () => void,
) {
  const picture = usePendingPicture('profile-links', aspect);
  const [isRemoved, setRemoved] = useState(false);
  const stored = isRemoved ? undefined : thumbnail;
  return {
    uri: picture.uri ?? stored?.fileUrl,
    isSending: picture.isSending,
    async pick() {
      if (!(await picture.pick())) return;
      setRemoved(false);
      onEdit();
    },
    remove() {
      picture.forget();
      setRemoved(true);
      onEdit();
    },
    /** Rejects when a new picture could not be sent. */
    async whenSent(): Promise<Pictured> {
      const held = (await picture.whenSent()) ?? stored;
      return held?.mediaAssetId
        ? { thumbnail: held, removeThumbnail: false }
        : { thumbnail: undefined, removeThumbnail: Boolean(thumbnail) || removeThumbnail === true };
    },
  };
}
