import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { intervalSoundSettings } from '#/lib/workout-sounds/intervalSoundSettings';
import { IntervalSoundSettingsSheet } from './IntervalSoundSettingsSheet';

/** Shows whether timed training is heard, and leads to how. */
export function SoundSettingsButton() {
  const { t } = useLocalization();
  const { isOn } = useExternalStore(intervalSoundSettings);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <IconHitboxButton
        accessibilityLabel={t('Timer sound settings')}
        onPress={() => setIsOpen(true)}
        style={styles.button}
      >
        <Icon name={isOn ? 'volume-high' : 'volume-mute'} color={isOn ? 'text' : 'textTertiary'} />
      </IconHitboxButton>
      <IntervalSoundSettingsSheet visible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({ button: { width: 44, height: 44 } });
