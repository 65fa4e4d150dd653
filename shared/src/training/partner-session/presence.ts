import { isRecord } from '../../utils/isRecord.ts';
import { parseCellKey } from './cellKey.ts';
import type { PartnerPresenceStore } from './PartnerPresenceStore.ts';
import { isAmount, readParticipant } from './readParticipant.ts';
import type { Participant } from './SessionPartner.ts';
import type { ParticipantMeta } from './sessionDocument.ts';

/** What a connected device tells beside the document. It ends with the connection. */
export interface PartnerPresenceState {
  participant: Participant;
  /** When this device took the session up, in epoch milliseconds. Of one person's devices the last one has it. */
  since: number;
  status?: 'left' | 'completed';
  /** The cell that is being typed into, and what its field shows. */
  focusCellKey?: string | null;
  typingText?: string | null;
  /** Each one that is sent has an id of its own. */
  reaction?: { id: string; emoteId: string };
}

/** The part of a connection that carries these states. */
export interface PresenceChannel {
  clientID: number;
  getStates(): ReadonlyMap<number, unknown>;
  setLocalState(state: PartnerPresenceState | null): void;
  on: (event: 'change', listener: () => void) => void;
  off: (event: 'change', listener: () => void) => void;
}

function readPresence(state: unknown): PartnerPresenceState | null {
  const participant = isRecord(state) ? readParticipant(state.participant) : null;
  if (!participant || !isRecord(state)) return null;
  const { since, status, focusCellKey, typingText, reaction } = state;
  const { id, emoteId } = isRecord(reaction) ? reaction : {};
  return {
    participant,
    since: isAmount(since) ? since : 0,
    ...((status === 'left' || status === 'completed') && { status }),
    focusCellKey: typeof focusCellKey === 'string' ? focusCellKey : null,
    typingText: typeof typingText === 'string' ? typingText : null,
    ...(typeof id === 'string' && typeof emoteId === 'string' && { reaction: { id, emoteId } }),
  };
}

/** The states of other devices, by client. */
export const readOthers = (presence: PresenceChannel): [number, PartnerPresenceState][] =>
  [...presence.getStates()].flatMap(([client, value]): [number, PartnerPresenceState][] => {
    const state = client === presence.clientID ? null : readPresence(value);
    return state ? [[client, state]] : [];
  });

interface PresenceNews {
  store: PartnerPresenceStore;
  presence: PresenceChannel;
  participants: ReadonlyMap<string, ParticipantMeta>;
  selfId: string;
  /** Whether this device is connected. Otherwise nobody knows who else is. */
  connected: boolean;
  seenReactions: Set<string>;
}

/** Shows who is there and what they are typing. */
export function syncPresenceToStore(news: PresenceNews) {
  const { store, participants, selfId, connected, seenReactions } = news;
  const present = new Map(
    readOthers(news.presence).flatMap(([, state]) =>
      state.participant.id === selfId ? [] : [[state.participant.id, state] as const],
    ),
  );
  const ids = new Set([...participants.keys(), ...present.keys()]);
  ids.delete(selfId);
  const known = new Map(store.getPartners().map((partner) => [partner.id, partner]));
  for (const id of known.keys()) if (!ids.has(id)) store.leave(id);

  for (const id of ids) {
    const [record, state] = [participants.get(id), present.get(id)];
    const person = state?.participant ?? record;
    if (!person) continue;
    const isFinal = (status: string | undefined) => status === 'left' || status === 'completed';
    const final = [record?.status, state?.status].find(isFinal);
    const away = connected ? 'away' : (known.get(id)?.status ?? 'away');
    store.join({
      id,
      name: person.name,
      color: person.color,
      avatarUri: person.avatarUri ?? null,
      gender: person.gender ?? null,
      status: final ?? (state ? 'active' : away),
      completionStats: record?.completionStats ?? null,
      joinedAt: record?.joinedAt ?? null,
    });
    showTyping(store, id, state);
    const { reaction } = state ?? {};
    if (!reaction || seenReactions.has(reaction.id)) continue;
    seenReactions.add(reaction.id);
    // What somebody sent before we came is no news.
    if (known.has(id)) store.emitReaction(reaction.emoteId, id);
  }
}

function showTyping(store: PartnerPresenceStore, id: string, state: PartnerPresenceState | undefined) {
  const { focusCellKey = null, typingText } = state ?? {};
  store.setFocus(id, focusCellKey);
  store.clearTypingElsewhere(id, focusCellKey);
  if (focusCellKey === null) return;
  if (typingText) {
    store.setLiveTyping(focusCellKey, id, typingText, parseCellKey(focusCellKey)?.measurementCode ?? '');
  } else store.clearLiveTyping(focusCellKey, id);
}
