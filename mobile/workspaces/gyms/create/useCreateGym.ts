import type { Once } from '@corvanta/shared/src/api/client';
import { createOrg } from '@corvanta/shared/src/api/client/createOrg.generated';
import { updateOrg } from '@corvanta/shared/src/api/client/updateOrg.generated';
import { type CreateOrgDraft, createOrgRequest } from '@corvanta/shared/src/gyms/createOrgDraft';
import { parseFloorCapacity } from '@corvanta/shared/src/gyms/orgFields';
import type { SettingsPatch } from '@corvanta/shared/src/gyms/settingsDraft';
import { useSWRConfig } from 'swr';
import { getMyOrgsQueryKey } from '#/lib/api/hooks/useGetMyOrgs.generated';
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
  return async (draft: CreateOrgDraft, logo: string, once: Once): Promise<CreatedGym> => {
    const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
    const request = { ...createOrgRequest(draft, { timeZone }), language: chosenLanguage.getSnapshot() };
    const { orgId } = (await createOrg(request, { once })).data;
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
