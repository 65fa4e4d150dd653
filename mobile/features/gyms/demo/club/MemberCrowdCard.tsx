import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { Gym } from '../../world/GymWorld';
import { crowdLevel, memberCrowdLine } from '../crowd';
import { CrowdBar } from '../floor/CrowdBar';
import { useBrandInk } from '../useBrandInk';

/** How full a gym is, for its members. */
export function MemberCrowdCard({ gym }: { gym: Gym }) {
  const { t } = useLocalization();
  const ink = useBrandInk(gym.brandColor);
  if (!gym.floor?.capacity) return null;
  const { current, capacity } = gym.floor;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Icon name="people-outline" size={20} color="textSecondary" />
        <Text variant="labelSmall" color="textSecondary">
          {t('Live crowd')}
        </Text>
      </View>
      <Text variant="h3">{t(memberCrowdLine(current, capacity))}</Text>
      <CrowdBar fraction={crowdLevel(current, capacity).percent / 100} color={ink} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
