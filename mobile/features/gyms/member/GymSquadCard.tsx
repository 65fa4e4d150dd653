import type { MemberGym } from '@corvanta/shared/src/gyms/MemberGym';
import { getMediaAssetImageUrl } from '@corvanta/shared/src/media/mediaAssetImage';
import { getCreatorDisplayName } from '@corvanta/shared/src/account/getCreatorDisplayName';
import { StyleSheet, View } from 'react-native';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { Card } from '#/components/kit/Card';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useGetCreatorSquads } from '#/lib/api/hooks/useGetCreatorSquads.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

const FACE = 32;

/** The people who train there. Nothing where the gym has no squad. */
export function GymSquadCard({ gym: { creatorSquadId } }: { gym: MemberGym }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { data } = useGetCreatorSquads();
  const squad = data?.data.find((one) => one.creatorSquadId === creatorSquadId);
  if (!creatorSquadId || !squad) return null;
  const items = squad.creatorSquadItems ?? [];
  const count = squad.memberCount ?? items.length;
  const line = t(count === 1 ? '{count} person trains here' : '{count} people train here', { count });
  return (
    <Card
      accessibilityLabel={t('Member squad')}
      accessibilityHint={line}
      onPress={() => navigation.navigate('Squad', { squadId: creatorSquadId })}
      style={styles.card}
    >
      <AvatarStack
        size={FACE}
        max={3}
        total={count}
        people={items.map(({ creatorProfileId, creatorProfile }) => ({
          key: creatorProfileId ?? '',
          name: getCreatorDisplayName(creatorProfile, t('Member')),
          uri: getMediaAssetImageUrl(creatorProfile?.profilePhoto, 2 * FACE),
        }))}
      />
      <View style={styles.texts}>
        <Text variant="label">{t('Member squad')}</Text>
        <Text variant="bodySmall" color="textSecondary">
          {line}
        </Text>
      </View>
      <Icon name="chevron-forward" size={18} color="textTertiary" />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
