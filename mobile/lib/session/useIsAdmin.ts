import { useAuth } from './useAuth';

/** Whether to offer what is meant for administrators. The server checks for itself. */
export const useIsAdmin = () => useAuth().authData?.userInfo.roles?.includes('Admin') ?? false;
