import { DEMO_MINUTE } from '@corvanta/shared/src/gyms/demoClock';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceScroll } from '#/shell/chrome/WorkspaceScroll';
import { GymSection } from '../marks/GymSection';
import type { Gym, GymClass } from '../world/GymWorld';
import { useGymsStore } from '../world/gymsStore';
import { scheduleFor } from '../world/scheduleFor';
import { GymBanner } from './boards/GymBanner';
import { ScheduleCard } from './boards/ScheduleCard';
import { ClubPassCard } from './club/ClubPassCard';
import { ExpressCircuitCard } from './club/ExpressCircuitCard';
import { MemberCrowdCard } from './club/MemberCrowdCard';
import { SpaBookingCard } from './club/SpaBookingCard';
import { DEMO_ACCOUNT } from './demoAccount.table';
import { demoGym } from './demoGyms';
import { GymBoards } from './member/GymBoards';
import { ProximityDoor } from './member/ProximityDoor';
import { SingleGymSocial } from './member/SingleGymSocial';

const ME = DEMO_ACCOUNT.name;

const ALL = 'all';

/** Whether it begins after the evening's standstill. */
const isAhead = ({ startMinutes }: GymClass) => startMinutes > DEMO_MINUTE;

/** The gyms of the demo as their members see them. */
export function AttachedGymMemberView() {
  const { t } = useLocalization();
  const { gyms } = useGymsStore();
  const [chosen, setChosen] = useState(gyms[0]?.id ?? ALL);
  const gym = gyms.find(({ id }) => id === chosen);
  return (
    <WorkspaceScroll contentStyle={styles.page}>
      <SegmentedControl
        scrollable
        items={[
          ...gyms.map(({ id, shortName }) => ({ value: id, label: shortName })),
          { value: ALL, label: t('All') },
        ]}
        value={chosen}
        onChange={setChosen}
      />
      {gym ? <MembersGym key={gym.id} gym={gym} /> : <AllGyms />}
    </WorkspaceScroll>
  );
}

/** What is on tonight wherever the person trains, and who leads there. */
function AllGyms() {
  const { t } = useLocalization();
  const { classes, gyms } = useGymsStore();
  const own = gyms.filter(({ id }) => DEMO_ACCOUNT.memberships.some(({ gymId }) => gymId === id));
  const ahead = classes.filter((one) => isAhead(one) && own.some(({ id }) => id === one.gymId));
  return (
    <>
      <GymSection title={t('Still to come tonight')}>
        <ScheduleCard entries={scheduleFor(ahead, gyms, ALL)} />
      </GymSection>
      {own.map((gym) => (
        <GymBoards key={gym.id} gym={gym} me={ME} showGym showGymExtras />
      ))}
    </>
  );
}

function MembersGym({ gym }: { gym: Gym }) {
  const { t } = useLocalization();
  const { classes, gyms } = useGymsStore();
  const ahead = scheduleFor(classes.filter(isAhead), gyms, gym.id);
  const spa = demoGym(gym.id)?.spa;
  return (
    <>
      <GymBanner gym={gym} />
      <ProximityDoor gym={gym} />
      {gym.club && <ClubPassCard gym={gym} member={ME} />}
      <MemberCrowdCard gym={gym} />
      {ahead.length > 0 && (
        <GymSection title={t('Still to come tonight')}>
          <ScheduleCard entries={ahead} />
        </GymSection>
      )}
      {gym.club && <ExpressCircuitCard gym={gym} />}
      {spa && (
        <GymSection title={t('Spa')} detail={t('Free tonight')}>
          <SpaBookingCard gym={gym} services={spa} />
        </GymSection>
      )}
      <GymBoards gym={gym} me={ME} showGym={false} showGymExtras={false} />
      <SingleGymSocial gym={gym} me={ME} />
    </>
  );
}

const styles = StyleSheet.create({ page: { gap: spacing.lg } });
