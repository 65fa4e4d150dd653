import { ACCOUNT } from './account.table';

/** What the app says, in Spanish, by its English text. */
export const TEXTS: Readonly<Record<string, string>> = { ...ACCOUNT };
