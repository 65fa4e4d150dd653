/** What a feature keeps beside the database until the server has it, such as a run with its photos. */
interface Unsent {
  isWaiting: () => Promise<boolean>;
  /** Never rejects. */
  send: () => Promise<unknown>;
}

const kinds = new Set<Unsent>();

/** Signing out sends it first, or says that it stays on this device. */
export const registerUnsentRecords = (kind: Unsent) => void kinds.add(kind);

export const hasUnsentRecords = async () =>
  (await Promise.all(Array.from(kinds, ({ isWaiting }) => isWaiting()))).includes(true);

export const sendUnsentRecords = () => Promise.all(Array.from(kinds, ({ send }) => send()));
