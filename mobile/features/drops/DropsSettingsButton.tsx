import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceSettingsButton } from '#/shell/chrome/WorkspaceSettingsButton';

/** The way to who sees one's drops, and to the close friends. */
export function DropsSettingsButton() {
  const { t } = useLocalization();
  return <WorkspaceSettingsButton workspace="poop" accessibilityLabel={t('Vove-v-ozo 9000 settings')} />;
}
