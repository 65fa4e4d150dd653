import { createListeners } from '@corvanta/shared/src/utils/createListeners';
import { type ClaimTarget, parseClaimFromUrl } from './claimLinks';
import { parseSquadShareLink, type SquadShareLink } from './squadLinks';

/** A link that a feature wants to know of, besides the screen that it opens. */
export type CapturedLink =
  | ({ kind: 'claim' } & ClaimTarget)
  | ({ kind: 'squad'; cameWith: 'link' | 'install' } & SquadShareLink)
  /** What may be a coach's link: reading it is left to coaching. */
  | { kind: 'coach'; url: string }
  /** Somebody is asked onto a gym's team. */
  | { kind: 'gymInvitation'; token: string };

type Kind = CapturedLink['kind'];
type LinkOf<Wanted extends Kind> = Extract<CapturedLink, { kind: Wanted }>;

const listeners = createListeners<[link: CapturedLink], boolean>();
/** Links that came before anybody listened for their kind. */
let waiting: CapturedLink[] = [];

/** Listens for links of one kind, including those that came earlier. Returns a function that stops it. */
export function onCapturedLink<Wanted extends Kind>(
  kind: Wanted,
  listener: (link: LinkOf<Wanted>) => void,
): () => void {
  const isWanted = (link: CapturedLink): link is LinkOf<Wanted> => link.kind === kind;
  const stop = listeners.add((link) => {
    if (isWanted(link)) listener(link);
    return isWanted(link);
  });
  const missed = waiting.filter(isWanted);
  waiting = waiting.filter((link) => !isWanted(link));
  for (const link of missed) listener(link);
  return stop;
}

export function captureLink(url: string, cameWith: 'link' | 'install' = 'link') {
  const claim = parseClaimFromUrl(url);
  const squad = parseSquadShareLink(url);
  if (claim) tell({ kind: 'claim', ...claim });
  if (squad) tell({ kind: 'squad', cameWith, ...squad });
  if (/\/c\//i.test(url)) tell({ kind: 'coach', url });
  const [, token] = /\/gym-invitation\/([\w-]{16,64})(?:[?#]|$)/.exec(url) ?? [];
  if (token) tell({ kind: 'gymInvitation', token });
}

function tell(link: CapturedLink) {
  if (!listeners.tell(link).includes(true)) waiting.push(link);
}
