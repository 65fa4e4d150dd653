import { ScrollView, View } from 'react-native';
import { SettingRow } from '#/components/kit/SettingRow';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useLocalization } from '#/lib/localization/useLocalization';
import { nutrientLabel } from './nutrientTileFor';
import { FIBER_GOAL, type TileKey, type TilePreferences } from './tilePreferences';

interface TileSettingsSheetProps {
  visible: boolean;
  prefs: TilePreferences;
  onChange: (prefs: TilePreferences) => void;
  onClose: () => void;
}

/** Which nutrients show above the day. */
export function TileSettingsSheet({ visible, prefs, onChange, onClose }: TileSettingsSheetProps) {
  const { t } = useLocalization();
  const toggle = (key: TileKey, isOn: boolean) =>
    onChange({
      ...prefs,
      visible: isOn ? [...prefs.visible, key] : prefs.visible.filter((other) => other !== key),
    });
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Nutrients')}
      subtitle={t('Hold a tile above your day to move it.')}
    >
      <ScrollView>
        {prefs.order.map((key) => {
          const isOn = prefs.visible.includes(key);
          return (
            <View key={key}>
              <SettingsSwitchRow
                title={t(nutrientLabel(key))}
                value={isOn}
                disabled={isOn && prefs.visible.length === 1}
                onValueChange={(next) => toggle(key, next)}
              />
              {key === 'fiber' && isOn && (
                <SettingRow
                  label={t('Fiber goal')}
                  accessory={
                    <NumberStepper
                      accessibilityLabel={t('Fiber goal')}
                      {...FIBER_GOAL}
                      value={prefs.fiberTargetG}
                      format={(grams) => `${grams} g`}
                      onChange={(fiberTargetG) => onChange({ ...prefs, fiberTargetG })}
                    />
                  }
                />
              )}
            </View>
          );
        })}
      </ScrollView>
    </BottomSheet>
  );
}
