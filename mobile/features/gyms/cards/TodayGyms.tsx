import { StyleSheet, View } from 'react-native';
import { Section } from '#/components/rows/Section';
import { spacing } from '#/components/type/tokens';
import type { TodayCardProps } from '#/features/goals/today-places/todayPlaces';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { useFollowGyms } from '../data/useFollowGyms';
import { useMyGyms } from '../data/useMyGyms';
import { staffPlaces } from '../staffPlaces';
import { GymCardGrid } from './GymCardGrid';
import { GymInvitationCards } from './GymInvitationCards';

/** The gyms on Today: those to which the person belongs, and those that ask for them. */
export function TodayGyms({ onHeight }: TodayCardProps) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const { gyms, invitations } = useMyGyms();
  useFollowGyms();
  const { rows: StaffRows, invitations: StaffInvitations } = staffPlaces.use();
  return (
    <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)} style={styles.gyms}>
      <GymInvitationCards invitations={invitations} />
      {StaffInvitations && <StaffInvitations />}
      {gyms.length > 0 && (
        <Section
          title={gyms.length === 1 ? t('Your gym') : t('Your gyms')}
          action={t('Tags', 'gym')}
          actionLabel={t('Your tags')}
          onAction={() => navigation.navigate('Keytags')}
        >
          <GymCardGrid gyms={gyms} />
        </Section>
      )}
      {StaffRows && <StaffRows />}
    </View>
  );
}

const styles = StyleSheet.create({ gyms: { gap: spacing.md } });
