import { useUserSetting } from '#/lib/session/userSettings';

/** Decides which version of an exercise's pictures shows. Null when nobody is signed in or nothing was said. */
export const useUserGender = () => useUserSetting('gender') ?? null;
