import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DEBUG_MENU_CODE } from '#/lib/flags/debugMenuCode';
import { askForDebugCode } from '#/shell/requests/debugKeypad';
import { useLocalization } from '#/lib/localization/useLocalization';
import { appBuild, appVersion, platformName } from '#/platform/app-info/appInfo';

interface LoginDebugSheetProps {
  visible: boolean;
  enteredEmail: string;
  enteredHandle: string;
  /** What the person was about to do. */
  flow: string;
  onClose: () => void;
}

/** What helps somebody who can't sign in, to read out or to copy. */
export function LoginDebugSheet({
  visible,
  enteredEmail,
  enteredHandle,
  flow,
  onClose,
}: LoginDebugSheetProps) {
  const { t } = useLocalization();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Sign-in details')}>
      <View style={styles.sheet}>
        <DebugSection
          title={t('This sign-in')}
          rows={[
            { label: t('Flow'), value: flow },
            { label: t('Email'), value: enteredEmail },
            { label: t('Handle'), value: enteredHandle },
          ]}
        />
        <DebugSection
          title={t('This app')}
          rows={[
            { label: t('Version'), value: appVersion },
            { label: t('Build'), value: appBuild ?? '' },
            { label: t('Device'), value: platformName },
          ]}
        />
        {DEBUG_MENU_CODE !== '' && (
          <Button
            variant="secondary"
            title={t('Enter a code')}
            onPress={() => {
              onClose();
              askForDebugCode();
            }}
          />
        )}
      </View>
    </BottomSheet>
  );
}

interface DebugSectionProps {
  title: string;
  rows: readonly { label: string; value: string }[];
}

function DebugSection({ title, rows }: DebugSectionProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  return (
    <View>
      <Text variant="tabLabel" color="textSecondary" role="heading" style={styles.title}>
        {title}
      </Text>
      <View
        style={[
          styles.card,
          { backgroundColor: colors.card, borderColor: colors.border, borderRadius: themeShape.radii.xl },
        ]}
      >
        {rows.map(({ label, value }, index) => (
          <View
            key={label}
            style={[styles.row, index > 0 && { borderTopWidth: 1, borderColor: colors.borderLight }]}
          >
            <Text variant="caption" color="textTertiary">
              {label}
            </Text>
            <Text selectable>{value.trim() || t('None')}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { gap: spacing.xl, paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
  title: { fontWeight: '700', letterSpacing: 1.6, textTransform: 'uppercase', marginBottom: spacing.sm },
  card: { borderWidth: 1, paddingHorizontal: spacing.lg },
  row: { paddingVertical: spacing.md, gap: 2 },
});
