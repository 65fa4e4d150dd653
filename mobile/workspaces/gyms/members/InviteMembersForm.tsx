import { addOrgMembers } from '@corvanta/shared/src/api/client/addOrgMembers.generated';
import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import { useDraft } from '#/components/draft/useDraft';
import { useLocalization } from '#/lib/localization/useLocalization';
import { InvitationForm, NO_INVITATION } from '../invitees/InvitationForm';

/** Asks people with the app to join as members. */
export function InviteMembersForm({ org }: { org: LiveOrg }) {
  const { t } = useLocalization();
  const draft = useDraft(`memberInvitation:${org.orgId}`, NO_INVITATION);
  return (
    <InvitationForm
      org={org}
      draft={draft}
      intro={t('They see the gym on their Today once they accept, with its classes and their check-in.')}
      details={{}}
      invite={async (invitation, once) => {
        const { members, failed } = (await addOrgMembers(org.orgId, invitation, { once })).data;
        return { sent: members.length, failed };
      }}
      next={t('It waits on their Today, where they choose to join {gym}.', {
        gym: org.shortName || org.name,
      })}
    />
  );
}
