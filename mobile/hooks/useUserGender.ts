import { useAuth } from '#/lib/session/useAuth';

/** Decides which version of an exercise's pictures shows. Null when nobody is signed in or nothing was said. */
export const useUserGender = () => useAuth().authData?.userInfo.userPrivateMeta?.gender ?? null;
