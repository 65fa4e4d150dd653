import type { LiveOrg } from '@corvanta/shared/src/gyms/LiveOrg';
import type { ScheduleCoach } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { InviteMembersForm } from './InviteMembersForm';
import { WalkInForm } from './WalkInForm';

interface AddMemberSheetProps {
  org: LiveOrg;
  coaches: readonly ScheduleCoach[];
  visible: boolean;
  onClose: () => void;
}

type Way = 'walkIn' | 'invite';

/** Two ways onto the roster: somebody stands at the desk, or has the app and is asked. */
export function AddMemberSheet({ org, coaches, visible, onClose }: AddMemberSheetProps) {
  const { t } = useLocalization();
  const [way, setWay] = useState<Way>('walkIn');
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Add a member')}
      showCloseButton
      keyboardAvoiding
    >
      <View style={styles.ways}>
        <SegmentedControl
          items={[
            { value: 'walkIn', label: t('Sign up') },
            { value: 'invite', label: t('Invite') },
          ]}
          value={way}
          onChange={(value) => setWay(value as Way)}
        />
      </View>
      {way === 'walkIn' ? <WalkInForm org={org} coaches={coaches} /> : <InviteMembersForm org={org} />}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ ways: { paddingHorizontal: spacing.lg, paddingTop: spacing.sm } });
