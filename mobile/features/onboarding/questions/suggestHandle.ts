import { sanitizeUsername, validateUsername } from '@corvanta/shared/src/account/userName';

const ROOM_FOR_DIGITS = 24;

/** A handle made of a name: "ada.lovelace". Each further attempt has other digits. Empty when the name has no such letters. */
export function suggestHandle(name: string, attempt: number): string {
  const plain = name.normalize('NFD').replaceAll(/\p{M}/gu, '').toLowerCase().trim();
  const handle = sanitizeUsername(plain.replaceAll(/[\s._-]+/g, '.')).slice(0, ROOM_FOR_DIGITS);
  const letters = handle.replaceAll(/^\.+|\.+$/g, '');
  const text = attempt === 0 ? letters : `${letters}${attempt * 7 + 3}`;
  return letters !== '' && validateUsername(text).allMet ? text : '';
}
