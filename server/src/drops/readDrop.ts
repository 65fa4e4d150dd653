import { poopLogVisibilityEnum } from '@corvanta/shared/src/api/valueSets/poopLogVisibilityEnum.generated';
import { LONGEST_STAY_SECONDS, type NewDrop } from '@corvanta/shared/src/drops/PoopLog';
import { badInput, readChoice, readOptionalText, readRecord } from '../api/input.ts';

const LONGEST_PLACE = 120;
const FIRST_DAY = Date.UTC(1970, 0, 2);

function readNumber(
  record: Record<string, unknown>,
  name: string,
  least: number,
  most: number,
): number | undefined {
  const value = record[name];
  if (value === undefined || value === null) return undefined;
  if (typeof value !== 'number' || !(value >= least && value <= most)) {
    throw badInput(name, `must be from ${least} to ${most}`);
  }
  return value;
}

function requireWhole(record: Record<string, unknown>, name: string, most: number): number {
  const value = readNumber(record, name, 1, most);
  if (!Number.isInteger(value)) throw badInput(name, `must be a whole number from 1 to ${most}`);
  return value as number;
}

/** Takes a drop from a device or a file, whose moment can't be ahead. */
export function readDrop(sent: unknown, now: number): NewDrop {
  const body = readRecord(sent);
  const time = Date.parse(readOptionalText(body, 'loggedAt') ?? '');
  if (!(time >= FIRST_DAY && time <= now + LONGEST_STAY_SECONDS * 1000)) {
    throw badInput('loggedAt', 'is no moment that has been');
  }
  const latitude = readNumber(body, 'latitude', -90, 90);
  const longitude = readNumber(body, 'longitude', -180, 180);
  const durationSeconds = readNumber(body, 'durationSeconds', 0, LONGEST_STAY_SECONDS);
  const locationName = readOptionalText(body, 'locationName')?.slice(0, LONGEST_PLACE);
  return {
    bristolType: requireWhole(body, 'bristolType', 7),
    rating: requireWhole(body, 'rating', 5),
    loggedAt: new Date(time).toISOString(),
    visibility: readChoice(
      { visibility: 'FRIENDS', ...body },
      'visibility',
      Object.values(poopLogVisibilityEnum),
    ),
    ...(durationSeconds !== undefined && { durationSeconds: Math.round(durationSeconds) }),
    ...(latitude !== undefined && longitude !== undefined && { latitude, longitude }),
    ...(locationName && { locationName }),
  };
}
