import type { GymTagCode, MemberGym, StoredKeytag } from '@corvanta/shared/src/gyms/MemberGym';
import { toTagKey } from '@corvanta/shared/src/gyms/toTagKey';
import { type GymLook, gymLook } from '../marks/gymLook';

/** The code of a membership tag that somebody has put into the app. */
export interface Keytag extends GymTagCode {
  id: string;
  name: string;
  createdAt: string;
  /** The server has it. */
  synced?: boolean;
  /** The server has it under an earlier name. */
  renamed?: boolean;
}

/** The code that a gym gives to its member. */
export interface GymTag extends GymTagCode {
  orgId: string;
  name: string;
  look: GymLook;
}

/** What one person has on this device. */
export interface KeytagWallet {
  own: readonly Keytag[];
  /** Ids of removed tags, until the server has removed them, too. */
  removed: readonly string[];
  gyms: readonly GymTag[];
}

export const EMPTY_WALLET: KeytagWallet = { own: [], removed: [], gyms: [] };

export const isSameCard = (a: GymTagCode, b: GymTagCode) => toTagKey(a) === toTagKey(b);

/** Tags that gyms give come first, and nobody needs the same card twice. */
export function mergeKeytags({ own, gyms }: KeytagWallet): { gyms: readonly GymTag[]; own: Keytag[] } {
  return { gyms, own: own.filter((tag) => !gyms.some((gymTag) => isSameCard(gymTag, tag))) };
}

/** Puts a card into the wallet. One that is there already only gets the new name. */
export function withKeytag(wallet: KeytagWallet, tag: Keytag): KeytagWallet {
  const known = wallet.own.find((one) => isSameCard(one, tag));
  if (!known) return { ...wallet, own: [...wallet.own, tag] };
  if (known.name === tag.name) return wallet;
  return {
    ...wallet,
    own: wallet.own.map((one) => (one === known ? { ...one, name: tag.name, renamed: true } : one)),
  };
}

/** The server is told also of tags that it may not have: one may just be on its way there. */
export const withoutKeytag = (wallet: KeytagWallet, id: string): KeytagWallet => ({
  ...wallet,
  own: wallet.own.filter((tag) => tag.id !== id),
  removed: [...wallet.removed, id],
});

/** What the server has still to be told. */
export const isUnsent = ({ synced, renamed }: Keytag) => !synced || renamed === true;

/** The server has stored what was sent, under its own id where it had the card before. */
export function withStored(wallet: KeytagWallet, sent: Keytag, keytagId: string): KeytagWallet {
  const isHere = wallet.own.some(({ id }) => id === sent.id);
  if (!isHere) return { ...wallet, removed: [...new Set([...wallet.removed, keytagId])] };
  const own = wallet.own.map((tag) => {
    if (tag.id !== sent.id) return tag;
    const { renamed: _, ...stored } = { ...tag, id: keytagId, synced: true };
    return tag.name === sent.name ? stored : { ...stored, renamed: true };
  });
  return { ...wallet, own };
}

/**
 * Takes over the server's list. `known` holds the ids that the server had when it was asked: of the others, it can't
 * say that they are gone.
 */
export function withServerTags(
  wallet: KeytagWallet,
  stored: readonly StoredKeytag[],
  known: ReadonlySet<string>,
): KeytagWallet {
  const own: Keytag[] = [];
  for (const { keytagId, createdAt, ...tag } of stored) {
    if (wallet.removed.includes(keytagId) || own.some((one) => isSameCard(one, tag))) continue;
    const mine = wallet.own.find((one) => one.id === keytagId || isSameCard(one, tag));
    own.push({
      id: keytagId,
      name: tag.name,
      data: tag.data,
      format: tag.format,
      createdAt: createdAt ?? mine?.createdAt ?? new Date().toISOString(),
      synced: true,
      ...(mine?.renamed && { name: mine.name, renamed: true }),
    });
  }
  const others = wallet.own.filter(
    (tag) => !own.some((one) => one.id === tag.id || isSameCard(one, tag)) && !known.has(tag.id),
  );
  return { ...wallet, own: [...own, ...others] };
}

export const toGymTags = (gyms: readonly MemberGym[]): GymTag[] =>
  gyms.flatMap(({ org, keytag }) =>
    keytag ? [{ ...keytag, orgId: org.orgId, name: org.shortName || org.name, look: gymLook(org) }] : [],
  );
