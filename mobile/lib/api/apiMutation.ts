import type { ApiFailure, ApiRequestConfig, QueryRecord } from '@corvanta/shared/src/api/client';
import useSWRMutation, { type SWRMutationConfiguration } from 'swr/mutation';

export type MutationHookOptions<Answer = unknown> = {
  /** Options of the cache for this hook alone. */
  mutation?: Omit<SWRMutationConfiguration<Answer, ApiFailure, MutationKey | null>, 'fetcher'>;
  client?: ApiRequestConfig;
  /** For the few writes that take a query. */
  params?: QueryRecord;
  /** False leaves the hook without a key, and nothing can be sent. */
  shouldFetch?: boolean;
};

export type MutationKey = [{ url: string }];

/** The body of every generated mutation hook: `trigger` takes the request's body. */
export function useApiMutation<Answer, Body>(
  key: MutationKey,
  write: (body: Body) => Promise<Answer>,
  { mutation, shouldFetch = true }: MutationHookOptions<Answer>,
) {
  return useSWRMutation<Answer, ApiFailure, MutationKey | null, Body>(
    shouldFetch ? key : null,
    (_key: MutationKey, { arg }: { arg: Body }) => write(arg),
    mutation,
  );
}
