/*
 * Pairs a share button with the alert dialog that its sharing hook can open.
 */
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { useAlertDialog } from '#/components/dialog/useAlertDialog';
import { DemoButton } from '../../kit/DemoButton';
import { useInviteShare } from './useInviteShare';

export function InviteButton({ title = 'Invite a friend' }: { title?: string }) {
  // Comes first because useInviteShare needs showAlert; the dialog below renders from the
  // alertProps of this same call.
  const { alertProps, showAlert } = useAlertDialog();
  const { share } = useInviteShare(showAlert);
  return (
    <>
      <DemoButton title={title} icon="share-outline" onPress={share} />
      <AlertDialog {...alertProps} />
    </>
  );
}
