import { StyleSheet, View } from 'react-native';
import { SvgQRCode } from '#/components/codes/SvgQRCode';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { Gym } from '../../world/GymWorld';

/** What the turnstile of a club reads. */
export function ClubPassCard({ gym, member }: { gym: Gym; member: string }) {
  const { t } = useLocalization();
  return (
    <Card style={styles.card}>
      <View style={styles.code}>
        <SvgQRCode value={`demo:${gym.id}`} size={104} accessibilityLabel={t('Club pass')} />
      </View>
      <View style={styles.texts}>
        <Text variant="h4">{t('Club pass')}</Text>
        <Text>{member}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {t('Hold it to the turnstile. Guests come in on Sundays.')}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  code: { backgroundColor: '#FFFFFF', borderRadius: 12, overflow: 'hidden' },
  texts: { flex: 1, gap: 2 },
});
