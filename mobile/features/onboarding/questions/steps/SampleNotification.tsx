import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { CorvantaLogo } from '#/components/brand/CorvantaLogo';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { StyledCard } from '../../kit/StyledCard';

interface SampleNotificationProps {
  when: Phrase;
  title: Phrase;
  body: Phrase;
  /** When the app really sends it. */
  note: Phrase;
}

/** A notification as the phone would show it. */
export function SampleNotification({ when, title, body, note }: SampleNotificationProps) {
  const { t } = useLocalization();
  const { primaryButton, onPrimaryButton, borderLight } = useThemeColors();
  return (
    <StyledCard style={styles.card}>
      <View style={styles.message}>
        <View aria-hidden style={[styles.icon, { backgroundColor: primaryButton }]}>
          <CorvantaLogo size={24} color={onPrimaryButton} />
        </View>
        <View style={styles.texts}>
          <View style={styles.head}>
            <Text variant="label" style={styles.title}>
              {t(title)}
            </Text>
            <Text variant="caption" color="textTertiary">
              {t(when)}
            </Text>
          </View>
          <Text variant="bodySmall">{t(body)}</Text>
        </View>
      </View>
      <Text
        variant="caption"
        color="textSecondary"
        style={[styles.note, { borderTopWidth: 1, borderColor: borderLight }]}
      >
        {t(note)}
      </Text>
    </StyledCard>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: spacing.md },
  message: { flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.md },
  icon: { width: 38, height: 38, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  title: { flex: 1 },
  note: { paddingVertical: spacing.sm },
});
