/*
 * Keeps a coach's private address book: listing with search and pages, importing many contacts at
 * once, changing one and deleting one. Each contact is a row with its e-mail address, a version
 * and the remaining details as JSON. The invitation status isn't stored but worked out on every
 * read from invitations and active relationships. Changes and deletions have to name the version
 * they were based on, so one device can't silently overwrite another.
 */
import { randomUUID } from 'node:crypto';
import {
  COACH_CONTACT_FIELDS,
  isContactEmail,
  MAX_CONTACT_IMPORT_ROWS,
} from '@corvanta/shared/src/coaching/practice/contactCsv';
import type { CoachingContact } from '@corvanta/shared/src/coaching/CoachingRecords';
import { plain } from '@corvanta/shared/src/text/plain';
import type { FastifyRequest } from 'fastify';
import { authenticate } from '../account/authenticate.ts';
import { answer } from '../api/answer.ts';
import type { ServerModule } from '../context.ts';
import { badInput, readList, readOptionalText, readRecord } from '../api/input.ts';
import { inTransaction } from '../database/inTransaction.ts';
import { Refusal } from '../api/refusal.ts';
import { answerPage, readPage } from '../api/paging.ts';
import { serve } from '../api/route.ts';

/**
 * Notes have their own limit here. Those of the other details come from COACH_CONTACT_FIELDS.
 */
const LONGEST_NOTES = 2000;

/**
 * What goes into the details column as JSON. E-mail address and version have columns of their own
 * because the statements search, join and count with them.
 */
type Details = Pick<
  CoachingContact,
  'firstName' | 'lastName' | 'phone' | 'assignedTrainerName' | 'internalNotes'
>;

/** The people whom a coach has noted down. Nobody hears of it. */
export const coachContacts: ServerModule = {
  schema: `
    CREATE TABLE IF NOT EXISTS coaching_contacts (
      contact_id TEXT PRIMARY KEY,
      coach_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
      email TEXT NOT NULL,
      version INTEGER NOT NULL,
      details TEXT NOT NULL,
      UNIQUE (coach_id, email)
    ) STRICT;`,

  routes: (api, context) => {
    const { database } = context;
    // An invitation is answered where it was sent to, also when the person signed up with that address. Without one, a coach
    // could note down addresses until one turns out to be a client's.
    const select = `
      SELECT coaching_contacts.*, CASE
        WHEN invitations.status IS NOT NULL AND EXISTS (SELECT 1 FROM coaching_relationships JOIN accounts ON user_id = client_id
          WHERE coaching_relationships.coach_id = coaching_contacts.coach_id
            AND accounts.email = coaching_contacts.email
            AND coaching_relationships.status = 'ACTIVE') THEN 'ACCEPTED'
        ELSE coalesce(invitations.status, 'NONE') END AS invitation
      FROM coaching_contacts LEFT JOIN coaching_email_invitations AS invitations USING (coach_id, email)`;
    // The bare coach_id is clear only because the join uses USING, which merges the column of both
    // tables. With ON it would be ambiguous.
    const list = database.prepare(`${select} WHERE coach_id = ? ORDER BY email`);
    const findOne = database.prepare(`${select} WHERE coach_id = ? AND contact_id = ?`);
    // Values go in by position, so they have to follow the column order of the schema, with 1 as
    // the first version. A contact whose address the coach already has is skipped and keeps its
    // old details.
    const add = database.prepare('INSERT OR IGNORE INTO coaching_contacts VALUES (?, ?, ?, 1, ?)');
    // Raises the version together with the data, so each saved change makes older copies out of
    // date.
    const update = database.prepare(
      'UPDATE coaching_contacts SET email = ?, details = ?, version = version + 1 WHERE contact_id = ?',
    );
    const remove = database.prepare('DELETE FROM coaching_contacts WHERE contact_id = ?');
    // Leaves out the contact being changed, or saving it with its address unchanged would always
    // clash with itself.
    const hasEmail = database.prepare(
      'SELECT 1 FROM coaching_contacts WHERE coach_id = ? AND email = ? AND contact_id <> ?',
    );

    // Finds the contact only among those of the signed-in coach. Another coach's contact is
    // answered like one that doesn't exist.
    const require = (request: FastifyRequest): CoachingContact => {
      const { contactId = '' } = request.params as { contactId?: string };
      const row = findOne.get(authenticate(request).userId, contactId);
      if (!row) throw new Refusal(404, 'This contact is not there.', 'unknown_contact');
      return toContact(row);
    };
    // If two devices both hold version 3, the first to save makes it 4, and the second is refused
    // because it still sends 3. A missing version becomes NaN, which equals nothing, and is
    // refused too.
    const requireVersion = ({ version }: CoachingContact, expected: unknown) => {
      if (Number(expected) !== version) {
        throw new Refusal(409, 'This contact was changed on another device.', 'contact_changed');
      }
    };

    serve(api, 'getCoachingContacts', (request) => {
      const { search = '' } = request.query as { search?: string };
      const wanted = plain(String(search));
      // Filtered here and not in SQL, because names sit inside the JSON and both sides go through
      // plain. Joining the fields with spaces lets a first and last name typed together match, and
      // a name that is null adds no text.
      const found = list
        .all(authenticate(request).userId)
        .map(toContact)
        .filter(({ email, firstName, lastName }) =>
          plain([email, firstName, lastName].join(' ')).includes(wanted),
        );
      const page = readPage(request.query);
      // The total counts what the search found, not the whole book. A page past the end is empty.
      return answerPage(found.slice(page.offset, page.offset + page.size), found.length, page);
    });

    serve(api, 'importCoachingContacts', (request) => {
      const { userId } = authenticate(request);
      const contacts = readList(readRecord(request.body), 'contacts').map(readRecord);
      if (contacts.length > MAX_CONTACT_IMPORT_ROWS) throw badInput('contacts', 'are too many');
      // Reads every row before anything is written, so one bad address or overlong field refuses
      // the whole import.
      const read = contacts.map((contact) => [readEmail(contact), readDetails(contact)] as const);
      // Adds up the changes: 1 for a new contact, 0 for a skipped one. Three rows of which one
      // address is known give 2, and if an address comes twice in the list, the first row wins.
      const imported = inTransaction(context, () =>
        read.reduce(
          (count, [email, details]) =>
            count + Number(add.run(randomUUID(), userId, email, JSON.stringify(details)).changes),
          0,
        ),
      );
      return answer({ imported });
    });

    serve(api, 'updateCoachingContact', (request) => {
      const { userId } = authenticate(request);
      const contact = require(request);
      const body = readRecord(request.body);
      requireVersion(contact, body.expectedVersion);
      const email = readEmail(body);
      // Asked beforehand so that the coach gets a clear answer. Otherwise the table's UNIQUE rule
      // would make the update fail with a database error.
      if (hasEmail.get(userId, email, contact.id)) {
        throw new Refusal(409, 'You already have a contact with that email address.', 'known_contact');
      }
      // Replaces the details as a whole. A field left out of the request is stored as null, so
      // callers have to send them all.
      update.run(email, JSON.stringify(readDetails(body)), contact.id);
      // Read again to answer with the raised version, and with the invitation status that belongs
      // to a changed address.
      return answer(require(request));
    });

    serve(api, 'deleteCoachingContact', (request) => {
      const contact = require(request);
      // Here the version comes from the query, where it is text. requireVersion turns it into a
      // number.
      requireVersion(contact, readRecord(request.query).expectedVersion);
      remove.run(contact.id);
      return answer();
    });
  },
};

