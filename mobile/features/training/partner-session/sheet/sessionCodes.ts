import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import { getCollabHttpBase } from '#/lib/collab/collabAddresses';

/** A short code for a session, which opens it for a while. Rejects when the service gives none. */
export async function mintSessionCode(sessionId: string): Promise<{ code?: string }> {
  const reply = await fetch(`${getCollabHttpBase()}/sessions/${encodeURIComponent(sessionId)}/code`, {
    method: 'POST',
  });
  if (!reply.ok) throw new Error(`mintSessionCode failed: ${reply.status}`);
  const { code } = toRecord(await reply.json());
  return typeof code === 'string' ? { code } : {};
}

/** The session that a code opens, or null for one that the service doesn't know. Rejects when it can't be asked. */
export async function resolveSessionCode(code: string): Promise<string | null> {
  const reply = await fetch(`${getCollabHttpBase()}/resolve/${encodeURIComponent(code.trim())}`);
  if (reply.status === 404) return null;
  if (!reply.ok) throw new Error(`resolveSessionCode failed: ${reply.status}`);
  const { sessionId } = toRecord(await reply.json());
  return typeof sessionId === 'string' ? sessionId : null;
}
