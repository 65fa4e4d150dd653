import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { onAccentFor } from '@corvanta/shared/src/gyms/onAccentFor';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { Card } from '#/components/kit/Card';
import { Separator } from '#/components/rows/Separator';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GymSection } from '../../marks/GymSection';
import type { Gym, GymDoor } from '../../world/GymWorld';
import { GymBanner } from '../boards/GymBanner';
import { crowdLevel } from '../crowd';
import { withFaces } from '../demoFaces';
import { DoorButton } from '../doors/DoorButton';
import { useDoorUnlock } from '../doors/useDoorUnlock';
import { CrowdBar } from './CrowdBar';

interface FloorAndDoorsCardProps {
  gym: Gym;
  /** Those that the person may open. */
  doors: readonly GymDoor[];
  /** Only trial gyms have it. */
  openedLabel?: Phrase | undefined;
}

/** Who is in, and the doors. */
export function FloorAndDoorsCard({ gym, doors, openedLabel }: FloorAndDoorsCardProps) {
  const { t } = useLocalization();
  const { unlock, statusOf } = useDoorUnlock();
  return (
    <>
      <GymBanner gym={gym} subtitle={openedLabel ? t(openedLabel) : gym.tagline}>
        {gym.floor && <Floor gym={gym} floor={gym.floor} />}
      </GymBanner>
      {doors.length > 0 && (
        <GymSection title={t('Doors')} detail={t('Your phone is the key')}>
          <Card padding="px-4 py-1">
            {doors.map((door, index) => (
              <View key={door.id}>
                {index > 0 && <Separator />}
                <DoorButton door={door} status={statusOf(door.id)} onUnlock={() => unlock(door.id)} />
              </View>
            ))}
          </Card>
        </GymSection>
      )}
    </>
  );
}

function Floor({
  gym,
  floor: { current, capacity, people = [] },
}: {
  gym: Gym;
  floor: NonNullable<Gym['floor']>;
}) {
  const { t } = useLocalization();
  const ink = gym.onBrandText ?? onAccentFor(gym.brandColor);
  const { percent, label } = crowdLevel(current, capacity);
  return (
    <View style={styles.floor}>
      <View style={styles.numbers}>
        <View style={styles.count}>
          <Text variant="numberHero" color={ink}>
            {current}
          </Text>
          <Text color={ink} style={styles.soft}>
            {t('of {count} on the floor', { count: capacity })}
          </Text>
        </View>
        {people.length > 0 && (
          <AvatarStack people={withFaces(people)} total={current} max={4} size={36} ground={gym.brandColor} />
        )}
      </View>
      <CrowdBar
        fraction={percent / 100}
        color={gym.accentColor ?? ink}
        trackColor={colorWithOpacity(ink, 0.22)}
      />
      <Text variant="label" color={ink}>
        {t(label)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  floor: { gap: spacing.sm, marginTop: spacing.lg },
  numbers: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
  count: {
    flex: 1,
    minWidth: 128,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: spacing.sm,
  },
  soft: { opacity: 0.85 },
});
