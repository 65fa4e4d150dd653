import { isRecord } from '../../utils/isRecord.ts';

/** Somebody in a shared document, as their own device tells it. */
export interface Person {
  id: string;
  name: string;
  /** Six hexadecimal digits after a number sign. */
  color: string;
  avatarUri: string | null;
}

const MOST_LETTERS = 60;

/** Others write into shared documents, too, and not only with this app. So people are read field by field. */
export function readPerson(value: unknown): Person | null {
  if (!isRecord(value) || typeof value.id !== 'string' || !value.id) return null;
  const { id, name, color, avatarUri } = value;
  return {
    id,
    name: typeof name === 'string' ? name.slice(0, MOST_LETTERS) : '',
    color: typeof color === 'string' && /^#[0-9a-f]{6}$/i.test(color) ? color : '#FFFFFF',
    avatarUri: typeof avatarUri === 'string' ? avatarUri : null,
  };
}
