import {
  coachingPrivateSummary,
  COACHING_CONSENT_HEADING,
  CONSENT_ITEMS,
} from '@corvanta/shared/src/coaching/coachingConsent';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

const DISC = 40;

/** What a coach sees of a client and what stays private, in the same words wherever somebody decides about it. */
export function ConsentList({ heading = COACHING_CONSENT_HEADING }: { heading?: Phrase }) {
  const { t } = useLocalization();
  const { surface } = useThemeColors();
  return (
    <Card style={styles.card}>
      <Text variant="h4" accessibilityRole="header">
        {t(heading)}
      </Text>
      {CONSENT_ITEMS.map(({ key, icon, title, detail }) => (
        <View key={key} style={styles.item}>
          <View style={[styles.disc, { backgroundColor: surface }]}>
            <Icon name={icon} size={20} />
          </View>
          <View style={styles.texts}>
            <Text variant="label">{t(title)}</Text>
            <Text variant="bodySmall" color="textSecondary">
              {t(detail)}
            </Text>
          </View>
        </View>
      ))}
      <View style={[styles.item, styles.private, { backgroundColor: surface }]}>
        <Icon name="lock-closed-outline" size={18} color="textSecondary" />
        <Text variant="bodySmall" color="textSecondary" style={styles.texts}>
          {coachingPrivateSummary(t)}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.lg },
  item: { flexDirection: 'row', gap: spacing.md },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, gap: 2 },
  private: { padding: spacing.md, borderRadius: 12 },
});
