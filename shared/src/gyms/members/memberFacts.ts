import { type Phrase, phrase } from '../../localization/phrase.ts';
import { SHORT_MONTHS } from '../../localization/shortMonths.ts';
import { formatUsd } from '../../units/formatters.ts';
import { BELT_OPTIONS } from '../belts.table.ts';
import type { MemberFile } from './MemberFile.ts';

export interface MemberFact {
  label: Phrase;
  /** Words, or what somebody typed. */
  value: Phrase | string;
}

/** What a file says at a glance. */
export function memberFacts(file: MemberFile): MemberFact[] {
  const contact = joinTyped(file.email, file.phone);
  const emergency = emergencyLine(file);
  const rank = rankLine(file);
  const price = monthlyPriceOf(file);
  return [
    ...(contact ? [{ label: phrase('Contact'), value: contact }] : []),
    ...(emergency ? [{ label: phrase('Emergency'), value: emergency }] : []),
    { label: phrase('Waiver'), value: waiverLine(file) },
    ...(file.membershipStatus === 'FROZEN'
      ? [{ label: phrase('Frozen', 'member'), value: freezeLine(file) }]
      : []),
    ...(price === null
      ? []
      : [{ label: phrase('Monthly'), value: phrase('{price} a month', { price: formatUsd(price) }) }]),
    ...(rank ? [{ label: phrase('Belt'), value: rank }] : []),
    ...(file.has247Access ? [{ label: phrase('Door access'), value: '24/7' }] : []),
  ];
}

const findAgreed = ({ charged, planId }: MemberFile) =>
  charged?.agreed.find((agreed) => agreed.planId === planId);

/** A card is charged for their plan, or for another one until they agree to it. Others pay at the desk. */
export const isChargedByCard = (file: MemberFile): boolean =>
  findAgreed(file) !== undefined || file.charged?.state === 'RENEWS' || file.charged?.state === 'FAILED';

/** Null for what somebody hasn't agreed to. */
export function monthlyPriceOf(file: MemberFile): number | null {
  if (!isChargedByCard(file)) return file.monthlyPriceCents ?? null;
  const { priceCents = null, priceMonths = 1 } = findAgreed(file) ?? {};
  return priceCents && Math.round(priceCents / priceMonths);
}

/** A freeze ends on a day, or when somebody ends it. */
export function freezeLine({
  frozenUntil,
  freezeReason,
}: Pick<MemberFile, 'frozenUntil' | 'freezeReason'>): Phrase {
  const end = frozenUntil ? phrase('Until {date}', { date: dayWords(frozenUntil) }) : phrase('No end date');
  const reason = freezeReason?.trim();
  return reason ? phrase('{end} · {reason}', { end, reason }) : end;
}

export function beltOf(code: string | null | undefined) {
  const value = code?.trim().toUpperCase();
  return BELT_OPTIONS.find((belt) => belt.value === value) ?? null;
}

export function withStripes(belt: Phrase, stripes: number): Phrase {
  if (stripes <= 0) return belt;
  return phrase(stripes === 1 ? '{belt}, {count} stripe' : '{belt}, {count} stripes', {
    belt,
    count: stripes,
  });
}

const joinTyped = (...texts: readonly (string | null | undefined)[]) =>
  texts
    .map((text) => text?.trim())
    .filter(Boolean)
    .join(' · ');

function emergencyLine(file: MemberFile): string | null {
  const name = file.emergencyContactName?.trim();
  if (!name) return null;
  const relation = file.emergencyContactRelation?.trim();
  return joinTyped(relation ? `${name} (${relation})` : name, file.emergencyContactPhone);
}

function waiverLine({ waiverSignedAt, waiverVersion }: MemberFile): Phrase {
  if (!waiverSignedAt) return phrase('Not signed yet');
  const date = dateWords(new Date(waiverSignedAt));
  return waiverVersion
    ? phrase('Signed {date} ({version})', { date, version: waiverVersion })
    : phrase('Signed {date}', { date });
}

function rankLine({ belt, stripes }: MemberFile): Phrase | null {
  const known = beltOf(belt);
  return known && withStripes(known.label, stripes);
}

const dateWords = (date: Date): Phrase =>
  phrase('{month} {day}, {year}', {
    month: SHORT_MONTHS[date.getMonth()] ?? '',
    day: date.getDate(),
    year: date.getFullYear(),
  });

/** What isn't a day is shown as it stands. */
function dayWords(text: string): Phrase | string {
  const [year, month, day] = text.split('-').map(Number);
  return year && month && day ? dateWords(new Date(year, month - 1, day)) : text;
}
