import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { type ClaimTarget, parseClaimFromUrl } from './claimLinks';
import { parseSquadShareLink, type SquadShareLink } from './squadLinks';

/** A link that a feature wants to know of, besides the screen that it opens. */
export type CapturedLink =
  | ({ kind: 'claim' } & ClaimTarget)
  | ({ kind: 'squad'; cameWith: 'link' | 'install' } & SquadShareLink);

const listeners = createListeners<[link: CapturedLink]>();
/** A link that was captured before a listener was registered. */
let waiting: CapturedLink[] = [];

/** Listens for claim and squad links, including those that came earlier. Returns a function that stops it. */
export function onCapturedLink(listener: (link: CapturedLink) => void): () => void {
  const stop = listeners.add(listener);
  const missed = waiting;
  waiting = [];
  for (const link of missed) listener(link);
  return stop;
}

export function captureLink(url: string, cameWith: 'link' | 'install' = 'link') {
  const claim = parseClaimFromUrl(url);
  const squad = parseSquadShareLink(url);
  if (claim) tell({ kind: 'claim', ...claim });
  if (squad) tell({ kind: 'squad', cameWith, ...squad });
}

function tell(link: CapturedLink) {
  if (listeners.tell(link).length === 0) waiting.push(link);
}
