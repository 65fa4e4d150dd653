import { injuryNote } from '@corvanta/shared/src/training/optim/injuryTracking';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

/** Names the injuries that somebody has saved, which a made workout doesn't go by. */
export function SavedInjuries() {
  const { t } = useLocalization();
  const note = injuryNote(useAuth().authData?.userInfo.userPrivateMeta, t);
  return note && <Note text={t(note)} />;
}

/** The same where people choose what is made, whether they have told us of any injury or not. */
export function InjuryNote() {
  const { t } = useLocalization();
  const note = injuryNote(useAuth().authData?.userInfo.userPrivateMeta, t);
  return (
    <Note
      text={
        note
          ? t(note)
          : t(
              'Virad does not automatically filter exercises from injury labels. Review every movement and use Swap or Adjust to follow guidance from your healthcare professional.',
            )
      }
    />
  );
}

const Note = ({ text }: { text: string }) => (
  <Text variant="bodySmall" color="textSecondary">
    {text}
  </Text>
);
