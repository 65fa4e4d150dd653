import { isStoryVideo, isVaviMedia } from '@corvanta/shared/src/media/storyMedia';
import type { StoryViewerFrame } from '@corvanta/shared/src/people/stories/storyFrames';
import { useState } from 'react';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { savedPlace } from '#/platform/images/photoLibrary';
import { openAppSettings } from '#/platform/links/appSettings';
import { saveStoryMedia } from '../data/saveStoryMedia';

type Outcome = 'saved' | 'refused' | 'failed';

/** Keeps the frame on show among the owner's photos, and tells what became of it. `onDone` runs when they have read that. */
export function useStorySave(
  { media }: StoryViewerFrame,
  capture: () => Promise<Uint8Array<ArrayBuffer>>,
  onDone: () => void,
) {
  const { t } = useLocalization();
  const { guard, isBusy } = useSubmitGuard();
  const [outcome, setOutcome] = useState<Outcome | null>(null);
  const close = () => {
    setOutcome(null);
    onDone();
  };
  const save = () =>
    guard(async () => {
      // A video can't be drawn, and what the studio has made has its figures in it.
      const isComposed = !isStoryVideo(media) && !isVaviMedia(media);
      try {
        setOutcome((await saveStoryMedia(media, isComposed ? capture : undefined)) ? 'saved' : 'refused');
      } catch {
        setOutcome('failed');
      }
    });
  const dialogs = (
    <>
      <AlertDialog
        open={outcome === 'saved' || outcome === 'failed'}
        title={outcome === 'failed' ? t('Couldn’t save') : t('Saved')}
        description={
          outcome === 'failed'
            ? t('We couldn’t save your story. Please try again.')
            : savedPlace === 'photos'
              ? t('Your story was saved to your photos.')
              : t('Your story is among your downloads.')
        }
        onClose={close}
      />
      <ConfirmDialog
        open={outcome === 'refused'}
        title={t('Permission needed')}
        description={t('Allow photo access in Settings to save your story.')}
        confirmText={t('Settings')}
        onConfirm={() => {
          close();
          void openAppSettings?.();
        }}
        onClose={close}
      />
    </>
  );
  return { save, isSaving: isBusy, dialogs };
}
