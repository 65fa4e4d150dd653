import { useRefreshControl } from '#/components/lists/useRefreshControl';
import { optional } from '#/db/optional';

/** Pulling the page down syncs. */
export const useGoalsRefreshControl = () => useRefreshControl(() => optional.syncDatabase());
