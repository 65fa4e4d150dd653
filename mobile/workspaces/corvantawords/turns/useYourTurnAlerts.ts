import type { WordsGameSummary } from '@corvanta/shared/src/games/words/WordGame';
import { useEffect, useRef, useState } from 'react';
import { haptics } from '#/lib/haptics/haptics';
import { registerSignOutCleanup } from '#/lib/session/userChange';
import { getAppPhase } from '#/platform/app-state/appState';
import { turnKey, type TurnSnapshot, yourTurnTransitions } from './turnAlerts';

const HEAVY_AFTER_MS = 180;

/** Turns that have been announced, whichever screen did it. */
const alerted = new Set<string>();
registerSignOutCleanup(() => alerted.clear());

function yourTurnHaptic() {
  haptics.warning();
  setTimeout(haptics.heavy, HEAVY_AFTER_MS);
}

/** Buzzes when it has become the person's turn, and gives the game to announce for as long as its banner shows. */
export function useYourTurnAlerts(games: readonly WordsGameSummary[] | undefined, bannerMs = 4000) {
  const [banner, setBanner] = useState<WordsGameSummary | null>(null);
  const snapshots = useRef<ReadonlyMap<string, TurnSnapshot>>(new Map());
  const timer = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  useEffect(() => {
    if (!games) return;
    const { next, flipped } = yourTurnTransitions(snapshots.current, games, alerted);
    snapshots.current = next;
    const last = flipped.at(-1);
    if (!last || getAppPhase() !== 'active') return;
    for (const game of flipped) alerted.add(turnKey(game));
    yourTurnHaptic();
    setBanner(last);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setBanner(null), bannerMs);
  }, [bannerMs, games]);
  useEffect(() => () => clearTimeout(timer.current), []);
  return { banner, dismiss: () => setBanner(null) };
}
