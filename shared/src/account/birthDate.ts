import { isYmd, toLocalYmd } from '../utils/localDay.ts';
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
export const getAgeFromDraft = (draft: BirthDateDraft, today: Date) => ageOn(buildBirthDateIso(draft), today);

/** The whole years since a birth date such as "1990-03-09"; null when the text is no day. */
export function ageOn(birthDate: string | null | undefined, today: Date): number | null {
  if (!isYmd(birthDate)) return null;
  const years = today.getFullYear() - Number(birthDate.slice(0, 4));
  return monthAndDay(toLocalYmd(today)) < monthAndDay(birthDate) ? years - 1 : years;
}

/** A birth date for somebody who only tells their age. The birthday stays the one that is known. */
export function birthDateFromAge(age: number, known: string | null | undefined, today: Date): string {
  const now = toLocalYmd(today);
  const birthday = monthAndDay(isYmd(known) ? known : now);
  const year = today.getFullYear() - age - (monthAndDay(now) < birthday ? 1 : 0);
  const date = `${year}-${birthday}`;
  return isYmd(date) ? date : `${year}-02-28`;
}

const monthAndDay = (day: string) => day.slice(5);
