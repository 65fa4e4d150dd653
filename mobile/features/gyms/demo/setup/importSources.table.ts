import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';

/** Where a gym's members may be before it comes here. */
export const IMPORT_SOURCES: readonly { id: string; label: Phrase; line: Phrase }[] = [
  { id: 'file', label: phrase('A spreadsheet'), line: phrase('Names, addresses and plans in columns') },
  { id: 'system', label: phrase('Another gym system'), line: phrase('With visits, belts and saved cards') },
  { id: 'paper', label: phrase('Paper cards'), line: phrase('Photograph the box, and we read them') },
];

/** What the import of the demo finds, whatever it is given. */
export const IMPORT_RESULT = { found: 187, matched: 184, unclear: 3 };
