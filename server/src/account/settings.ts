import type { UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import { poopLogVisibilityEnum } from '@corvanta/shared/src/api/valueSets/poopLogVisibilityEnum.generated';
import { workoutProgressionPreferencesEffortScaleEnum } from '@corvanta/shared/src/api/valueSets/workoutProgressionPreferencesEffortScaleEnum.generated';
import { workoutProgressionPreferencesModeEnum } from '@corvanta/shared/src/api/valueSets/workoutProgressionPreferencesModeEnum.generated';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { mergeChanges } from '@corvanta/shared/src/utils/mergeFields';
import { toRecord } from '@corvanta/shared/src/utils/toRecord';
import type { ServerContext } from '../context.ts';
import { badInput } from '../api/input.ts';
import { inTransaction, tellChange } from '../database/inTransaction.ts';
import { type Account, changeAccount, claimHandle, requireAccount } from './accounts.ts';
import { readUserName } from './signIn.ts';

/** Far more than anybody's choices take. Each search among people reads those of all. */
const MOST_CHARACTERS = 32_000;

type Check = (value: unknown) => boolean;

const isBoolean: Check = (value) => typeof value === 'boolean';
const isNumber: Check = (value) => typeof value === 'number' && Number.isFinite(value);
const isTextList: Check = (value) => Array.isArray(value) && value.every((item) => typeof item === 'string');
const oneOf =
  (...choices: string[]): Check =>
  (value) =>
    choices.some((choice) => choice === value);
/** Checks a record's known fields, if they are present. */
const recordOf =
  (checks: Record<string, Check>): Check =>
  (value) =>
    isRecord(value) &&
    Object.entries(checks).every(([name, check]) => (value[name] ?? null) === null || check(value[name]));

const isTimeZone: Check = (value) => {
  try {
    return typeof value === 'string' && Boolean(new Intl.DateTimeFormat('en', { timeZone: value }));
  } catch {
    return false;
  }
};

/** The fields of their own record that a person may change. The server sets all others. */
const CHECKS = {
  userName: (value) => typeof value === 'string',
  measurementSystem: oneOf('metric', 'imperial'),
  startWeekOnSunday: isBoolean,
  onboardingStatus: oneOf('NotStarted', 'EmailVerification', 'ProfileSetup', 'Tutorial', 'Completed'),
  autoStopAbandonedWorkouts: isNumber,
  darkTheme: oneOf('dark', 'oled'),
  themeMode: oneOf('light', 'dark', 'system'),
  colorTheme: oneOf('gold', 'teal', 'blue', 'purple', 'coral', 'green', 'pink'),
  enabledWorkspaces: isTextList,
  timeZone: isTimeZone,
  userPrivateMeta: recordOf({
    seenTourIds: isTextList,
    shareHealthActivities: isBoolean,
    showWorkoutsInFeed: isBoolean,
    showRecordingsInFeed: isBoolean,
    dropVisibility: oneOf(...Object.values(poopLogVisibilityEnum)),
    workoutProgression: recordOf({
      mode: oneOf(...Object.values(workoutProgressionPreferencesModeEnum)),
      effortScale: oneOf(...Object.values(workoutProgressionPreferencesEffortScaleEnum)),
    }),
  }),
} satisfies Record<string, Check>;

/**
 * Changes the fields that were sent; null clears one. `before` tells what lists and records were changed from: they are
 * joined with what other devices have made of them meanwhile.
 */
export function changeSettings(
  context: ServerContext,
  userId: string,
  { before = {}, ...changes }: Record<string, unknown>,
) {
  if (!isRecord(before)) throw badInput('before', 'is not a record');
  for (const [name, value] of Object.entries(changes)) {
    const check = Object.hasOwn(CHECKS, name) ? CHECKS[name as keyof typeof CHECKS] : undefined;
    if (!check) throw badInput(name, 'cannot be changed here');
    if (value !== null && !check(value)) throw badInput(name, 'has a value that is not offered');
  }
  const { userName: _, userPrivateMeta, ...plain } = changes;
  const { settings, userName: oldName } = requireAccount(context, userId);
  const userName = readUserName(changes);
  if (userName && userName.toLowerCase() !== oldName?.toLowerCase()) {
    claimHandle(context, userName);
  }
  const changed: Account['settings'] = {
    ...settings,
    ...(join(before, settings, plain) as Account['settings']),
    ...(userPrivateMeta
      ? { userPrivateMeta: mergeMeta(settings.userPrivateMeta, userPrivateMeta, before.userPrivateMeta) }
      : {}),
  };
  const [was, is] = [JSON.stringify(settings), JSON.stringify(changed)];
  if (is.length > Math.max(MOST_CHARACTERS, was.length))
    throw badInput('body', 'makes the settings too long');
  inTransaction(context, () => {
    changeAccount(context, userId, { ...(userName && { userName }), settings: changed });
    tellChange(context, 'settings', userId, { id: userId, before: was, after: is });
  });
}

/**
 * Fields that weren't sent stay. Two devices may have seen different tours, so those are combined, and a seen tour
 * never becomes unseen.
 */
function mergeMeta(
  stored: UserPrivateMeta | null | undefined,
  sent: UserPrivateMeta,
  before: unknown,
): UserPrivateMeta {
  const seenTourIds = new Set([...(stored?.seenTourIds ?? []), ...(sent.seenTourIds ?? [])]);
  return {
    ...stored,
    ...join(before, stored, sent),
    ...(seenTourIds.size > 0 && { seenTourIds: [...seenTourIds] }),
  };
}

/** The sent fields, joined with the stored ones where it is known what they were changed from. */
const join = (before: unknown, stored: object | null | undefined, sent: object) =>
  Object.fromEntries(
    Object.entries(sent).map(([name, value]) => {
      const isKnown = isRecord(before) && Object.hasOwn(before, name);
      return [name, isKnown ? mergeChanges(before[name], toRecord(stored)[name], value) : value];
    }),
  );
