import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { visitLine } from '@corvanta/shared/src/gyms/members/visitLine';
import { StyleSheet } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { CheckInButton } from './CheckInButton';

/** When the member was there last, and one press to say that they are. */
export function CheckInCard({ gym, now }: { gym: MemberGym; now: Date }) {
  const { t } = useLocalization();
  return (
    <Card style={styles.card}>
      <Text variant="label" numberOfLines={2} style={styles.line}>
        {t(visitLine(gym, now))}
      </Text>
      <CheckInButton gym={gym} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  line: { flex: 1 },
});
