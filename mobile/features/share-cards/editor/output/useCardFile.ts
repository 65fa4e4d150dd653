import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import type { CardLayout } from '@corvanta/shared/src/share-cards/layoutCard';
import { IDENTITY_SLOT_TRANSFORM } from '@corvanta/shared/src/share-cards/collages/slotPicture';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { useLatest } from '#/hooks/useLatest';
import { reporter } from '#/lib/reporting/reporter';
import { LONGEST_FILM_SECONDS } from '../../film/cardFilmPage';
import {
  cancelRender,
  createRenderOp,
  isLiveRender,
  type RenderOp,
  runVideoRender,
} from '../../film/runVideoRender';
import { startVaviVideoExport, VideoExportUnsupported } from '../../film/videoExport';
import { useVaviCard } from '../../widgets/VaviCardContext';
import { type CardFile, dropCardFile, keepCardFile, removeCardFile } from '../../files/cardFiles';
import { useCardCapture } from './useCardCapture';

interface Made {
  document: VaviDocument;
  seed: number;
  card: CardContext;
  file: CardFile;
}

interface CardFileOptions {
  canvas: RefObject<unknown>;
  layout: CardLayout;
  document: VaviDocument;
  /** Of its colours. */
  seed: number;
}

/** Makes the card's picture, or its film when a clip plays on it. The same card is made only once. */
export function useCardFile({ canvas, layout, document, seed }: CardFileOptions) {
  const card = useVaviCard();
  const capture = useCardCapture(canvas, { layout, document });
  const [progress, setProgress] = useState<number | null>(null);
  const current = useRef<RenderOp | null>(null);
  const made = useRef<Made | null>(null);
  const keep = (file: CardFile) => {
    if (made.current) removeCardFile(made.current.file);
    made.current = { document, seed, card, file };
    return file;
  };

  const cancel = () => {
    if (!current.current) return;
    cancelRender(current.current);
    capture.endCapture();
    setProgress(null);
  };
  const latestCancel = useLatest(cancel);
  useEffect(
    () => () => {
      latestCancel.current();
      if (made.current) removeCardFile(made.current.file);
    },
    [latestCancel],
  );

  const makePicture = async () => {
    await capture.settle('full');
    try {
      return await keepCardFile(await capture.snapshot(), 'png');
    } finally {
      capture.endCapture();
    }
  };

  const makeFilm = async (): Promise<CardFile | null> => {
    const { videoSlot, presetId } = document;
    const slot = layout.layers.find(({ id }) => id === videoSlot?.slotId);
    if (!videoSlot || slot?.type !== 'photo') return null;
    const { slotId, uri: clipUri, durationSeconds, muted } = videoSlot;
    const op = createRenderOp();
    const files = new Map<string, CardFile>();
    const keepFile = async (bytes: Uint8Array<ArrayBuffer>, format: 'png' | 'mp4') => {
      const file = await keepCardFile(bytes, format);
      files.set(file.uri, file);
      return file.uri;
    };
    let failure: unknown = null;
    current.current = op;
    const film = await runVideoRender(op, {
      isLive: () => isLiveRender(current.current, op),
      settle: capture.settle,
      snapshot: async () => keepFile(await capture.snapshot(), 'png'),
      endCapture: capture.endCapture,
      buildRequest: (pictures) => ({
        ...pictures,
        clipUri,
        canvas: { width: layout.width, height: layout.height },
        slot: {
          ...slot.rect,
          cornerRadius: slot.borderRadius ?? 0,
          rotation: slot.rotation ?? 0,
          filter: slot.filter,
        },
        transform: document.photoTransforms[slotId] ?? IDENTITY_SLOT_TRANSFORM,
        durationSeconds,
        muted,
        keep: (bytes) => keepFile(bytes, 'mp4'),
      }),
      startExport: startVaviVideoExport,
      setProgress,
      deleteFile: (uri) => {
        const file = files.get(uri ?? '');
        if (file) dropCardFile(file);
      },
      reportFailure: (error) => {
        failure = error;
        console.warn('Vavi video export failed:', error);
        if (error instanceof VideoExportUnsupported) return;
        const tags = { feature: 'create-vavi', presetId };
        reporter.captureException(error, { tags, extra: { slotId, durationSeconds } });
      },
    });
    if (failure) throw failure;
    return files.get(film ?? '') ?? null;
  };

  return {
    phase: capture.phase,
    onSettled: capture.onSettled,
    /** From 0 to 1 while a film is made. */
    progress,
    cancel,
    /** Whether the film will be shorter than its clip. */
    isCut: (document.videoSlot?.durationSeconds ?? 0) > LONGEST_FILM_SECONDS + 0.1,
    /** Null when somebody has given it up. */
    makeFile: async (): Promise<CardFile | null> => {
      const known = made.current;
      if (known?.document === document && known.seed === seed && known.card === card) return known.file;
      const file = await (document.videoSlot ? makeFilm() : makePicture());
      return file && keep(file);
    },
  };
}
