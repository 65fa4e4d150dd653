import { checkInOrgMember } from '@corvanta/shared/src/api/client/checkInOrgMember.generated';
import { type DeskAction, deskToastLine } from '@corvanta/shared/src/gyms/classes/deskRules';
import type { RosterMember } from '@corvanta/shared/src/gyms/members/MemberFile';
import { useMemo, useState } from 'react';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { toast } from '#/components/toast/toast';
import { useLatest } from '#/hooks/useLatest';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { createExternalStore, type ExternalStore } from '#/lib/stores/createExternalStore';

export interface DeskCheckIn {
  /** Whose check-in is under way. Only the buttons follow it, so that no row is drawn again for another's. */
  busyId: ExternalStore<string | null>;
  run: (member: Pick<RosterMember, 'memberId' | 'name'>, action: DeskAction) => Promise<void>;
}

/** Checks people in and out, one at a time. */
export function useDeskCheckIn(
  orgId: string,
  onDone: (memberId: string, checkedInNow: boolean) => unknown,
): DeskCheckIn {
  const { t } = useLocalization();
  const [busyId] = useState(() => createExternalStore<string | null>({ initialValue: null }));
  const latest = useLatest({ t, onDone });
  return useMemo(
    () => ({
      busyId,
      run: async ({ memberId, name }, action) => {
        if (busyId.getSnapshot() !== null) return;
        busyId.set(memberId);
        const { t: say } = latest.current;
        try {
          await checkInOrgMember(orgId, memberId, { checkOut: action === 'checkOut', source: 'DESK' });
        } catch (failure) {
          haptics.error();
          toast.error(coachingErrorMessage(failure, say('Could not update check-in')));
          return;
        } finally {
          busyId.set(null);
        }
        haptics.success();
        toast.success(say(deskToastLine(name, action)));
        latest.current.onDone(memberId, action === 'checkIn');
      },
    }),
    [busyId, latest, orgId],
  );
}
