/*
 * Draws the switch that turns the explanations on or off.
 */
import { useState } from 'react';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { useLocalization } from '#/lib/localization/useLocalization';
import { areWalkthroughsDisabled, setWalkthroughsDisabled } from './tourRegistry';

/** Whether new screens explain themselves. */
export function WalkthroughsRow() {
  const { t } = useLocalization();
  // The setting is stored as its opposite, so it is negated both ways. It is read once, on mount;
  // afterwards this state leads.
  const [isOn, setIsOn] = useState(() => !areWalkthroughsDisabled());
  const change = (next: boolean) => {
    setIsOn(next);
    void setWalkthroughsDisabled(!next);
  };
  return <SettingsSwitchRow title={t('Explain new screens')} value={isOn} onValueChange={change} />;
}
