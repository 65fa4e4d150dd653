import type { GymLocation } from '@corvanta/shared/src/people/squads/GymLocation';
import { getGymAddress, getGymMapsUrl } from '@corvanta/shared/src/people/squads/gymAddress';
import { StyleSheet } from 'react-native';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { openFirstLink } from '#/platform/links/openFirstLink';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Where a squad's gym is. Leads to the map. */
export function GymInfoCompact({ gymLocation }: { gymLocation: GymLocation | null | undefined }) {
  const address = getGymAddress(gymLocation);
  const link = getGymMapsUrl(gymLocation);
  if (!address) return null;
  return (
    <PressableOpacity
      accessibilityRole="link"
      disabled={!link}
      onPress={() => {
        if (link) openFirstLink([link]).catch(reportUnexpected);
      }}
      style={styles.row}
    >
      <Icon name="location-outline" size={16} color="textTertiary" />
      <Text variant="bodySmall" color="textTertiary">
        {address}
      </Text>
    </PressableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
