import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useIsWorkspaceEnabled } from '#/shell/visibility/workspaceVisibility';
import { setGutCheckCardEnabled, useGutCheckCardEnabled } from './gutCheckSetting';

export function GutCheckRow() {
  const { t } = useLocalization();
  const isEnabled = useGutCheckCardEnabled();
  const logsDrops = useIsWorkspaceEnabled('poop');
  if (!logsDrops) return null;
  return (
    <SettingsSwitchRow
      title={t('Gut check')}
      description={t('Compares your fiber with your drops, in the statistics.')}
      value={isEnabled}
      onValueChange={setGutCheckCardEnabled}
    />
  );
}
