import { updateOrgStaff } from '@corvanta/shared/src/api/client/updateOrgStaff.generated';
import type { StaffPerson } from '@corvanta/shared/src/gyms/team/OrgTeam';
import { useRef, useState } from 'react';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { createTurns } from '#/lib/turns/createTurns';
import { useRefreshOrg } from '../data/useRefreshOrg';

type Right = 'canPromote' | 'canSell';

/** Switches that turn at once, and fall back to what the server says. Pressed twice, they ask it one after the other. */
export function useCoachRights(
  orgId: string,
  { staffId, canPromote, canSell }: StaffPerson,
  onProblem: (problem: string | null) => void,
) {
  const { t } = useLocalization();
  const refresh = useRefreshOrg(orgId);
  const [pressed, setPressed] = useState<Partial<Record<Right, boolean>>>({});
  const [inTurn] = useState(createTurns);
  const presses = useRef({ canPromote: 0, canSell: 0 });

  const toggle = async (right: Right, value: boolean) => {
    presses.current[right] += 1;
    const press = presses.current[right];
    setPressed((rights) => ({ ...rights, [right]: value }));
    onProblem(null);
    try {
      await inTurn(() => updateOrgStaff(orgId, staffId, { [right]: value }));
      haptics.selection();
    } catch (failure) {
      onProblem(coachingErrorMessage(failure, t('Couldn’t save that. Try again.')));
    }
    await refresh();
    // A later press still waits for its own answer.
    if (presses.current[right] !== press) return;
    setPressed(({ [right]: _settled, ...others }) => others);
  };
  return { values: { canPromote, canSell, ...pressed }, toggle };
}
