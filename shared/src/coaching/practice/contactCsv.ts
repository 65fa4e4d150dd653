import { type Phrase, phrase } from '../../localization/phrase.ts';
import { readCsvLines } from '../../utils/readCsv.ts';

export type ContactField = 'firstName' | 'lastName' | 'email' | 'phone' | 'assignedTrainerName';

export const COACH_CONTACT_FIELDS = [
  { key: 'firstName', label: phrase('First name'), maxLength: 100 },
  { key: 'lastName', label: phrase('Last name'), maxLength: 100 },
  { key: 'email', label: phrase('Email'), maxLength: 320 },
  { key: 'phone', label: phrase('Phone'), maxLength: 80 },
  { key: 'assignedTrainerName', label: phrase('Assigned trainer'), maxLength: 160 },
] as const satisfies readonly { key: ContactField; label: Phrase; maxLength: number }[];

/** How other programs call these columns, without case, spaces, underscores and hyphens. */
const ALIASES: Readonly<Record<ContactField, readonly string[]>> = {
  firstName: ['firstname', 'givenname'],
  lastName: ['lastname', 'surname', 'familyname'],
  email: ['email', 'emailaddress', 'clientemail'],
  phone: ['phone', 'phonenumber', 'mobile', 'mobilenumber'],
  assignedTrainerName: [
    'nameofassignedtrainer',
    'nameoftrainerassignedtotheclient',
    'assignedtrainer',
    'assignedtrainername',
    'trainername',
    'trainer',
    'coach',
  ],
};

export const MAX_CONTACT_IMPORT_ROWS = 1000;
export const MAX_CONTACT_CSV_BYTES = 5_242_880;

/** The column of each field, by its place in the file. */
export type ColumnMapping = Readonly<Record<ContactField, number | null>>;

const EMPTY_MAPPING: ColumnMapping = {
  firstName: null,
  lastName: null,
  email: null,
  phone: null,
  assignedTrainerName: null,
};

export interface ParsedContact extends Record<Exclude<ContactField, 'email'>, string | null> {
  email: string;
  /** Where it stands in the file, whose headings are row 1. */
  row: number;
  issues: Phrase[];
  /** The row as it was read. */
  sourceFields: { name: string; value: string }[];
}

export interface ParsedImport {
  headers: string[];
  mapping: ColumnMapping;
  /** Why nothing can be saved. */
  problem: Phrase | null;
  isValid: boolean;
  /** Those that will be saved. */
  contacts: ParsedContact[];
  /** All rows, also those that can't be saved. */
  rows: ParsedContact[];
}

const LONGEST_EMAIL = 320;
const EMAIL = /^[^\s<>@,;()]+@[^\s<>@,;()]+\.[^\s<>@,;().]+$/;

export function isContactEmail(text: string): boolean {
  const email = text.trim();
  return (
    email.length <= LONGEST_EMAIL &&
    EMAIL.test(email) &&
    !email.includes('\0') &&
    !email.slice(email.indexOf('@') + 1).startsWith('.')
  );
}

/** Whether a text takes more bytes than this in UTF-8. It isn't encoded for that. */
function exceedsCsvByteLimit(text: string, limit: number): boolean {
  let bytes = 0;
  for (let place = 0; place < text.length; place += 1) {
    const unit = text.charCodeAt(place);
    if (unit < 0x80) bytes += 1;
    else if (unit < 0x8_00) bytes += 2;
    else if (isHighSurrogate(unit) && isLowSurrogate(text.charCodeAt(place + 1))) {
      bytes += 4;
      place += 1;
    } else bytes += 3;
    if (bytes > limit) return true;
  }
  return false;
}

const isHighSurrogate = (unit: number) => unit >= 0xd8_00 && unit <= 0xdb_ff;
const isLowSurrogate = (unit: number) => unit >= 0xdc_00 && unit <= 0xdf_ff;

const normalize = (header: string) => header.toLowerCase().replace(/[\s_-]+/g, '');

/** Of two columns with the same meaning, the first counts. */
function findColumns(headers: readonly string[]): ColumnMapping {
  const names = headers.map(normalize);
  const columns = Object.entries(ALIASES).map(([field, aliases]) => {
    const place = names.findIndex((name) => aliases.includes(name));
    return [field, place < 0 ? null : place] as const;
  });
  return { ...EMPTY_MAPPING, ...Object.fromEntries(columns) };
}

/** Reads a list of contacts as other programs write it. `chosen` replaces the columns that were recognised. */
export function parseCoachingContactCsv(text: string, chosen?: ColumnMapping): ParsedImport {
  if (exceedsCsvByteLimit(text, MAX_CONTACT_CSV_BYTES)) {
    return fail(
      phrase(
        'That file is over 5 MB. Split the export into smaller CSV files and import them one at a time.',
      ),
    );
  }
  const lines = readCsvLines(text, true);
  const headers = lines.next().value?.map((header) => header.trim()) ?? [];
  const mapping = chosen ?? findColumns(headers);
  const rows: ParsedContact[] = [];
  const seen = new Map<string, number>();
  let row = 1;
  for (const cells of lines) {
    row += 1;
    if (cells.every((cell) => cell.trim() === '')) continue;
    if (rows.length === MAX_CONTACT_IMPORT_ROWS) {
      return fail(
        phrase('This file has more than 1,000 contacts. Split it, and import the parts.'),
        headers,
        mapping,
      );
    }
    const contact = readContact(cells, { headers, mapping, row });
    const earlier = seen.get(contact.email);
    if (earlier !== undefined && contact.issues.length === 0) {
      contact.issues.push(phrase('The same address as in row {row}', { row: earlier }));
    }
    if (contact.email) seen.set(contact.email, earlier ?? row);
    rows.push(contact);
  }
  const contacts = rows.filter(({ issues }) => issues.length === 0);
  const problem =
    rows.length === 0
      ? phrase('There are no contacts in this file.')
      : mapping.email === null
        ? phrase('Choose the column with the email addresses.')
        : contacts.length === 0
          ? phrase('No row has a valid email address.')
          : null;
  return { headers, mapping, problem, isValid: problem === null, contacts, rows };
}

const fail = (
  problem: Phrase,
  headers: string[] = [],
  mapping: ColumnMapping = EMPTY_MAPPING,
): ParsedImport => ({ headers, mapping, problem, isValid: false, contacts: [], rows: [] });

interface ReadRow {
  headers: readonly string[];
  mapping: ColumnMapping;
  row: number;
}

function readContact(cells: readonly string[], { headers, mapping, row }: ReadRow): ParsedContact {
  const read = (field: ContactField) => cells[mapping[field] ?? -1]?.trim() ?? '';
  const email = read('email').toLowerCase();
  const issues: Phrase[] = [];
  if (mapping.email !== null && !isContactEmail(email)) {
    issues.push(email ? phrase('This is no valid email address') : phrase('No email address'));
  }
  for (const { key, label, maxLength } of COACH_CONTACT_FIELDS) {
    if (key !== 'email' && read(key).length > maxLength) {
      issues.push(phrase('{field} has more than {count} characters', { field: label, count: maxLength }));
    }
  }
  return {
    email,
    firstName: read('firstName') || null,
    lastName: read('lastName') || null,
    phone: read('phone') || null,
    assignedTrainerName: read('assignedTrainerName') || null,
    row,
    issues,
    sourceFields: Array.from({ length: Math.max(headers.length, cells.length) }, (_none, place) => ({
      name: headers[place] ?? '',
      value: cells[place] ?? '',
    })),
  };
}
