import { dedupeIcons, ICON_SETS } from '@corvanta/shared/src/goals/goalIcons';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { useEffect, useState } from 'react';
import { ICON_HOST } from '#/components/goal-icon/iconHost';

const PAUSE_MS = 280;

/** Finds icons once the typing pauses. A search that fails has found nothing. */
export function useIconSearch(text: string) {
  const query = text.trim();
  const [found, setFound] = useState<{ query: string; names: string[] }>({ query: '', names: [] });
  useEffect(() => {
    if (!query) return;
    const stop = new AbortController();
    const pause = setTimeout(() => {
      void search(query, stop.signal).then((names) => {
        if (!stop.signal.aborted) setFound({ query, names });
      });
    }, PAUSE_MS);
    return () => {
      clearTimeout(pause);
      stop.abort();
    };
  }, [query]);
  return { names: query ? found.names : [], isSearching: query !== '' && found.query !== query };
}

async function search(query: string, signal: AbortSignal): Promise<string[]> {
  const question = new URLSearchParams({ query, prefixes: ICON_SETS.join(), limit: '48' });
  try {
    const response = await fetch(`${ICON_HOST}/search?${question.toString()}`, { signal });
    const { icons } = toRecord(response.ok ? await response.json() : null);
    return Array.isArray(icons) ? dedupeIcons(icons.filter((name) => typeof name === 'string')) : [];
  } catch {
    return [];
  }
}
