import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Chip } from '#/components/inputs/Chip';
import { Card } from '#/components/kit/Card';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { Gym } from '../../world/GymWorld';
import { useBrandInk } from '../useBrandInk';
import type { SpaService } from '../DemoGym';

/** A treatment that can begin at once. */
const SPA_OPEN_NOW = 'Open now';

/** The spa's free times. In the demo a choice stays on the card. */
export function SpaBookingCard({ gym, services }: { gym: Gym; services: readonly SpaService[] }) {
  const { t } = useLocalization();
  const ink = useBrandInk(gym.brandColor);
  const [choice, setChoice] = useState<{ id: string; time: string } | null>(null);
  const chosen = services.find(({ id }) => id === choice?.id);
  return (
    <Card style={styles.card}>
      {services.map(({ id, name, minutes, times }, index) => (
        <View key={id} style={styles.service}>
          {index > 0 && <Separator style={styles.line} />}
          <View style={styles.head}>
            <Text variant="bodyLarge" style={styles.name}>
              {name}
            </Text>
            <Text variant="bodySmall" color="textSecondary">
              {t('{count} min', { count: minutes })}
            </Text>
          </View>
          <View style={styles.times}>
            {times.map((time) => (
              <Chip
                key={time}
                label={time === SPA_OPEN_NOW ? t('Open now') : time}
                accessibilityLabel={t('{service}, {time}', { service: name, time })}
                accent={ink}
                active={choice?.id === id && choice.time === time}
                onPress={() => setChoice({ id, time })}
              />
            ))}
          </View>
        </View>
      ))}
      {choice && chosen && (
        <LiveRegion>
          <Separator style={styles.line} />
          <Text variant="label">
            {choice.time === SPA_OPEN_NOW
              ? t('Booked {service} now. Check in at the spa desk.', { service: chosen.name })
              : t('Booked {service} at {time}. Check in at the spa desk.', {
                  service: chosen.name,
                  time: choice.time,
                })}
          </Text>
        </LiveRegion>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  service: { gap: spacing.sm },
  line: { marginBottom: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.md },
  name: { flex: 1 },
  times: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
