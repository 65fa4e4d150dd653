/*
 * Runs the reading of a photo as a small sequence of beats: 'idle', 'reading', 'reveal' and 'idle'
 * again. read fetches the new look through readPhoto, hands look and record to the maker, and
 * remembers the earlier look for undo. The effect ends the reveal by a timer, and a failure goes
 * straight back to 'idle'.
 */
import { phrase, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { xpLabel } from '@corvanta/shared/src/training/workout-summary/achievements';
import { useEffect, useState } from 'react';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { pickImages } from '#/platform/images/images';
import { readPhoto } from './readPhoto';
import { type Beat, READING_LINE_MS } from './RevuruIntro';
import { OwnerChanged } from './saveLook';
import type { Maker } from './useMaker';

const REVEAL_MS = 2600;

export interface PhotoLook {
  beat: Beat;
  /** What the latest photo has brought. */
  summary: string | null;
  /**
   * Cleared when a reading starts. It stays null when the picker is closed without a photo or the
   * owner has changed.
   */
  error: string | null;
  /** Brings the look back that the pet had before. */
  undo: () => void;
  /** "upload" asks for a photo, "profile" takes the one that the server has. */
  read: (source: 'upload' | 'profile') => Promise<void>;
}

/** Dresses the pet in the colours of a photo. */
export function usePhotoLook({ owner, look, wardrobe, setLook, keepRecord }: Maker): PhotoLook {
  const { t } = useLocalization();
  const [beat, setBeat] = useState<Beat>('idle');
  const [summary, setSummary] = useState<string | null>(null);
  const [error, setError] = useState<string | null>(null);
  // Holds the look of the first render until a photo succeeds, as useState ignores later values.
  const [before, setBefore] = useState(look);

  useEffect(() => {
    if (beat !== 'reveal') return;
    const timer = setTimeout(() => setBeat('idle'), REVEAL_MS);
    // Stops an old timer from setting 'idle' in the middle of a new reading.
    return () => clearTimeout(timer);
  }, [beat]);

  const read = async (source: 'upload' | 'profile') => {
    setError(null);
    try {
      const [picked = null] = source === 'upload' ? await pickImages() : [];
      // Leaves before the beat changes, so the last summary stays. For 'profile' picked is null as
      // well, which readPhoto takes as the photo on the server.
      if (source === 'upload' && !picked) return;
      setSummary(null);
      setBeat('reading');
      // A good answer waits for the timer, but a failure rejects at once and is shown without
      // delay.
      const [answer] = await Promise.all([
        readPhoto(owner, picked, look, wardrobe),
        // What is said meanwhile can be read to its end.
        new Promise((resolve) => setTimeout(resolve, READING_LINE_MS)),
      ]);
      const { freeCount, freeWorth } = answer;
      keepRecord(answer.record);
      setBefore(look);
      setLook(answer.look);
      const words = answer.summary ? [t(phraseFromData(answer.summary))] : [];
      if (freeCount > 0) {
        const gift =
          freeCount === 1
            ? phrase('One piece is on the house, worth {xp}.', { xp: xpLabel(freeWorth) })
            : phrase('{count} pieces are on the house, worth {xp}.', {
                count: freeCount,
                xp: xpLabel(freeWorth),
              });
        words.push(t(gift));
      }
      setSummary(words.join(' ') || null);
      setBeat('reveal');
    } catch (failure) {
      // Set before the check for OwnerChanged, so the reading ends in either case, though a
      // changed owner gets no message.
      setBeat('idle');
      if (failure instanceof OwnerChanged) return;
      setError(getErrorMessage(failure, t('That photo could not be read. Try another one.')));
      haptics.error();
    }
  };
  // Only the look goes back. The record from the server stays as the photo left it.
  const undo = () => {
    setLook(before);
    setSummary(null);
  };
  return { beat, summary, error, undo, read };
}
