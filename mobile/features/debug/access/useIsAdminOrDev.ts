import { useIsAdmin } from '#/lib/session/useIsAdmin';

/** Whether the hidden menu offers what only administrators may do. */
export const useIsAdminOrDev = useIsAdmin;
