import {
  liveTopPhoto,
  type SquadTopPhoto,
  type SquadWidgetSnapshot,
} from '@corvanta/shared/src/people/squads/squadWidget';
import { useEffect, useState } from 'react';

/** Timers count no further than 25 days. */
const LONGEST_MS = 2_000_000_000;

/** The photo of the day, until the day is over. */
export function useLiveTopPhoto(snapshot: SquadWidgetSnapshot | undefined): SquadTopPhoto | null {
  const [now, setNow] = useState(Date.now);
  const photo = liveTopPhoto(snapshot, now);
  const expiresAt = photo?.expiresAt;
  useEffect(() => {
    if (!expiresAt) return;
    const left = Math.max(0, Date.parse(expiresAt) - Date.now()) + 50;
    const timer = setTimeout(() => setNow(Date.now()), Math.min(left, LONGEST_MS));
    return () => clearTimeout(timer);
  }, [expiresAt, now]);
  return photo;
}
