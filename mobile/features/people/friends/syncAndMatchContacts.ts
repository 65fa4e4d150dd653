import { matchContacts } from '@corvanta/shared/src/api/client/matchContacts.generated';
import { hashContactIdentifiers } from '@corvanta/shared/src/people/contactDigests';
import type { ContactMatch } from '@corvanta/shared/src/people/friendSuggestions';
import { getDeviceRegion } from '#/lib/localization/getDeviceRegion';
import { createPauses } from '#/lib/turns/createPauses';
import type { Contacts } from '#/platform/contacts/contactsModel';

/** Somebody in the address book, as they can be invited. */
export interface InviteContact {
  id: string;
  name: string;
  phones: string[];
  hashes: string[];
}

export interface ContactSyncResult {
  matches: ContactMatch[];
  /** How the person has somebody in their contacts, by digest. */
  nameByHash: ReadonlyMap<string, string>;
  contacts: InviteContact[];
}

export type ContactSyncPhase = 'read-contacts' | 'hash' | 'match-request';

const MOST_HASHES = 10_000;
const MATCH_TIMEOUT_MS = 60_000;

/** Finds the people of the address book. Digests alone leave the device. */
export async function syncAndMatchContacts(
  source: Contacts,
  onPhase?: (phase: ContactSyncPhase) => void,
): Promise<ContactSyncResult> {
  onPhase?.('read-contacts');
  const book = await source.readAll();

  onPhase?.('hash');
  const region = getDeviceRegion();
  const pause = createPauses();
  const hashes = new Set<string>();
  const nameByHash = new Map<string, string>();
  const contacts: InviteContact[] = [];
  for (const contact of book) {
    await pause();
    const own = hashContactIdentifiers(contact, region);
    if (own.length === 0) continue;
    const phones = contact.phoneNumbers.filter((number) => number.trim());
    const name = contact.name?.trim() || phones[0] || '';
    for (const hash of own) {
      hashes.add(hash);
      if (name && !nameByHash.has(hash)) nameByHash.set(hash, name);
    }
    contacts.push({ id: contact.id ?? String(contacts.length), name, phones, hashes: own });
  }

  onPhase?.('match-request');
  const match = () =>
    matchContacts({ hashes: [...hashes].slice(0, MOST_HASHES) }, { timeoutMs: MATCH_TIMEOUT_MS });
  const { data } = await match().catch((error: unknown) => {
    console.warn('[ContactSync] match retry after:', error);
    return match();
  });
  return { matches: data.matches ?? [], nameByHash, contacts };
}

/** Whom the person may invite: named contacts that nobody was found for. */
export function invitableContacts({ contacts, matches }: Pick<ContactSyncResult, 'contacts' | 'matches'>) {
  const found = new Set(matches.flatMap(({ matchedHashes }) => matchedHashes));
  return contacts
    .filter(({ name, hashes }) => name !== '' && !hashes.some((hash) => found.has(hash)))
    .toSorted((one, other) => one.name.localeCompare(other.name));
}
