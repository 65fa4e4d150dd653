import type { WhatsNewChannel } from '@corvanta/shared/src/onboarding/whats-new/objectKeys';
import { nextReleaseKey } from '@corvanta/shared/src/onboarding/whats-new/releaseKeys';
import { useEffect, useState } from 'react';
import { loadWhatsNew, peekWhatsNew, type WhatsNewLoadResult } from './loadWhatsNew';

interface Known {
  of: string | null;
  result: WhatsNewLoadResult;
}

/** Whoever writes the news of the next release looks at them with the app of this one. */
async function load(release: string, channel: WhatsNewChannel): Promise<WhatsNewLoadResult> {
  const result = await loadWhatsNew(release, channel);
  return channel === 'preview' && result.kind === 'missing'
    ? loadWhatsNew(nextReleaseKey(release), channel)
    : result;
}

/** The news of a release. Undefined until it is known whether there are any. */
export function useWhatsNew(
  release: string | null,
  channel: WhatsNewChannel,
): WhatsNewLoadResult | undefined {
  const [known, setKnown] = useState<Known | null>(() => {
    const document = release && peekWhatsNew(release, channel);
    return document ? { of: `${channel}:${release}`, result: { kind: 'ready', release: document } } : null;
  });
  const wanted = release && `${channel}:${release}`;
  useEffect(() => {
    if (!release) return;
    let isWanted = true;
    const of = `${channel}:${release}`;
    void load(release, channel).then((result) => {
      if (!isWanted) return;
      // What can be read already stays.
      setKnown((last) =>
        last?.of === of && last.result.kind === 'ready' && result.kind !== 'ready' ? last : { of, result },
      );
    });
    return () => {
      isWanted = false;
    };
  }, [channel, release]);
  if (!wanted) return { kind: 'missing' };
  return known?.of === wanted ? known.result : undefined;
}
