import { removeCreatorSquadItem } from '@corvanta/shared/src/api/client/removeCreatorSquadItem.generated';
import { refusalCode } from '@corvanta/shared/src/coaching/coachingAssignments';
import { useState } from 'react';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { toast } from '#/components/toast/toast';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { passIfGone } from '#/lib/client/apiErrors';
import { type KnownSquad, useRefreshSquads } from './squadQueries';

/** Asks, and takes the person out of a squad. */
export function useLeaveSquad(onLeft?: () => void) {
  const { t } = useLocalization();
  const refresh = useRefreshSquads();
  const ownId = useAuth().authData?.userInfo?.creatorProfileId ?? 'me';
  const [asked, setAsked] = useState<KnownSquad | null>(null);
  const leave = async () => {
    if (!asked) return;
    setAsked(null);
    try {
      await removeCreatorSquadItem(asked.creatorSquadId, ownId, { once: {} }).catch(passIfGone);
      onLeft?.();
      await refresh();
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(
        t('You are still in the squad'),
        refusalCode(failure) === 'gym_staff'
          ? t('Whoever works at this gym stays in its squad.')
          : t('Please try again.'),
      );
    }
  };
  return {
    askToLeave: setAsked,
    leaveDialog: (
      <ConfirmDialog
        open={asked !== null}
        title={t('Leave {squad}?', { squad: asked?.name || t('this squad') })}
        description={
          asked?.memberCount === 1
            ? t('You are its last member, so it will be gone, with its chat and posts.')
            : t('Its chat, posts and board are for members alone.')
        }
        confirmText={t('Leave')}
        destructive
        onConfirm={leave}
        onClose={() => setAsked(null)}
      />
    ),
  };
}
