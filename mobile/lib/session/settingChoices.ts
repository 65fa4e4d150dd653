import type { UserInfo, UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { mergeChanges } from '@corvanta/shared/src/utils/mergeFields';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { deviceJson } from '#/lib/stores/deviceJson';

const NOT_PRIVATE = [
  'measurementSystem',
  'startWeekOnSunday',
  'timeZone',
  'onboardingStatus',
  'autoStopAbandonedWorkouts',
  'enabledWorkspaces',
  'darkTheme',
  'themeMode',
  'colorTheme',
] as const satisfies readonly (keyof UserInfo)[];

/** What people set about themselves. Most of these fields are in the private part of their record. */
export type UserSettings = Pick<UserInfo, (typeof NOT_PRIVATE)[number]> & UserPrivateMeta;
export type SettingName = keyof UserSettings;

/** A setting that was chosen on this device and that the server's record may not have yet. */
export interface SettingChoice {
  userId: string;
  name: string;
  value: unknown;
  /** What it was changed from; null for what this device didn't know. An older app has kept none. */
  before?: unknown;
  /** Null until the server has accepted it. */
  sentAt: number | null;
}

/** After accepting a setting, the server may return the old value for this long. */
const SETTLE_MS = 15_000;

const isChoice = (stored: unknown): stored is SettingChoice =>
  isRecord(stored) && typeof stored.userId === 'string' && typeof stored.name === 'string';

const choices = createPersistedExternalStore<readonly SettingChoice[]>({
  initialValue: [],
  sanitize: (stored) => (Array.isArray(stored) ? stored.filter(isChoice) : []),
  ...deviceJson('cv-setting-choices'),
});

// If the clock was set back, the age of the choice is unknown.
const isHeld = ({ sentAt }: SettingChoice, now: number) =>
  sentAt === null || Math.abs(now - sentAt) < SETTLE_MS;

/** Keeps what was chosen. `known` are the settings as the person saw them. */
export function keepChoices(
  userId: string,
  settings: Partial<UserSettings>,
  known: UserSettings,
): readonly SettingChoice[] {
  const isReplaced = (choice: SettingChoice) => choice.userId === userId && choice.name in settings;
  const waiting = choices.getSnapshot().filter((choice) => isReplaced(choice) && choice.sentAt === null);
  const newest = Object.entries(settings).map(([name, value]) => {
    const earlier = waiting.find((choice) => choice.name === name);
    const before = earlier ? beginningOf(earlier, value) : (known[name as SettingName] ?? null);
    return { userId, name, value, before, sentAt: null };
  });
  choices.update((all) => [
    ...all.filter((choice) => !isReplaced(choice) && isHeld(choice, Date.now())),
    ...newest,
  ]);
  return newest;
}

/**
 * What a choice was changed from that takes the place of a waiting one. The server may have that one already, though its
 * answer never came: so whatever it changed counts as changed, also where it is now as it was in the beginning.
 */
const beginningOf = ({ before, value }: SettingChoice, next: unknown) =>
  mergeChanges(next, before ?? (isRecord(value) ? {} : null), value);

/** A setting that was changed again in the meantime is a new choice, and stays unsent. */
export const markSent = (sent: readonly SettingChoice[], sentAt: number) =>
  choices.update((all) => all.map((choice) => (sent.includes(choice) ? { ...choice, sentAt } : choice)));
export const dropChoice = (refused: SettingChoice) =>
  choices.update((all) => all.filter((choice) => choice !== refused));

/** The choices that still override the server's record. */
export const getChoices = (userId: string, now = Date.now()) =>
  choices.getSnapshot().filter((choice) => choice.userId === userId && isHeld(choice, now));

/** These choices as fields of a person's record. */
export function toUserInfo(chosen: readonly Pick<SettingChoice, 'name' | 'value'>[]): Partial<UserInfo> {
  const isPrivate = ({ name }: { name: string }) => !NOT_PRIVATE.some((field) => field === name);
  const toFields = (some: typeof chosen) => Object.fromEntries(some.map(({ name, value }) => [name, value]));
  const userPrivateMeta = toFields(chosen.filter(isPrivate));
  return {
    ...toFields(chosen.filter((choice) => !isPrivate(choice))),
    ...(Object.keys(userPrivateMeta).length > 0 && { userPrivateMeta }),
  };
}

/** For the server, which joins lists and records with what other devices have made of them. */
export const toBefore = (chosen: readonly SettingChoice[]) =>
  toUserInfo(chosen.filter(isJoined).map(({ name, before }) => ({ name, value: before })));

const isJoined = ({ value, before }: SettingChoice) =>
  before !== undefined && (Array.isArray(value) || isRecord(value));

/** The server's record with the choices that were made on this device. */
export const withChoices = (user: UserInfo): UserInfo =>
  getChoices(user.userId).reduce((record, choice) => {
    const { name, before, value } = choice;
    const stored = readSettings(record)[name as SettingName];
    return withSettings(record, [
      { name, value: isJoined(choice) ? mergeChanges(before, stored, value) : value },
    ]);
  }, user);

export const readSettings = (user: UserInfo | undefined): UserSettings => ({
  ...user?.userPrivateMeta,
  ...user,
});

/** The record with some settings changed. */
export function withSettings(user: UserInfo, chosen: Parameters<typeof toUserInfo>[0]): UserInfo {
  const { userPrivateMeta, ...fields } = toUserInfo(chosen);
  return {
    ...user,
    ...fields,
    ...(userPrivateMeta && { userPrivateMeta: { ...user.userPrivateMeta, ...userPrivateMeta } }),
  };
}
