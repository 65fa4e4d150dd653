import { buildInviteUrl } from '#/features/people/friends/inviteLinks';
import { useGetMyPartnerInvite } from '#/lib/api/hooks/useGetMyPartnerInvite.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import type { AlertInfo } from '#/components/dialog/useAlertDialog';
import { shareOrCopy } from '#/components/toast/shareOrCopy';

/** Shares the person's own link, the only real thing on these pages. */
export function useInviteShare(showAlert: (info: AlertInfo) => void) {
  const { t } = useLocalization();
  const { authData } = useAuth();
  const userName = authData?.userInfo?.userName;
  const { data, isLoading } = useGetMyPartnerInvite({ shouldFetch: Boolean(authData) });
  const code = data?.data.inviteCode;
  const url = inviteLink(code, userName);
  const ready = !isLoading && Boolean(code || userName);
  const share = async () => {
    if (!ready) {
      showAlert({
        title: t('Invite not ready'),
        description: t('Wait a moment while we finish loading your link.'),
      });
      return;
    }
    try {
      await shareOrCopy(
        t('Copied, ready to paste'),
        t('Train with me on Corvanta: with this link we share workouts, programs and progress.'),
        url,
      );
    } catch {
      // The person has closed the system's sheet.
    }
  };
  return { ready, url, share };
}

/** With a code its page, else the site with the name of who sent it. */
const inviteLink = (code: string | null | undefined, userName: string | null | undefined) =>
  code ? buildInviteUrl(code) : buildInviteUrl(userName, SITE_ORIGIN, false);
