import { DEMO_MINUTE } from '@corvanta/shared/src/gyms/demoClock';
import { amountText } from '@corvanta/shared/src/units/numberText';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { StyleSheet, View } from 'react-native';
import { AvatarStack } from '#/components/kit/AvatarStack';
import { Card } from '#/components/kit/Card';
import { StatStripCard } from '#/components/rows/StatStripCard';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import type { Gym, GymClass } from '../../world/GymWorld';
import type { GymSectionKey } from '../../world/gymSections';
import { useGymsStore } from '../../world/gymsStore';
import { unlockableDoors } from '../../world/unlockableDoors';
import { rosterOf } from '../classes/rosterOf';
import { OwnerCrowdMeter } from '../club/OwnerCrowdMeter';
import { withFaces } from '../demoFaces';
import { FirstOpenCard } from '../setup/FirstOpenCard';
import { FloorAndDoorsCard } from './FloorAndDoorsCard';
import { QuickActionsCard } from './QuickActionsCard';

interface DemoFloorProps {
  gym: Gym;
  onOpenSection: (section: GymSectionKey) => void;
}

/** What an owner sees first: who is in, the doors, the next class and the month. */
export function DemoFloor({ gym, onOpenSection }: DemoFloorProps) {
  const { t } = useLocalization();
  const { contexts, doors, classes, business, matEntries, launched, firstOpen } = useGymsStore();
  const ofGym = <Entry extends { gymId: string }>(entries: readonly Entry[]) =>
    entries.filter(({ gymId }) => gymId === gym.id);
  const next = ofGym(classes)
    .filter(({ startMinutes }) => startMinutes > DEMO_MINUTE)
    .toSorted((one, other) => one.startMinutes - other.startMinutes)[0];
  const [figures] = ofGym(business);
  const mats = ofGym(matEntries);
  const trial = launched.get(gym.id);
  const ahead = (
    <>
      {next && <NextClassCard gymClass={next} onPress={() => onOpenSection('classes')} />}
      {gym.club && gym.floor && <OwnerCrowdMeter gym={gym} floor={gym.floor} />}
      {figures && (
        <StatStripCard
          items={[
            {
              key: 'members',
              label: t('Members', 'of a gym'),
              value: amountText(figures.activeMembers),
              onPress: () => onOpenSection('members'),
            },
            { key: 'new', label: t('New this month'), value: `+${figures.newThisMonth}` },
            {
              key: 'revenue',
              label: t('Revenue'),
              value: shortUsd(figures.revenueUsd),
              onPress: () => onOpenSection('payments'),
            },
          ]}
        />
      )}
      <QuickActionsCard gym={gym} matEntries={mats} matGym={mats.length > 0 ? gym : undefined} />
    </>
  );
  return (
    <WorkspaceScroll contentStyle={styles.page} beside={ahead}>
      {trial && firstOpen && <FirstOpenCard trial={trial} />}
      <FloorAndDoorsCard
        gym={gym}
        doors={unlockableDoors(contexts, doors, gym.id)}
        openedLabel={trial?.openedLabel}
      />
    </WorkspaceScroll>
  );
}

/** "$21.5K": there is little room, and nobody counts it in their head. */
const shortUsd = (dollars: number) =>
  dollars.toLocaleString('en-US', {
    style: 'currency',
    currency: 'USD',
    notation: 'compact',
    maximumFractionDigits: 1,
  });

function NextClassCard({ gymClass, onPress }: { gymClass: GymClass; onPress: () => void }) {
  const { t } = useLocalization();
  const { startMinutes, title, booked = 0, capacity = 0 } = gymClass;
  return (
    <Card onPress={onPress} style={styles.next}>
      <View style={styles.texts}>
        <Text variant="labelSmall" color="textSecondary">
          {t('In {count} min, at {time}', {
            count: startMinutes - DEMO_MINUTE,
            time: formatMinuteClock(startMinutes),
          })}
        </Text>
        <Text variant="h4" numberOfLines={1}>
          {title}
        </Text>
        <Text variant="bodySmall" color="textSecondary">
          {t('{booked} of {capacity} booked. Check them in.', { booked, capacity })}
        </Text>
      </View>
      <AvatarStack people={withFaces(rosterOf(gymClass))} max={2} size={32} />
      <Icon name="chevron-forward" size={18} color="textTertiary" />
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.lg },
  next: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
});
