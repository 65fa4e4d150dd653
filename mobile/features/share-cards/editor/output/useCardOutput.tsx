import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import { useState } from 'react';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reporter } from '#/lib/reporting/reporter';
import { savedPlace, saveToPhotoLibrary } from '#/platform/images/photoLibrary';
import { openAppSettings } from '#/platform/links/appSettings';
import { shareFile } from '#/platform/share/share';
import type { StudioToastState } from '../../chrome/useStudioToast';
import type { CardSubject } from '../subject/CardSubject';
import { addCard } from './addCard';
import type { CardFile } from './cardFiles';

interface CardOutputOptions {
  document: VaviDocument;
  subject: CardSubject;
  /** Makes the card's file, or null when somebody has stopped it. */
  makeFile: (document: VaviDocument) => Promise<CardFile | null>;
  notify: (message: string, icon?: StudioToastState['icon']) => void;
  /** The card is safe: nobody needs to be asked before it is left. */
  onKept: (document: VaviDocument) => void;
}

/** Saves, shares and adds the card. Each asks for its file, which is made once for each state of the card. */
export function useCardOutput({ document, subject, makeFile, notify, onKept }: CardOutputOptions) {
  const { t } = useLocalization();
  const { guard } = useSubmitGuard();
  const [task, setTask] = useState<'saving' | 'sharing' | 'adding' | null>(null);
  const [isRefused, setRefused] = useState(false);
  const [added, setAdded] = useState<VaviDocument | null>(null);

  const run = (name: NonNullable<typeof task>, use: (file: CardFile) => Promise<void>) =>
    guard(async () => {
      setTask(name);
      try {
        const file = await makeFile(document);
        if (file) await use(file);
      } catch (failure) {
        reporter.captureException(failure, { tags: { feature: 'create-vavi', task: name } });
        haptics.error();
        const fallback = t('That didn’t work. Please try again.');
        notify(name === 'adding' ? getErrorMessage(failure, fallback) : fallback, 'alert-circle');
      } finally {
        setTask(null);
      }
    });

  const finish = (message: string | null) => {
    haptics.success();
    onKept(document);
    if (message) notify(message);
  };

  return {
    task,
    isAdded: added === document,
    save: () =>
      run('saving', async (file) => {
        if (!(await saveToPhotoLibrary(file))) return setRefused(true);
        finish(savedPlace === 'photos' ? t('Saved to your photos') : t('Saved to your downloads'));
      }),
    share: () =>
      run('sharing', async (file) => {
        const shared = await shareFile(file, t('Share your card'));
        finish(shared === 'download' ? t('Saved to your downloads') : null);
      }),
    add: () =>
      run('adding', async (file) => {
        await addCard(file, subject);
        setAdded(document);
        finish(subject.kind === 'workout' ? t('Added to your workout') : t('Added to your activity'));
      }),
    dialogs: (
      <ConfirmDialog
        open={isRefused}
        title={t('Permission needed')}
        description={t('Allow photo access in Settings to save your card.')}
        confirmText={t('Settings')}
        onConfirm={() => {
          setRefused(false);
          void openAppSettings?.();
        }}
        onClose={() => setRefused(false)}
      />
    ),
  };
}
