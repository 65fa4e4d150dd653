import { checkOrgSlug } from '@corvanta/shared/src/api/client/checkOrgSlug.generated';
import { type AddressState, isLongEnough, slugStateFrom } from '@corvanta/shared/src/gyms/addressState';
import { useEffect, useState } from 'react';
import { useDebounce } from '#/hooks/useDebounce';

interface SlugCheckOptions {
  /** The gym that is edited: its own address is free for it. */
  orgId?: string | undefined;
  currentSlug?: string | undefined;
}

const PAUSE_MS = 400;

/** Finds out whether a public address is free, once typing has paused. It asks for each address only once. */
export function useGymSlugCheck(slug: string, { orgId, currentSlug }: SlugCheckOptions = {}) {
  const [known, setKnown] = useState<Readonly<Record<string, AddressState>>>({});
  const [failed, setFailed] = useState<string | null>(null);
  const settled = useDebounce(slug, PAUSE_MS);
  const isAsked = isLongEnough(slug) && slug !== currentSlug;
  const learn = (state: AddressState & { slug: string }) =>
    setKnown((before) => ({ ...before, [state.slug]: state }));
  const needsAnswer = isAsked && settled === slug && known[slug] === undefined;

  useEffect(() => {
    if (!needsAnswer) return undefined;
    let isCurrent = true;
    checkOrgSlug({ slug, ...(orgId && { orgId }) }).then(
      // A late answer is worth keeping: the address may be typed again.
      ({ data }) => setKnown((before) => ({ ...before, [slug]: slugStateFrom(data, slug) })),
      () => isCurrent && setFailed(slug),
    );
    return () => {
      isCurrent = false;
      setFailed(null);
    };
  }, [needsAnswer, orgId, slug]);

  const state = ((): AddressState => {
    if (!isLongEnough(slug)) return { status: 'idle' };
    if (slug === currentSlug) return { status: 'free', slug };
    return known[slug] ?? { status: failed === slug ? 'failed' : 'checking', slug };
  })();
  return { state, learn };
}
