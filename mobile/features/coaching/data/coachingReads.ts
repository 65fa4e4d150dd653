import type { QueryRecord } from '@corvanta/shared/src/api/client';
import { getCoachingClient } from '@corvanta/shared/src/api/client/getCoachingClient.generated';
import { getCoachingClientPreview } from '@corvanta/shared/src/api/client/getCoachingClientPreview.generated';
import { getCoachingClients } from '@corvanta/shared/src/api/client/getCoachingClients.generated';
import { getCoachingDemoClients } from '@corvanta/shared/src/api/client/getCoachingDemoClients.generated';
import { getCoachingFeed } from '@corvanta/shared/src/api/client/getCoachingFeed.generated';
import { getCoachingInvitations } from '@corvanta/shared/src/api/client/getCoachingInvitations.generated';
import { getCoachingLibrary } from '@corvanta/shared/src/api/client/getCoachingLibrary.generated';
import { getCoachingLibrarySummary } from '@corvanta/shared/src/api/client/getCoachingLibrarySummary.generated';
import { getCoachingSession } from '@corvanta/shared/src/api/client/getCoachingSession.generated';
import { getCoachSettings } from '@corvanta/shared/src/api/client/getCoachSettings.generated';
import { getCoachSquads } from '@corvanta/shared/src/api/client/getCoachSquads.generated';
import { getMyCoaching } from '@corvanta/shared/src/api/client/getMyCoaching.generated';
import type { AnswerOf } from '#/lib/api/apiQuery';
import { getCoachingClientPreviewQueryKey } from '#/lib/api/hooks/useGetCoachingClientPreview.generated';
import { getCoachingClientQueryKey } from '#/lib/api/hooks/useGetCoachingClient.generated';
import { getCoachingClientsQueryKey } from '#/lib/api/hooks/useGetCoachingClients.generated';
import { getCoachingDemoClientsQueryKey } from '#/lib/api/hooks/useGetCoachingDemoClients.generated';
import { getCoachingFeedQueryKey } from '#/lib/api/hooks/useGetCoachingFeed.generated';
import { getCoachingInvitationsQueryKey } from '#/lib/api/hooks/useGetCoachingInvitations.generated';
import { getCoachingLibraryQueryKey } from '#/lib/api/hooks/useGetCoachingLibrary.generated';
import { getCoachingLibrarySummaryQueryKey } from '#/lib/api/hooks/useGetCoachingLibrarySummary.generated';
import { getCoachingSessionQueryKey } from '#/lib/api/hooks/useGetCoachingSession.generated';
import { getCoachSettingsQueryKey } from '#/lib/api/hooks/useGetCoachSettings.generated';
import { getCoachSquadsQueryKey } from '#/lib/api/hooks/useGetCoachSquads.generated';
import { getMyCoachingQueryKey } from '#/lib/api/hooks/useGetMyCoaching.generated';
import { coachingHeaders, useCoachingAccountId } from './coachingAccount';
import { type CoachingQueryOptions, useCoachingQuery } from './useCoachingQuery';

type Options<Operation extends (...args: never[]) => unknown> = CoachingQueryOptions<AnswerOf<Operation>>;

/** The server's coaching data, each read under the name of its operation. */
export const useGetCoachingSession = (options?: Options<typeof getCoachingSession>) =>
  useCoachingQuery(getCoachingSessionQueryKey(), () => getCoachingSession(), options);

export const useGetCoachingClients = (options?: Options<typeof getCoachingClients>) =>
  useCoachingQuery(getCoachingClientsQueryKey(), () => getCoachingClients(), options);

export const useGetCoachingClient = (clientId: string, options?: Options<typeof getCoachingClient>) =>
  useCoachingQuery(getCoachingClientQueryKey(clientId), () => getCoachingClient(clientId), options);

export const useGetMyCoaching = (options?: Options<typeof getMyCoaching>) =>
  useCoachingQuery(getMyCoachingQueryKey(), () => getMyCoaching(), options);

export const useGetCoachingInvitations = (options?: Options<typeof getCoachingInvitations>) =>
  useCoachingQuery(getCoachingInvitationsQueryKey(), () => getCoachingInvitations(), options);

export const useGetCoachingLibrary = ({
  params,
  ...options
}: Options<typeof getCoachingLibrary> & { params?: QueryRecord } = {}) =>
  useCoachingQuery(getCoachingLibraryQueryKey(params), () => getCoachingLibrary(params), options);

export function useGetCoachingClientPreview(
  clientId: string,
  options?: Options<typeof getCoachingClientPreview>,
) {
  const headers = coachingHeaders(useCoachingAccountId());
  const key = getCoachingClientPreviewQueryKey(clientId);
  return useCoachingQuery(key, () => getCoachingClientPreview(clientId, headers), options);
}

export const useGetCoachingDemoClients = (options?: Options<typeof getCoachingDemoClients>) =>
  useCoachingQuery(getCoachingDemoClientsQueryKey(), () => getCoachingDemoClients(), options);

export const useGetCoachingLibrarySummary = (options?: Options<typeof getCoachingLibrarySummary>) =>
  useCoachingQuery(getCoachingLibrarySummaryQueryKey(), () => getCoachingLibrarySummary(), options);

export const useGetCoachSettings = (options?: Options<typeof getCoachSettings>) =>
  useCoachingQuery(getCoachSettingsQueryKey(), () => getCoachSettings(), options);

export const useGetCoachSquads = (options?: Options<typeof getCoachSquads>) =>
  useCoachingQuery(getCoachSquadsQueryKey(), () => getCoachSquads(), options);

export const useGetCoachingFeed = (options?: Options<typeof getCoachingFeed>) =>
  useCoachingQuery(getCoachingFeedQueryKey(), () => getCoachingFeed(), options);
