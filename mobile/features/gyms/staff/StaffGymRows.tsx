import { ORG_ROLES } from '@corvanta/shared/src/gyms/team/orgRoles.table';
import { StyleSheet, View } from 'react-native';
import { DestinationCard } from '#/components/kit/DestinationCard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useMyGyms } from '../data/useMyGyms';
import { GymMark } from '../marks/GymMark';
import { gymLook } from '../marks/gymLook';
import { useOpenStaffGym } from '../useOpenStaffGym';
import { useLiveGyms } from '../world/useLiveGyms';

/** The gyms in which somebody has a seat, each a press away. Where they train, too, the gym's own section leads there. */
export function StaffGymRows() {
  const { t } = useLocalization();
  const open = useOpenStaffGym();
  const { world } = useLiveGyms(true);
  const { gyms } = useMyGyms();
  const own = new Set(gyms.map(({ org }) => org.orgId));
  return (
    <View style={styles.rows}>
      {world?.contexts.map(({ live, role, name }) => {
        if (!live || !role || own.has(live.orgId)) return null;
        const gym = live.shortName || name;
        const seat = ORG_ROLES[role].label;
        return (
          <DestinationCard
            key={live.orgId}
            layout="row"
            title={t('{gym} · {role}', { gym, role: seat })}
            accessibilityLabel={t('Open {gym} as {role}', { gym, role: seat })}
            mark={<GymMark {...gymLook(live)} size={26} />}
            onPress={() => open(live.orgId)}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ rows: { gap: 10 } });
