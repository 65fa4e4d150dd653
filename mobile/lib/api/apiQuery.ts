import type { ApiFailure, ApiRequestConfig, QueryRecord } from '@corvanta/shared/src/api/client';
import type { PathId } from '@corvanta/shared/src/api/send';
import useSWR, { type SWRConfiguration } from 'swr';

/** What an operation's function resolves with. */
export type AnswerOf<Operation extends (...args: never[]) => unknown> = Awaited<ReturnType<Operation>>;

export type QueryHookOptions<Answer = unknown> = {
  /** Options of the cache for this hook alone; they override everything else. */
  query?: SWRConfiguration<Answer, ApiFailure>;
  client?: ApiRequestConfig;
  /** False fetches nothing and shows nothing. */
  shouldFetch?: boolean;
  /** Once read, the entry is never read again by itself. */
  immutable?: boolean;
};

type QueryTarget = { url: string; params?: Record<string, PathId> };

export type QueryKey = [target: QueryTarget, query?: QueryRecord];

/**
 * Features find cached entries by this form: first the URL template with the path's ids, then the query record, which
 * stands there whenever the caller gives one, be it empty.
 */
export const queryKey = (target: QueryTarget, query?: QueryRecord): QueryKey =>
  query ? [target, query] : [target];

const NEVER_AGAIN = { revalidateIfStale: false, revalidateOnFocus: false, revalidateOnReconnect: false };

/** The body of every generated query hook. */
export function useApiQuery<Answer>(
  key: QueryKey,
  fetcher: () => Promise<Answer>,
  { query, shouldFetch = true, immutable = false }: QueryHookOptions<Answer>,
) {
  return useSWR<Answer, ApiFailure>(shouldFetch ? key : null, {
    fetcher,
    ...(immutable && NEVER_AGAIN),
    ...query,
  });
}

/** For a read that changes data on the server: repeating it unasked would change them again. */
export const askOnce = <Answer>(options: QueryHookOptions<Answer>): QueryHookOptions<Answer> => ({
  ...options,
  immutable: true,
  query: { shouldRetryOnError: false, ...options.query },
});
