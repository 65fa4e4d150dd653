import { formatGymAddress } from '@corvanta/shared/src/gyms/googlePlaces';
import { getSquadIconUri } from '@corvanta/shared/src/people/squads/squadArt';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { Card } from '#/components/kit/Card';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GymMark } from '../marks/GymMark';
import type { PlaceSquad } from './useMyPlaces';

interface GymCardProps {
  place: PlaceSquad;
  onPress: () => void;
  onRemove: () => void;
}

const FACE = 56;

/** A gym on the person's list. */
export function GymCard({ place, onPress, onRemove }: GymCardProps) {
  const { t } = useLocalization();
  const name = place.name || place.gymLocation?.locationName || t('Gym');
  const address = place.gymLocation && formatGymAddress(place.gymLocation);
  const people = place.memberCount ?? 0;
  return (
    <Card hasButtons accessibilityLabel={name} onPress={onPress} style={styles.card}>
      <Face place={place} />
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={1}>
          {name}
        </Text>
        {address ? (
          <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
            {address}
          </Text>
        ) : null}
        {people > 0 && (
          <Text variant="caption" color="textTertiary">
            {t(people === 1 ? '{count} person trains here' : '{count} people train here', { count: people })}
          </Text>
        )}
      </View>
      <IconHitboxButton accessibilityLabel={t('Take {gym} off the list', { gym: name })} onPress={onRemove}>
        <Icon name="close" size={20} color="textTertiary" />
      </IconHitboxButton>
    </Card>
  );
}

function Face({ place }: { place: PlaceSquad }) {
  const { surface } = useThemeColors();
  const { org } = place;
  const picture = getSquadIconUri(place, 2 * FACE);
  if (org?.brandAccent) {
    return (
      <GymMark
        accent={org.brandAccent}
        onAccent={org.brandOnAccent ?? '#ffffff'}
        monogram={org.monogram ?? ''}
        markUrl={org.markUrl}
        size={FACE}
      />
    );
  }
  if (picture) return <Image source={picture} style={styles.face} />;
  return (
    <View style={[styles.face, styles.disc, { backgroundColor: surface }]}>
      <Icon name="barbell-outline" color="textSecondary" />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  face: { width: FACE, height: FACE, borderRadius: 16 },
  disc: { alignItems: 'center', justifyContent: 'center' },
});
