import type { ApiFailure, ApiRequestConfig, QueryRecord } from '@corvanta/shared/src/api/client';
import type { PathId } from '@corvanta/shared/src/api/send';
import useSWR, { type SWRConfiguration } from 'swr';

/** What an operation's function resolves with. */
export type AnswerOf<Operation extends (...args: never[]) => unknown> = Awaited<ReturnType<Operation>>;

export type QueryHookOptions<Answer = unknown> = {
  /** Cache options for this hook only. They override all others. */
  query?: SWRConfiguration<Answer, ApiFailure>;
  client?: ApiRequestConfig;
  /** With false nothing is fetched and no data is returned. */
  shouldFetch?: boolean;
  /** An entry that was read once is not read again by itself. */
  immutable?: boolean;
};

type QueryTarget = { url: string; params?: Record<string, PathId> };

export type QueryKey = [target: QueryTarget, query?: QueryRecord];

/**
 * Features find cached entries by this form: first the URL template with the path's ids, then the query record if
 * the caller passed one, even an empty one.
 */
export const queryKey = (target: QueryTarget, query?: QueryRecord): QueryKey =>
  query ? [target, query] : [target];

const NEVER_AGAIN = { revalidateIfStale: false, revalidateOnFocus: false, revalidateOnReconnect: false };

/** The code behind every generated query hook. */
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

/** For a read that changes data on the server. Repeating it by itself would change them again. */
export const askOnce = <Answer>(options: QueryHookOptions<Answer>): QueryHookOptions<Answer> => ({
  ...options,
  immutable: true,
  query: { shouldRetryOnError: false, ...options.query },
});
