import { FITNESS_GOAL_OPTIONS } from '@corvanta/shared/src/training/find-program/findProgramOptions.table';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { FITNESS_GOAL_ART } from '#/features/onboarding/pictures/goalPictures.table';
import { MascotPicture } from '#/features/onboarding/pictures/MascotPicture';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useUserSetting } from '#/lib/session/userSettings';
import { SettingsPage } from '../SettingsPage';
import { useSaveSetting } from './useSaveSetting';

/** What the person trains for. */
export function FitnessGoalsScreen() {
  const { t } = useLocalization();
  const goals = useUserSetting('fitnessGoals') ?? [];
  const { alertProps, save } = useSaveSetting(t('Your goals could not be saved'));
  const toggle = (goal: string) =>
    save({ fitnessGoals: goals.includes(goal) ? goals.filter((one) => one !== goal) : [...goals, goal] });
  return (
    <SettingsPage title={t('What you train for')}>
      <Text color="textSecondary">{t('Choose as many as you like.')}</Text>
      <View role="group" accessibilityLabel={t('What you train for')} style={styles.answers}>
        {FITNESS_GOAL_OPTIONS.map(({ value, label }) => (
          <ChoiceRow
            key={value}
            role="checkbox"
            picture={<MascotPicture pictures={FITNESS_GOAL_ART} name={value} size={64} />}
            label={t(label)}
            selected={goals.includes(value)}
            onPress={() => toggle(value)}
          />
        ))}
      </View>
      <AlertDialog {...alertProps} />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({ answers: { gap: spacing.md, paddingTop: spacing.sm } });