/**
 * Lower case keeps one address from being noted twice in different spellings, as the UNIQUE rule
 * compares exact text. A missing address goes through the same check as a malformed one.
 */
function readEmail(record: Record<string, unknown>): string {
  const email = readOptionalText(record, 'email')?.toLowerCase() ?? '';
  if (!isContactEmail(email)) throw badInput('email', 'is no e-mail address');
  return email;
}

function readDetails(record: Record<string, unknown>): Details {
  // Missing text becomes null, and text of exactly the greatest length still passes.
  const read = (name: keyof Details, most: number) => {
    const text = readOptionalText(record, name) ?? null;
    if (text && text.length > most) throw badInput(name, 'is too long');
    return text;
  };
  // A lookup from field name to greatest length. A field that isn't in the shared list falls back
  // to 0 below, so any text in it would be refused.
  const limits = Object.fromEntries(COACH_CONTACT_FIELDS.map(({ key, maxLength }) => [key, maxLength]));
  return {
    firstName: read('firstName', limits.firstName ?? 0),
    lastName: read('lastName', limits.lastName ?? 0),
    phone: read('phone', limits.phone ?? 0),
    assignedTrainerName: read('assignedTrainerName', limits.assignedTrainerName ?? 0),
    internalNotes: read('internalNotes', LONGEST_NOTES),
  };
}

/**
 * The details are spread first so that the columns win over anything of the same name in the JSON.
 * Rows have to come from the joined select, since the table itself has no invitation column.
 */
const toContact = (row: Record<string, unknown>): CoachingContact => ({
  ...(JSON.parse(String(row.details)) as Details),
  id: String(row.contact_id),
  version: Number(row.version),
  email: String(row.email),
  invitationStatus: row.invitation as CoachingContact['invitationStatus'],
});
