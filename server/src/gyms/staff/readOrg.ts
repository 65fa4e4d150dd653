import { orgNicheEnum } from '@corvanta/shared/src/api/valueSets/orgNicheEnum.generated';
import type { BookingRules } from '@corvanta/shared/src/gyms/classes/BookingRules';
import { MOST_DAYS_AHEAD } from '@corvanta/shared/src/gyms/classes/daysShown';
import { isDemoGymAddress, SHORTEST_GYM_ADDRESS, slugify } from '@corvanta/shared/src/gyms/gymAddress';
import { isHex, onAccentFor } from '@corvanta/shared/src/gyms/onAccentFor';
import type { NewOrg } from '@corvanta/shared/src/gyms/OrgDetail';
import { OPTIONAL_TEXTS } from '@corvanta/shared/src/gyms/settingsDraft';
import type { StoredGym } from '../openGyms.ts';
import { badInput, readChoice, readOptionalText, readText } from '../../api/input.ts';
import { openCalendar } from '../../account/openCalendar.ts';

const LONGEST_TEXT = 200;
const MOST_PEOPLE = 100_000;

type Body = Record<string, unknown>;

function readShort(body: Body, name: string): string {
  const text = readOptionalText(body, name) ?? '';
  if (text.length > LONGEST_TEXT) throw badInput(name, 'is too long');
  return text;
}

function readSlug(body: Body): string {
  const slug = slugify(readText(body, 'slug'));
  if (slug.length < SHORTEST_GYM_ADDRESS) throw badInput('slug', 'needs at least 3 letters or numbers');
  return slug;
}

function readTimeZone(body: Body): string {
  const timeZone = readText(body, 'timeZone');
  openCalendar(timeZone);
  return timeZone;
}

function readAccent(body: Body): string {
  const accent = readText(body, 'brandAccent').toLowerCase();
  if (!isHex(accent)) throw badInput('brandAccent', 'must be a colour such as #0f766e');
  return accent;
}

const readMonogram = (body: Body) =>
  readShort(body, 'monogram')
    .replace(/[^a-z0-9]/gi, '')
    .slice(0, 3)
    .toUpperCase();

/** What a gym is made of. */
export function readNewOrg(body: Body): NewOrg {
  readText(body, 'name');
  const monogram = readMonogram(body);
  const [city, region] = [readShort(body, 'city'), readShort(body, 'region')];
  return {
    name: readShort(body, 'name'),
    shortName: readShort(body, 'shortName'),
    timeZone: readTimeZone(body),
    slug: readSlug(body),
    niche: readChoice(body, 'niche', Object.values(orgNicheEnum)),
    ...(city && { city }),
    ...(region && { region }),
    ...(body.brandAccent != null && { brandAccent: readAccent(body) }),
    ...(monogram && { monogram }),
  };
}

/** The settings that a request changes, but for the brand. An empty text and 0 people clear a field. */
export function readOrgChanges(body: Body): Partial<StoredGym> {
  const has = (name: string) => body[name] !== undefined;
  const changes: Partial<StoredGym> = {};
  if (has('name')) changes.name = readText(body, 'name') && readShort(body, 'name');
  if (has('shortName')) changes.shortName = readShort(body, 'shortName');
  if (has('slug')) changes.slug = readSlug(body);
  if (has('niche')) changes.niche = readChoice(body, 'niche', Object.values(orgNicheEnum));
  if (has('monogram')) changes.monogram = readMonogram(body);
  if (has('timeZone')) changes.timeZone = readTimeZone(body);
  if (has('demoMode')) changes.demoMode = body.demoMode === true;
  if (has('brandAccent')) {
    const brandAccent = readAccent(body);
    Object.assign(changes, { brandAccent, brandOnAccent: onAccentFor(brandAccent) });
  }
  if (has('floorCapacity')) changes.floorCapacity = readNumber(body, 'floorCapacity', MOST_PEOPLE) || null;
  for (const name of OPTIONAL_TEXTS) if (has(name)) changes[name] = readShort(body, name) || null;
  return changes;
}

function readNumber(body: Body, name: string, most: number, isWhole = true): number {
  const value = body[name];
  const isNumber =
    typeof value === 'number' && (isWhole ? Number.isSafeInteger(value) : Number.isFinite(value));
  if (!isNumber || value < 0 || value > most) throw badInput(name, `must be a number up to ${most}`);
  return value;
}

/** The rules that a request changes, over those that hold. */
export const readBookingRules = (stored: BookingRules, changes: Body): BookingRules =>
  readRules({ ...stored, ...changes });

const readRules = (body: Body): BookingRules => ({
  usePasses: body.usePasses === true,
  bookingWindowDays: readNumber(body, 'bookingWindowDays', MOST_DAYS_AHEAD),
  bookingClosesMin: readNumber(body, 'bookingClosesMin', 1440),
  maxPerDay: readNumber(body, 'maxPerDay', 20),
  lateCancelHr: readNumber(body, 'lateCancelHr', 168),
  lateCancelFeeUsd: readNumber(body, 'lateCancelFeeUsd', 500, false),
  noShowFeeUsd: readNumber(body, 'noShowFeeUsd', 500, false),
  forfeitClass: body.forfeitClass === true,
  autoPromote: body.autoPromote === true,
  promoteCutoffMin: readNumber(body, 'promoteCutoffMin', 1440),
  waitlistMax: readNumber(body, 'waitlistMax', 500),
});

/** Why an address can't be had. Null when it is free. */
export function whyTaken(slug: string, owner: { orgId: string } | undefined, orgId?: string): string | null {
  if (slug.length < SHORTEST_GYM_ADDRESS) return 'The public address needs at least 3 letters or numbers.';
  if (isDemoGymAddress(slug)) return 'That address belongs to a demo gym. Try another one.';
  return owner && owner.orgId !== orgId ? 'Another gym has that address. Try another one.' : null;
}
