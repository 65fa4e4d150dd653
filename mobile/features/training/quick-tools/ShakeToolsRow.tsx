import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useShakeQuickToolsEnabled } from './shakeQuickTools';

export function ShakeToolsRow(props: { paddingHorizontal?: number }) {
  const { t } = useLocalization();
  const [isOn, setIsOn] = useShakeQuickToolsEnabled();
  return (
    <SettingsSwitchRow
      title={t('Shake the phone for quick tools')}
      value={isOn}
      onValueChange={setIsOn}
      {...props}
    />
  );
}
