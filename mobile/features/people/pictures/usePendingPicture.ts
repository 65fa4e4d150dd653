import type { MediaAsset } from '@corvanta/shared/src/media/MediaAsset';
import { useRef, useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { uploadPicture } from '#/lib/media/uploadPicture';
import { pickImages } from '#/platform/images/images';

/** A picture that is sent as soon as it is chosen. Saving waits for it. */
export function usePendingPicture(uploadDirectory: string, aspect: [width: number, height: number]) {
  const { t } = useLocalization();
  const [uri, setUri] = useState<string | null>(null);
  const [isSending, setSending] = useState(false);
  const sending = useRef<Promise<MediaAsset> | null>(null);
  const forget = () => {
    sending.current = null;
    setUri(null);
    setSending(false);
  };
  return {
    /** On the device, to show it at once. */
    uri,
    isSending,
    forget,
    /** Whether one was chosen. */
    async pick(): Promise<boolean> {
      const [picked] = await pickImages({ aspect });
      if (!picked) return false;
      const upload = uploadPicture(picked, uploadDirectory);
      const isCurrent = () => sending.current === upload;
      sending.current = upload;
      setUri(picked.uri);
      setSending(true);
      upload.then(
        () => isCurrent() && setSending(false),
        () => {
          if (!isCurrent()) return;
          forget();
          toast.error(t('The picture could not be sent'), t('Choose it again, or save without it.'));
        },
      );
      return true;
    },
    /** Null when none was chosen. Rejects when it could not be sent, which the person has been told by then. */
    whenSent: () => Promise.resolve(sending.current),
  };
}
