import { EXPERIENCE_OPTIONS } from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { spacing } from '#/components/type/tokens';
import { LEVEL_ART } from '#/features/onboarding/pictures/levelPictures.table';
import { MascotPicture } from '#/features/onboarding/pictures/MascotPicture';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useUserSetting } from '#/lib/session/userSettings';
import { SettingsPage } from '../SettingsPage';
import { useSaveSetting } from './useSaveSetting';

/** How long the person has trained. */
export function GymExperienceScreen() {
  const { t } = useLocalization();
  const level = useUserSetting('experienceLevel');
  const { alertProps, save } = useSaveSetting(t('Your experience could not be saved'));
  return (
    <SettingsPage title={t('Experience')}>
      <View role="radiogroup" accessibilityLabel={t('Experience')} style={styles.answers}>
        {EXPERIENCE_OPTIONS.map(({ value, label, detail }) => (
          <ChoiceRow
            key={value}
            picture={<MascotPicture pictures={LEVEL_ART} name={value} size={72} />}
            label={t(label)}
            detail={t(detail)}
            selected={value === level}
            onPress={() => save({ experienceLevel: value })}
          />
        ))}
      </View>
      <AlertDialog {...alertProps} />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({ answers: { gap: spacing.md } });
