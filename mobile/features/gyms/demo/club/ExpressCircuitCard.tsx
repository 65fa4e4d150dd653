import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Card } from '#/components/kit/Card';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useState } from 'react';
import type { Gym } from '../../world/GymWorld';
import { useBrandInk } from '../useBrandInk';
import { TitleRow } from '../boards/TitleRow';

const STATIONS = [
  'Leg press',
  'Chest press',
  'Bike',
  'Row',
  'Shoulder press',
  'Steps',
  'Pulldown',
  'Core',
] as const;
const MINUTES = 30;

/** A club's round of machines: whoever walks in begins where one is free. */
export function ExpressCircuitCard({ gym }: { gym: Gym }) {
  const { t } = useLocalization();
  const ink = useBrandInk(gym.brandColor);
  const [start, setStart] = useState<string | null>(null);
  return (
    <Card style={styles.card}>
      <TitleRow title={t('Express circuit')} detail={t('{count} min', { count: MINUTES })} />
      <View style={styles.stations}>
        {STATIONS.map((station) => (
          <Chip
            key={station}
            label={station}
            accent={ink}
            active={station === start}
            onPress={() => setStart(station)}
          />
        ))}
      </View>
      <Text variant="bodySmall" color="textSecondary">
        {start
          ? t('Start at {station}, and move on with the green light.', { station: start })
          : t('Pick a free station to start.')}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  stations: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
