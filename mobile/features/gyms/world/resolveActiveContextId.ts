import type { GymContext } from './GymWorld';

/** Where somebody wants to go. A gym that was just joined or created may arrive only after the wish. */
export type ContextRequest =
  | { kind: 'context'; id: string }
  | { kind: 'org'; orgId: string }
  | { kind: 'personal' };

interface Standing {
  /** Somebody wants them on a team, which they answer as themselves. */
  invitationsWaiting?: boolean | undefined;
  preferredId?: string | undefined;
}

/** Chooses among the places in which somebody may act. Empty when there is none. */
export function resolveActiveContextId(
  contexts: readonly GymContext[],
  request: ContextRequest | null,
  { invitationsWaiting = false, preferredId }: Standing = {},
): string {
  const personal = contexts.find(({ kind }) => kind === 'personal') ?? contexts[0];
  const has = (id: string | undefined): id is string => contexts.some((context) => context.id === id);

  if (request?.kind === 'context' && has(request.id)) return request.id;
  if (request?.kind === 'org') {
    const joined = contexts.find(
      (context) => context.kind === 'gym' && context.live?.orgId === request.orgId,
    );
    if (joined) return joined.id;
  }
  if (request?.kind === 'personal' || invitationsWaiting) return personal?.id ?? '';
  if (has(preferredId)) return preferredId;
  return (contexts.find(({ kind }) => kind === 'gym') ?? personal)?.id ?? '';
}
