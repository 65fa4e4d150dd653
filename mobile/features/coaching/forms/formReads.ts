import type { ApiFailure } from '@corvanta/shared/src/api/client';
import { getCoachingClientForm } from '@corvanta/shared/src/api/client/getCoachingClientForm.generated';
import { getCoachingClientForms } from '@corvanta/shared/src/api/client/getCoachingClientForms.generated';
import { getCoachingClientFormSchedule } from '@corvanta/shared/src/api/client/getCoachingClientFormSchedule.generated';
import { getCoachingFormTemplates } from '@corvanta/shared/src/api/client/getCoachingFormTemplates.generated';
import { getMyCoachingForm } from '@corvanta/shared/src/api/client/getMyCoachingForm.generated';
import { getMyCoachingForms } from '@corvanta/shared/src/api/client/getMyCoachingForms.generated';
import type { CoachingFormAssignment } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { useCallback } from 'react';
import useSWR, { type SWRConfiguration, useSWRConfig } from 'swr';
import { COACHING_FORMS, isCoachingForm } from '../data/coachingAccount';
import { coachDrafts } from '../drafts/coachDrafts';

/** Whoever signs in next must not send or read for the account before. */
export function coachingFormHeaders(accountId: string | null): Record<string, string> {
  if (!accountId) throw new Error('Sign in again before saving a coaching form.');
  return { 'X-Coaching-Account-Id': accountId };
}

interface FormsOptions<Answer> {
  enabled?: boolean;
  query?: SWRConfiguration<Answer, ApiFailure>;
}

/** A read of questionnaires. The account stands second in the key, so that all of them are read anew at once. */
export function useFormsQuery<Answer>(
  accountId: string | null,
  parts: readonly unknown[],
  fetcher: (headers: Record<string, string>) => Promise<Answer>,
  { enabled = true, query }: FormsOptions<Answer> = {},
) {
  const isEnabled = accountId !== null && enabled;
  const answer = useSWR<Answer, ApiFailure>(isEnabled ? [COACHING_FORMS, accountId, ...parts] : null, {
    ...query,
    fetcher: () => fetcher(coachingFormHeaders(accountId)),
    keepPreviousData: false,
  });
  return {
    data: isEnabled ? answer.data : undefined,
    error: isEnabled ? answer.error : undefined,
    isLoading: isEnabled && answer.isLoading,
    mutate: answer.mutate,
  };
}

export function useRefreshCoachingForms(accountId: string | null) {
  const { mutate } = useSWRConfig();
  return useCallback(async () => {
    if (!accountId) return;
    await mutate((key) => isCoachingForm(key, accountId));
  }, [accountId, mutate]);
}

interface TemplatesOptions {
  archived?: boolean;
  search?: string;
  page?: number;
  pageSize?: number;
  enabled?: boolean;
}

export function useCoachFormTemplates(
  accountId: string | null,
  { archived = false, search = '', page = 1, pageSize = 12, ...options }: TemplatesOptions = {},
) {
  const params = { archived, ...(search && { search }), page, pageSize };
  return useFormsQuery(
    accountId,
    ['templates', { archived, search, page, pageSize }],
    (headers) => getCoachingFormTemplates(params, headers),
    options,
  );
}

interface Paging {
  page?: number;
  pageSize?: number;
  query?: { refreshInterval?: number };
}

export const useCoachClientForms = (
  accountId: string | null,
  clientId: string,
  { page = 1, pageSize = 5, query = {} }: Paging = {},
) =>
  useFormsQuery(
    accountId,
    ['client', clientId, { page, pageSize }],
    (headers) => getCoachingClientForms(clientId, { page, pageSize }, headers),
    { query },
  );

export const useCoachFormSchedule = (accountId: string | null, clientId: string, from: string, to: string) =>
  useFormsQuery(accountId, ['client-schedule', clientId, { from, to }], (headers) =>
    getCoachingClientFormSchedule(clientId, { from, to }, headers),
  );

export const useMyCoachingForms = (
  accountId: string | null,
  { page = 1, pageSize = 5, query = {} }: Paging = {},
) =>
  useFormsQuery(
    accountId,
    ['mine', { page, pageSize }],
    (headers) => getMyCoachingForms({ page, pageSize }, headers),
    { query },
  );

/** Who looks at a questionnaire: the client whose it is, or the coach of a client. */
export type FormViewer = { role: 'client' } | { role: 'coach'; clientId: string };

/** As it is now, not as a list had it. What was typed earlier is there by then, too. */
export async function readFormAssignment(
  accountId: string | null,
  viewer: FormViewer,
  assignmentId: string,
): Promise<CoachingFormAssignment> {
  const headers = coachingFormHeaders(accountId);
  await coachDrafts.whenRead();
  const { data } =
    viewer.role === 'coach'
      ? await getCoachingClientForm(viewer.clientId, assignmentId, headers)
      : await getMyCoachingForm(assignmentId, headers);
  return data;
}
