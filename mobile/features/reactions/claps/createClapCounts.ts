import type { Claps } from '@corvanta/shared/src/reactions/Claps';
import { createListeners } from '@corvanta/shared/src/utils/createListeners';

export type ClapKind = 'workout' | 'post' | 'activity';

export interface ClapTarget {
  kind: ClapKind;
  id: string;
}

interface Target extends ClapTarget {
  confirmed: Claps;
  /** Given on this device and not sent yet. */
  pending: number;
  isSending: boolean;
  timer: ReturnType<typeof setTimeout> | undefined;
  onCommitted: Set<() => void>;
}

interface Options {
  send: (target: ClapTarget, count: number) => Promise<Partial<Claps> | null | undefined>;
  mostPerPerson: number;
  /** Claps that follow each other closely go out together. */
  delayMs: number;
}

/**
 * The claps of everything that is on show, by what they are for. They outlive the card on which they were given: it
 * scrolls away, or is used for another item.
 */
export function createClapCounts({ send, mostPerPerson, delayMs }: Options) {
  const targets = new Map<string, Target>();
  const listeners = createListeners();
  const keyOf = ({ kind, id }: ClapTarget) => `${kind}:${id}`;

  const find = (target: ClapTarget, initial: Claps): Target => {
    const key = keyOf(target);
    const known = targets.get(key);
    if (known) return known;
    const made = {
      ...target,
      confirmed: initial,
      pending: 0,
      isSending: false,
      timer: undefined,
      onCommitted: new Set<() => void>(),
    };
    targets.set(key, made);
    return made;
  };

  const flush = async (target: Target): Promise<void> => {
    if (target.timer) clearTimeout(target.timer);
    target.timer = undefined;
    if (target.isSending || target.pending === 0) return;
    const count = target.pending;
    const { confirmed } = target;
    target.isSending = true;
    // What is on its way counts as given until the answer says otherwise.
    target.pending = 0;
    target.confirmed = add(confirmed, count);
    try {
      const answered = await send(target, count);
      target.confirmed = {
        userClaps: answered?.userClaps ?? confirmed.userClaps,
        totalClaps: answered?.totalClaps ?? confirmed.totalClaps,
      };
      if (target.pending === 0) for (const tell of target.onCommitted) tell();
    } catch {
      target.confirmed = confirmed;
    } finally {
      target.isSending = false;
      if (target.pending > 0) schedule(target);
      listeners.tell();
    }
  };

  const schedule = (target: Target) => {
    if (target.timer) clearTimeout(target.timer);
    target.timer = setTimeout(() => void flush(target), delayMs);
  };

  const add = ({ userClaps, totalClaps }: Claps, count: number): Claps => ({
    userClaps: Math.min(mostPerPerson, userClaps + count),
    totalClaps: totalClaps + count,
  });

  return {
    subscribe: listeners.add,

    /** What is shown: the server's count and what it hasn't heard of yet. */
    read(target: ClapTarget, initial: Claps): Claps {
      const known = targets.get(keyOf(target));
      return known ? add(known.confirmed, known.pending) : initial;
    },

    /** Takes what a list or page has read anew, unless this device knows better. */
    learn(target: ClapTarget, claps: Claps) {
      const known = targets.get(keyOf(target));
      if (!known || known.isSending || known.pending > 0) return;
      // Nobody takes claps back: with fewer of the person's own, it was read before the last answer.
      if (claps.userClaps < known.confirmed.userClaps) return;
      if (known.confirmed.userClaps === claps.userClaps && known.confirmed.totalClaps === claps.totalClaps)
        return;
      known.confirmed = claps;
      listeners.tell();
    },

    /** Gives as many claps as there is room for, and tells the person's count before and after. */
    give(target: ClapTarget, initial: Claps, amount = 1): { before: number; after: number } {
      const found = find(target, initial);
      const before = found.confirmed.userClaps + found.pending;
      const taken = Math.max(0, Math.min(amount, mostPerPerson - before));
      if (taken > 0) {
        found.pending += taken;
        listeners.tell();
        if (before + taken >= mostPerPerson) void flush(found);
        else schedule(found);
      }
      return { before, after: before + taken };
    },

    onCommitted(target: ClapTarget, initial: Claps, tell: () => void): () => void {
      const found = find(target, initial);
      found.onCommitted.add(tell);
      return () => void found.onCommitted.delete(tell);
    },

    /** When the app is left, nothing waits any longer. */
    flushAll: () => Promise.all([...targets.values()].map(flush)),

    /** The next person has claps of their own. */
    clear() {
      for (const { timer } of targets.values()) if (timer) clearTimeout(timer);
      targets.clear();
      listeners.tell();
    },
  };
}
