import type { CardLayout } from '@corvanta/shared/src/share-cards/layoutCard';
import type { PaintPhase } from '@corvanta/shared/src/share-cards/paintOrder';
import type { VaviDocument } from '@corvanta/shared/src/share-cards/VaviDocument';
import { inTime } from '@corvanta/shared/src/utils/inTime';
import { type RefObject, useCallback, useEffect, useRef, useState } from 'react';
import { loadFontFamilies } from '#/components/theme/decorativeFonts';
import { useLatest } from '#/hooks/useLatest';
import { captureAsPng } from '#/platform/capture/captureAsPng';
import { pictureKey } from '../../canvas/PhotoSlot';
import { STUDIO_FONTS } from '../../looks/studioFonts';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { nextFrame } from '#/utils/nextFrame';

/** Cards are saved in this width, however narrow the screen is. */
const SAVED_WIDTH = 1080;
/** A picture or font that neither comes nor fails must not keep a card for ever. */
const LONGEST_WAIT_MS = 10_000;

interface CapturedCard {
  layout: CardLayout;
  document: VaviDocument | null;
}

/** Takes pictures of the canvas once it shows the card alone, and all of it. */
export function useCardCapture(canvas: RefObject<unknown>, card: CapturedCard) {
  /** Null while the card is edited, with all that belongs to that. */
  const [phase, setPhase] = useState<PaintPhase | null>(null);
  const shown = useRef(phase);
  const waiting = useRef<{ phase: PaintPhase; resolve: () => void } | null>(null);
  const settled = useRef(new Set<string>());
  const onNews = useRef<(() => void) | null>(null);
  const latest = useLatest(card);
  useEffect(() => {
    shown.current = phase;
    if (waiting.current?.phase === phase) waiting.current.resolve();
  }, [phase]);

  const onSettled = useCallback((key: string) => {
    settled.current.add(key);
    onNews.current?.();
  }, []);

  const whenPicturesAreThere = useCallback(
    () =>
      new Promise<void>((resolve) => {
        const timer = setTimeout(resolve, LONGEST_WAIT_MS);
        const look = () => {
          if (!picturesOf(latest.current).every((key) => settled.current.has(key))) return;
          clearTimeout(timer);
          onNews.current = null;
          resolve();
        };
        onNews.current = look;
        look();
      }),
    [latest],
  );

  /** Resolves once the canvas shows the card so. */
  const settle = useCallback(
    async (next: PaintPhase) => {
      await new Promise<void>((resolve) => {
        waiting.current = { phase: next, resolve };
        setPhase(next);
        if (shown.current === next) resolve();
      });
      await Promise.all([whenPicturesAreThere(), whenFontsAreThere()]);
      await nextFrame();
      await nextFrame(); // the first one may still show what was there before
    },
    [whenPicturesAreThere],
  );
  const snapshot = useCallback(
    () => captureAsPng(canvas, { width: SAVED_WIDTH, height: latest.current.layout.height }),
    [canvas, latest],
  );
  const endCapture = useCallback(() => setPhase(null), []);
  return { phase, settle, snapshot, endCapture, onSettled };
}

/** On a slow connection, people may be faster than the fonts. */
const whenFontsAreThere = () =>
  // Without them the card is written in the app's own letters.
  inTime(loadFontFamilies(STUDIO_FONTS).catch(reportUnexpected), LONGEST_WAIT_MS, () => {});

const picturesOf = ({ layout, document }: CapturedCard): string[] =>
  layout.layers.flatMap(({ id, type }) => {
    if (type === 'image') return id;
    const uri = type === 'photo' && document?.videoSlot?.slotId !== id && document?.photoUris[id];
    return uri ? pictureKey(id, uri) : [];
  });
