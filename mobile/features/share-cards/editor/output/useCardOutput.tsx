import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import { useRef, useState } from 'react';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reporter } from '#/lib/reporting/reporter';
import { savedPlace, saveToPhotoLibrary } from '#/platform/images/photoLibrary';
import { openAppSettings } from '#/platform/links/appSettings';
import { shareFile } from '#/platform/share/share';
import { LONGEST_FILM_SECONDS } from '../../film/cardFilmPage';
import { VideoExportUnsupported } from '../../film/videoExport';
import type { StudioToastState } from '../../chrome/useStudioToast';
import type { CardSubject } from '../subject/CardSubject';
import { addCard } from './addCard';
import type { CardFile } from '../../files/cardFiles';
import type { useCardFile } from './useCardFile';

interface CardOutputOptions {
  document: VaviDocument;
  seed: number;
  subject: CardSubject;
  file: Pick<ReturnType<typeof useCardFile>, 'makeFile' | 'isCut'>;
  notify: (message: string, icon?: StudioToastState['icon']) => void;
  /** The card is safe: nobody needs to be asked before it is left. */
  onKept: (document: VaviDocument) => void;
  added: AddedCard | null;
  onAdded: (card: AddedCard) => void;
}

export interface AddedCard {
  document: VaviDocument;
  seed: number;
}

/** Saves, shares and adds the card. Each asks for its file, which is made once for each state of the card. */
export function useCardOutput(options: CardOutputOptions) {
  const { document, seed, subject, file: card, notify, onKept, added, onAdded } = options;
  const { t } = useLocalization();
  const { guard } = useSubmitGuard();
  const [task, setTask] = useState<'saving' | 'sharing' | 'adding' | null>(null);
  const [isRefused, setRefused] = useState(false);
  const adding = useRef<AbortController>(null);

  const run = (name: NonNullable<typeof task>, use: (file: CardFile) => Promise<void>) =>
    guard(async () => {
      setTask(name);
      try {
        const file = await card.makeFile();
        if (file) await use(file);
      } catch (failure) {
        if (adding.current?.signal.aborted) return; // the card stays as it is
        reporter.captureException(failure, { tags: { feature: 'create-vavi', task: name } });
        haptics.error();
        const fallback =
          failure instanceof VideoExportUnsupported
            ? t('This device can’t make films yet. A system update may help.')
            : t('That didn’t work. Please try again.');
        notify(name === 'adding' ? getErrorMessage(failure, fallback) : fallback, 'alert-circle');
      } finally {
        adding.current = null;
        setTask(null);
      }
    });

  const finish = (message: string | null) => {
    haptics.success();
    onKept(document);
    if (card.isCut) {
      notify(t('Your film has the first {count} seconds', { count: LONGEST_FILM_SECONDS }), 'cut-outline');
    } else if (message) notify(message);
  };

  return {
    task,
    isAdded: added?.document === document && added.seed === seed,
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
        adding.current = new AbortController();
        await addCard(file, subject, adding.current.signal);
        onAdded({ document, seed });
        finish(subject.kind === 'workout' ? t('Added to your workout') : t('Added to your activity'));
      }),
    stopAdding: () => adding.current?.abort(),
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
