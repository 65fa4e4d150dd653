import { View } from 'react-native';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { MenuSection } from '#/components/rows/MenuSection';
import { Text } from '#/components/type/Text';
import { SECRET_MODES, useSecretModes } from './secretModes';
import { MODE_TEXTS } from './modeTexts.table';

/** A switch for each mode that is on. Switched off, it is as if it had never been found. */
export function SecretModesSettingsSection() {
  const { hasLoaded, anyUnlocked, isOn, reset } = useSecretModes();
  if (!hasLoaded || !anyUnlocked) return null;
  return (
    <View role="group" accessibilityLabel={MODE_TEXTS.section}>
      <MenuSection
        title={MODE_TEXTS.section}
        titleRight={<Text variant="bodySmall">🤫</Text>}
        margin="mx-0"
        marginBottom="mb-5"
      >
        {SECRET_MODES.filter(isOn).map((mode) => (
          <SettingsSwitchRow
            key={mode}
            title={MODE_TEXTS[mode][0]}
            description={MODE_TEXTS[mode][1]}
            value
            onValueChange={(isKept) => {
              if (!isKept) reset(mode);
            }}
          />
        ))}
      </MenuSection>
    </View>
  );
}
