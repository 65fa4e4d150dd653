import { useState } from 'react';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages } from '#/platform/images/images';
import { compressVideo } from '#/platform/video/compressVideo';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { sendVideo } from '../../store/sending';

export interface VideoSending {
  /** Null while no film is made ready. */
  progress: number | null;
}

/** Picks a film, makes it small, and hands it to the conversation, which sends it like any message. */
export function useVideoSending() {
  const { t } = useLocalization();
  const [progress, setProgress] = useState<number | null>(null);
  const pick = async (conversationId: string) => {
    try {
      const [picked] = await pickImages({ withVideos: 'only' });
      if (!picked) return;
      setProgress(0);
      const uri = await compressVideo(picked.uri, setProgress);
      const named = /\.\w+$/.test(uri) ? uri : `${uri}#${picked.fileName ?? 'film.mp4'}`;
      sendVideo(conversationId, named, picked.durationSeconds ?? 0);
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('The video could not be prepared'));
    } finally {
      setProgress(null);
    }
  };
  return { progress, pick };
}
