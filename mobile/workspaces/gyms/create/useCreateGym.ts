import type { ApiFailure } from '@corvanta/shared/src/api/client';
import { createOrg } from '@corvanta/shared/src/api/client/createOrg.generated';
import { getMyOrgs } from '@corvanta/shared/src/api/client/getMyOrgs.generated';
import { updateOrg } from '@corvanta/shared/src/api/client/updateOrg.generated';
import { refusalCode } from '@corvanta/shared/src/coaching/coachingAssignments';
import { type CreateOrgDraft, createOrgRequest } from '@corvanta/shared/src/gyms/createOrgDraft';
import { parseFloorCapacity } from '@corvanta/shared/src/gyms/orgFields';
import type { NewOrg } from '@corvanta/shared/src/gyms/OrgDetail';
import type { SettingsPatch } from '@corvanta/shared/src/gyms/settingsDraft';
import { useRef } from 'react';
import { useSWRConfig } from 'swr';
import { getMyOrgsQueryKey } from '#/lib/api/hooks/useGetMyOrgs.generated';
import { getFailureStatus } from '#/lib/client/apiErrors';
import { chosenLanguage } from '#/lib/localization/chosenLanguage';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export interface CreatedGym {
  orgId: string;
  /** False when the gym stands, but its logo or capacity could not be saved. */
  isWhole: boolean;
}

/** Creates a gym, and then adds what the request for it can't hold. */
export function useCreateGym() {
  const { mutate } = useSWRConfig();
  const unanswered = useRef(new Set<string>());
  return async (draft: CreateOrgDraft, logo: string): Promise<CreatedGym> => {
    const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
    const request = { ...createOrgRequest(draft, { timeZone }), language: chosenLanguage.getSnapshot() };
    const orgId = await createOnce(request, unanswered.current);
    const { value: floorCapacity } = parseFloorCapacity(draft.floorCapacity);
    const patch: SettingsPatch = {
      ...(floorCapacity && { floorCapacity }),
      ...(logo && { brand: { logo, mark: logo } }),
    };
    const isWhole =
      Object.keys(patch).length === 0 ||
      (await updateOrg(orgId, patch).then(
        () => true,
        () => false,
      ));
    // The gym stands, whether or not its list can be read now.
    await mutate(getMyOrgsQueryKey()).catch(reportUnexpected);
    return { orgId, isWhole };
  };
}

const LOWEST_SERVER_FAULT = 500;

/**
 * After a lost answer the address is taken by the very gym that was asked for. Without one it is an older gym, which
 * stays as it is. `unanswered` holds the addresses that were asked for in vain.
 */
async function createOnce(request: NewOrg, unanswered: Set<string>): Promise<string> {
  try {
    return (await createOrg(request)).data.orgId;
  } catch (failure) {
    if (refusalCode(failure as ApiFailure) !== 'slug_taken') {
      if ((getFailureStatus(failure) ?? LOWEST_SERVER_FAULT) >= LOWEST_SERVER_FAULT) {
        unanswered.add(request.slug);
      }
      throw failure;
    }
    if (!unanswered.has(request.slug)) throw failure;
    const mine = await getMyOrgs().catch(reportUnexpected);
    const own = mine?.data.orgs.find(({ slug, viewer }) => slug === request.slug && viewer.role === 'OWNER');
    if (!own) throw failure;
    return own.orgId;
  }
}
