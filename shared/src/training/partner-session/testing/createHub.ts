import { applyUpdate, Doc, encodeStateAsUpdate } from 'yjs';
import type { PartnerPresenceState } from '../presence.ts';
import { createNetwork } from './createNetwork.ts';

/** A connected device, and what it tells beside the document. */
type Client = [number, PartnerPresenceState | null];

/** What a phone does with what it hears. */
interface Ears {
  onUpdate: (update: Uint8Array) => void;
  onPresence: (clients: readonly Client[]) => void;
  /** The phone has all that was written before it came. */
  onSynced: () => void;
}

export type Hub = ReturnType<typeof createHub>;
export type Connection = ReturnType<Hub['connect']>;

/** Joins phones in one session, as the server does. `drawDelayMs` gives how long each message is on its way. */
export function createHub(drawDelayMs?: () => number) {
  const doc = new Doc();
  const presence = new Map<number, PartnerPresenceState>();
  const network = createNetwork(drawDelayMs);
  const listeners = new Set<Pick<Ears, 'onPresence'>>();

  function tellPresence([client, state]: Client) {
    if (state) presence.set(client, state);
    else presence.delete(client);
    for (const one of listeners) one.onPresence([[client, state]]);
  }

  return {
    doc,
    ...network,
    tellPresence,
    connect(client: number, ears: Ears) {
      let isOpen = true;
      const openWay = () => {
        const send = network.openWay();
        return (arrive: () => void) => send(() => isOpen && arrive());
      };
      const [up, down] = [openWay(), openWay()];
      const member = { onPresence: (clients: readonly Client[]) => down(() => ears.onPresence(clients)) };
      const connection = {};
      const onUpdate = (update: Uint8Array, origin: unknown) => {
        if (origin !== connection) down(() => ears.onUpdate(update));
      };
      return {
        /** Takes over what the phone holds, and brings it up to date with what the others have written. */
        greet: (held: Uint8Array) =>
          up(() => {
            const known = encodeStateAsUpdate(doc);
            doc.on('update', onUpdate);
            listeners.add(member);
            member.onPresence([...presence]);
            applyUpdate(doc, held, connection);
            down(() => {
              ears.onUpdate(known);
              ears.onSynced();
            });
          }),
        sendUpdate: (update: Uint8Array) => up(() => applyUpdate(doc, update, connection)),
        sendPresence: (state: PartnerPresenceState | null) => up(() => tellPresence([client, state])),
        /** What is on its way is lost. */
        cut() {
          isOpen = false;
          doc.off('update', onUpdate);
          listeners.delete(member);
          tellPresence([client, null]);
        },
      };
    },
  };
}
