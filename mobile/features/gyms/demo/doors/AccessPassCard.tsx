import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { PressableScale } from '#/components/press/PressableScale';
import { Card } from '#/components/kit/Card';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { GymDoor } from '../../world/GymWorld';
import { useBrandInk } from '../useBrandInk';
import { doorLine } from './DoorButton';
import { PulseRings } from './PulseRings';
import type { DoorStatus } from './useDoorUnlock';

interface AccessPassCardProps {
  door: GymDoor;
  color: string;
  status: DoorStatus;
  onUnlock: () => void;
}

const SIZE = 116;

/** The door in front of which a member stands: the phone is the key. */
export function AccessPassCard({ door, color, status, onUnlock }: AccessPassCardProps) {
  const { t } = useLocalization();
  const { success, background } = useThemeColors();
  const brand = useBrandInk(color);
  const isOpen = status.state === 'unlocked';
  const ink = isOpen ? success : brand;
  return (
    <Card style={styles.card}>
      <PressableScale
        accessibilityRole="button"
        accessibilityLabel={t('Unlock {door}', { door: door.name })}
        haptic="none"
        onPress={onUnlock}
        style={styles.place}
      >
        {!isOpen && <PulseRings size={SIZE} color={ink} />}
        <View style={[styles.disc, { backgroundColor: ink }]}>
          <Icon name={isOpen ? 'lock-open' : 'key'} size={34} color={background} />
        </View>
      </PressableScale>
      <LiveRegion style={styles.texts}>
        <Text variant="h4" align="center">
          {door.name}
        </Text>
        <Text color={isOpen ? 'success' : 'textSecondary'} align="center" style={styles.line}>
          {status.state === 'idle'
            ? t('{count} ft away. Press to open.', { count: door.distanceFt })
            : t(doorLine(status, door.autoLock))}
        </Text>
      </LiveRegion>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: spacing.md },
  place: { width: SIZE + 24, height: SIZE + 24, alignItems: 'center', justifyContent: 'center' },
  disc: { width: 84, height: 84, borderRadius: 42, alignItems: 'center', justifyContent: 'center' },
  texts: { gap: 2 },
  line: { fontVariant: ['tabular-nums'] },
});
