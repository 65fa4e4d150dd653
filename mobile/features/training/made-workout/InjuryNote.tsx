import { phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { getUserInjuryTracking } from '@corvanta/shared/src/optim/injuryTracking';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

/** A made workout doesn't go by injuries, whether somebody has told us of any or not. */
export function InjuryNote() {
  const { t } = useLocalization();
  const { enabledItems } = getUserInjuryTracking(useAuth().authData?.userInfo.userPrivateMeta);
  const note =
    enabledItems.length > 0
      ? t(
          'Saved injuries / limitations: {injuries}. Virad does not automatically filter exercises from injury labels. Review every movement and use Swap or Adjust to follow guidance from your healthcare professional.',
          { injuries: enabledItems.map((item) => t(phraseFromData(item))).join(', ') },
        )
      : t(
          'Virad does not automatically filter exercises from injury labels. Review every movement and use Swap or Adjust to follow guidance from your healthcare professional.',
        );
  return (
    <Text variant="bodySmall" color="textSecondary">
      {note}
    </Text>
  );
}
