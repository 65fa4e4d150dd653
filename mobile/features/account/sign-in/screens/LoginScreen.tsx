import { phrase } from '@corvanta/shared/src/localization/phrase';
import { type ReactNode, useRef, useState } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  StyleSheet,
  type TextInputInstance,
  View,
  useWindowDimensions,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { FormMessage } from '../form/FormMessage';
import { PasswordInput } from '../form/PasswordInput';
import { TextLink } from '../form/TextLink';
import { useFormNotice } from '../form/useFormNotice';
import { useAuthFeatures } from '../useAuthFeatures';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { BackgroundPattern } from './BackgroundPattern';

type LoginScreenProps = {
  onShowSignup: () => void;
  onForgotPassword: () => void;
  onVerificationRequired: () => void;
  onSmsLogin: () => void;
};

export function LoginScreen(props: LoginScreenProps) {
  const { t } = useLocalization();
  const { login } = useAuth();
  const { isLoading: isAsking, smsLoginEnabled } = useAuthFeatures();
  const { guard } = useSubmitGuard();
  const { notice, say, askSession, isAsking: isSigningIn } = useFormNotice();
  const [identifier, setIdentifier] = useState('');
  const [password, setPassword] = useState('');
  const passwordField = useRef<TextInputInstance>(null);

  async function handleLogin() {
    hideKeyboard();
    const typed = identifier.trim();
    if (!typed || !password)
      return say('error', phrase('Enter your email, phone, or username and your password.'));
    const outcome = await guard(() => askSession(() => login(typed, password)));
    if (outcome?.status === 'authenticated') haptics.success();
    if (outcome?.status === 'verification-required') props.onVerificationRequired();
  }

  return (
    <LoginPanel>
      <Text variant="h2">{t('Sign in')}</Text>
      <FormInput
        label={t('Email, phone, or username')}
        value={identifier}
        onChangeText={setIdentifier}
        autoCapitalize="none"
        autoComplete="username"
        autoCorrect={false}
        keyboardType="email-address"
        onNext={() => passwordField.current?.focus()}
      />
      <PasswordInput
        ref={passwordField}
        label={t('Password')}
        value={password}
        onChangeText={setPassword}
        autoComplete="current-password"
        returnKeyType="go"
        onSubmitEditing={() => void handleLogin()}
      />
      <FormMessage notice={notice} />
      <Button title={t('Sign in')} size="lg" loading={isSigningIn} onPress={handleLogin} />
      <View>
        <TextLink label={t('Forgot password?')} onPress={props.onForgotPassword} />
        {smsLoginEnabled && <TextLink label={t('Text me a code instead')} onPress={props.onSmsLogin} />}
        {isAsking && <View style={styles.linkToCome} />}
        <TextLink leadIn={t('New here?')} label={t('Create an account')} onPress={props.onShowSignup} />
      </View>
    </LoginPanel>
  );
}

/** The form on a panel that rises from the bottom, under the app's name and colours. */
function LoginPanel({ children }: { children: ReactNode }) {
  const { colors, themeShape } = useMobileTheme();
  const { width } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [headerHeight, setHeaderHeight] = useState(0);
  const radius = themeShape.radii['2xl'];
  return (
    <KeyboardAvoidingView behavior="padding" style={{ flex: 1, backgroundColor: colors.background }}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View
          onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
          style={[styles.header, { paddingTop: insets.top, paddingBottom: radius, marginBottom: -radius }]}
        >
          <BackgroundPattern width={width} height={headerHeight} />
          <Text variant="h1" color="onPrimaryButton" style={styles.name}>
            Corvanta
          </Text>
        </View>
        <View
          style={[
            styles.panel,
            {
              backgroundColor: colors.background,
              borderTopLeftRadius: radius,
              borderTopRightRadius: radius,
              paddingBottom: insets.bottom + 16,
            },
          ]}
        >
          <View style={styles.form}>{children}</View>
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  header: { flexGrow: 1, minHeight: 200, justifyContent: 'center', alignItems: 'center' },
  name: { fontSize: 40, lineHeight: 48 },
  panel: { paddingHorizontal: spacing.lg, paddingTop: spacing.xl },
  form: { width: '100%', maxWidth: 412, alignSelf: 'center', gap: spacing.lg },
  linkToCome: { height: 44 }, // the panel would jump when it comes
});
