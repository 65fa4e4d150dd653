import type { UserInfo, UserPrivateMeta } from '@corvanta/shared/src/account/UserInfo';
import { isRecord } from '@corvanta/shared/src/utils/isRecord';
import { createPersistedExternalStore } from '#/lib/stores/createPersistedExternalStore';
import { secureJson } from '#/lib/stores/secureJson';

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
  ...secureJson('cv-setting-choices'),
});

// If the clock was set back, the age of the choice is unknown.
const isHeld = ({ sentAt }: SettingChoice, now: number) =>
  sentAt === null || Math.abs(now - sentAt) < SETTLE_MS;

export function keepChoices(userId: string, settings: Partial<UserSettings>): readonly SettingChoice[] {
  const newest = Object.entries(settings).map(([name, value]) => ({ userId, name, value, sentAt: null }));
  const isReplaced = (choice: SettingChoice) => choice.userId === userId && choice.name in settings;
  choices.update((all) => [
    ...all.filter((choice) => !isReplaced(choice) && isHeld(choice, Date.now())),
    ...newest,
  ]);
  return newest;
}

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

/** The server's record with the choices that were made on this device. */
export function withChoices(user: UserInfo): UserInfo {
  const { userPrivateMeta, ...fields } = toUserInfo(getChoices(user.userId));
  return {
    ...user,
    ...fields,
    ...(userPrivateMeta && { userPrivateMeta: { ...user.userPrivateMeta, ...userPrivateMeta } }),
  };
}
