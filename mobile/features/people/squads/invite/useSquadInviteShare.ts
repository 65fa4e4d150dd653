import { getCreatorSquadShareLink } from '@corvanta/shared/src/api/client/getCreatorSquadShareLink.generated';
import { shareOrCopy } from '#/components/toast/shareOrCopy';
import { toast } from '#/components/toast/toast';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { buildSquadShareUrl, getShareUrlFromResponse } from '#/lib/links/squadLinks';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface InvitedTo {
  squadId: string | undefined;
  squadName: string | null | undefined;
  shareCode: string | null | undefined;
}

/** Sends a squad's invitation on. */
export function useSquadInviteShare({ squadId, squadName, shareCode }: InvitedTo) {
  const { t } = useLocalization();
  const { guard, isBusy } = useSubmitGuard();
  const name = squadName?.trim();
  const share = () =>
    guard(async () => {
      if (!squadId) return;
      try {
        const link =
          buildSquadShareUrl(shareCode) ??
          getShareUrlFromResponse((await getCreatorSquadShareLink(squadId)).data);
        if (!link) throw new Error('Share URL unavailable');
        await shareOrCopy(
          t('Copied, ready to paste'),
          name
            ? t('Come train with us in {name} on Corvanta.', { name })
            : t('Come train with us on Corvanta.'),
          link,
          name ? t('Join {name} on Corvanta', { name }) : t('Join my squad on Corvanta'),
        );
      } catch (failure) {
        reportUnexpected(failure);
        toast.error(t('Share failed'), t('Could not share this squad right now.'));
      }
    });
  return { share, isSharing: isBusy };
}
