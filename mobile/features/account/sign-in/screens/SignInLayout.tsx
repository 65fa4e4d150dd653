import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { TITLE_ROW_HEIGHT, pageColumn, spacing } from '#/components/type/tokens';
import { useLatest } from '#/hooks/useLatest';
import { onBackButton } from '#/platform/back-button/backButton';

type SignInLayoutProps = {
  title: string;
  intro?: string;
  backLabel: string;
  onBack: () => void;
  children: ReactNode;
};

/** One question at a time: a way back, what is asked, and the form. */
export function SignInLayout({ title, intro, backLabel, onBack, children }: SignInLayoutProps) {
  const { background } = useThemeColors();
  const insets = useSafeAreaInsets();
  usePhoneBackButton(onBack);
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.screen, { backgroundColor: background }]}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.content,
          { paddingTop: insets.top, paddingBottom: insets.bottom + 24 },
        ]}
      >
        <IconHitboxButton accessibilityLabel={backLabel} onPress={onBack} style={styles.back}>
          <Icon name="chevron-back" size={26} />
        </IconHitboxButton>
        <View style={styles.heading}>
          <Text variant="h1">{title}</Text>
          {intro ? (
            <Text variant="bodyLarge" color="textSecondary">
              {intro}
            </Text>
          ) : null}
        </View>
        <View style={styles.form}>{children}</View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

/**
 * By itself the phone's back button would skip what the way back does here, such as forgetting the contact that
 * waits for its code.
 */
function usePhoneBackButton(onBack: () => void) {
  const navigation = useNavigation();
  const latestOnBack = useLatest(onBack);
  useEffect(
    () =>
      onBackButton(() => {
        if (!navigation.isFocused()) return false;
        latestOnBack.current();
        return true;
      }),
    [latestOnBack, navigation],
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { ...pageColumn, flexGrow: 1, maxWidth: 460 },
  back: { width: 44, height: TITLE_ROW_HEIGHT, marginLeft: -spacing.md },
  heading: { gap: spacing.sm, marginTop: spacing.sm, marginBottom: spacing.xl },
  form: { gap: spacing.lg },
});
