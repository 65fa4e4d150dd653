import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface ActivityIdentityRowProps {
  /** The activity's id in the catalogue. */
  glyph: string;
  label: string;
  dateLabel?: string | undefined;
  trailing?: ReactNode;
}

const ICON = 44;

/** What somebody did, and when. */
export const ActivityIdentityRow = ({ glyph, label, dateLabel, trailing }: ActivityIdentityRowProps) => (
  <View style={styles.row}>
    <ActivityIcon name={glyph} size={ICON} />
    <View style={styles.texts}>
      <Text variant="label" numberOfLines={1}>
        {label}
      </Text>
      {dateLabel ? (
        <Text variant="bodySmall" color="textSecondary">
          {dateLabel}
        </Text>
      ) : null}
    </View>
    {trailing}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, minWidth: 0, gap: 2 },
});
