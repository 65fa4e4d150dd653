import { type ReactNode, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/kit/Button';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { LoginFields } from '../form/LoginFields';
import { TextLink } from '../form/TextLink';
import { useLoginForm } from '../form/useLoginForm';
import { useAuthFeatures } from '../useAuthFeatures';
import { BackgroundPattern } from './BackgroundPattern';

type LoginScreenProps = {
  onShowSignup: () => void;
  onForgotPassword: () => void;
  onVerificationRequired: () => void;
  onSmsLogin: () => void;
};

export function LoginScreen(props: LoginScreenProps) {
  const { t } = useLocalization();
  const { isLoading: isAsking, smsLoginEnabled } = useAuthFeatures();
  const form = useLoginForm(props.onVerificationRequired);

  return (
    <LoginPanel>
      <Text variant="h2">{t('Sign in')}</Text>
      <LoginFields form={form} />
      <Button title={t('Sign in')} size="lg" loading={form.isAsking} onPress={form.submit} />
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
