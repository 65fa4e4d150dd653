import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useWeightWheelKeyboardEnabled } from './weightWheelSetting';

/** Some people only type, and want no wheel beside the keys. */
export function WeightWheelRow() {
  const { t } = useLocalization();
  const [isOffered, setOffered] = useWeightWheelKeyboardEnabled();
  return (
    <SettingsSwitchRow title={t('Offer a wheel for weights')} value={isOffered} onValueChange={setOffered} />
  );
}
