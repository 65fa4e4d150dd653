import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { Icon } from '#/components/type/Icon';
import { useLocalization } from '#/lib/localization/useLocalization';
import { FocusViewIntroSheet } from './layout/FocusViewIntroSheet';

/** Leads to the other ways of following the workout. */
export function WorkoutLayoutButton() {
  const { t } = useLocalization();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <IconHitboxButton
        accessibilityLabel={t('Change the view')}
        onPress={() => setOpen(true)}
        style={styles.button}
      >
        <Icon name="albums-outline" size={22} />
      </IconHitboxButton>
      <FocusViewIntroSheet visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({ button: { width: 36, height: 40 } });
