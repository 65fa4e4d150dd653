import { useEffect } from 'react';
import { View } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { useLocalization } from '#/lib/localization/useLocalization';
import { startHeartRateSession } from './heartRateSession';
import { updateHeartRateSettings, useHeartRateSettings } from './heartRateSettings';
import { HeartRateMonitorSection } from './panel/HeartRateMonitorSection';
import { LiveReadingCard } from './panel/LiveReadingCard';

interface HeartRateSourcePanelProps {
  /** Offers to leave once there is a reading. */
  onDone?: (() => void) | undefined;
  showMasterSwitch?: boolean | undefined;
}

/** The live reading and where it comes from. The monitor runs while this is shown. */
export function HeartRateSourcePanel({ onDone, showMasterSwitch = true }: HeartRateSourcePanelProps) {
  const { t } = useLocalization();
  const { enabled } = useHeartRateSettings();
  useEffect(() => startHeartRateSession(), []);
  return (
    <View>
      <LiveReadingCard onDone={onDone} />
      {showMasterSwitch && (
        <MenuSection margin="mx-0" title={t('General')}>
          <SettingsSwitchRow
            title={t('Live heart rate')}
            description={t(
              'Show your heart rate while you train, and offer it when a set asks for one. Sources only run during a workout or an activity.',
            )}
            value={enabled}
            onValueChange={(next) => updateHeartRateSettings({ enabled: next })}
          />
        </MenuSection>
      )}
      <HeartRateMonitorSection />
      <MenuSection margin="mx-0" title={t('Android', 'system')}>
        <ListItem
          disabled
          icon="information-circle-outline"
          title={t('Health Connect is not live')}
          subtitle={t(
            'It delivers heart rate in batches that can lag by minutes, so we use it for your workout average only. Connect a Bluetooth monitor for a live reading.',
          )}
        />
      </MenuSection>
    </View>
  );
}
