import { isYmd, parseYmd } from '../utils/localDay.ts';
import { twoDigits } from '../utils/twoDigits.ts';

/** A birth date as people enter it, part by part. */
export interface BirthDateDraft {
  birthYear: number | null;
  /** From 1. */
  birthMonth: number | null;
  birthDay: number | null;
}

/** As YYYY-MM-DD; null while a part is missing or the day doesn't exist. */
export function buildBirthDateIso({ birthYear, birthMonth, birthDay }: BirthDateDraft): string | null {
  if (!birthYear || !birthMonth || !birthDay) return null;
  const text = `${birthYear}-${twoDigits(birthMonth)}-${twoDigits(birthDay)}`;
  return isYmd(text) ? text : null;
}

/** In whole years. */
export function getAgeFromDraft(draft: BirthDateDraft, today: Date): number | null {
  const iso = buildBirthDateIso(draft);
  if (!iso) return null;
  const born = parseYmd(iso);
  const hadBirthday =
    today.getMonth() > born.getMonth() ||
    (today.getMonth() === born.getMonth() && today.getDate() >= born.getDate());
  return today.getFullYear() - born.getFullYear() - (hadBirthday ? 0 : 1);
}
