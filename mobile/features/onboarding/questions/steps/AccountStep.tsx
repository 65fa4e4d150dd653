import { StyleSheet, View } from 'react-native';
import { GhostButton } from '#/components/aurora/GhostButton';
import { LightButton } from '#/components/aurora/LightButton';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useNavigation } from '@react-navigation/native';

/** Gives the answers an account. */
export function AccountStep() {
  const { t } = useLocalization();
  const navigation = useNavigation<{ navigate: (name: 'SignIn', place: { screen: string }) => void }>();
  return (
    <View style={styles.step}>
      <LightButton
        label={t('Create account')}
        onPress={() => navigation.navigate('SignIn', { screen: 'Signup' })}
      />
      <GhostButton
        label={t('I have an account')}
        onPress={() => navigation.navigate('SignIn', { screen: 'Login' })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ step: { gap: spacing.md } });
