import { ORG_ROLES } from '@corvanta/shared/src/gyms/orgRoles.table';
import { StyleSheet, View } from 'react-native';
import { DestinationCard } from '#/components/kit/DestinationCard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { GymMark } from '../marks/GymMark';
import { gymLook } from '../marks/gymLook';
import { useOpenStaffGym } from '../useOpenStaffGym';
import { useLiveGyms } from '../world/useLiveGyms';

/** The gyms in which somebody has a seat, each a press away. */
export function StaffGymRows() {
  const { t } = useLocalization();
  const open = useOpenStaffGym();
  const { world } = useLiveGyms(true);
  return (
    <View style={styles.rows}>
      {world?.contexts.map(({ live, role, name }) => {
        if (!live || !role) return null;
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
