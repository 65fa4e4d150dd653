import {
  ACTIVITY_CHIPS,
  DISTANCE_BUCKETS,
  distanceBucketLabel,
  SORT_CHIPS,
  SURFACE_CHIPS,
} from '@corvanta/shared/src/activity/routes/routeFilters';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import type { RouteWishes } from './useWays';

interface RouteFilterSheetProps {
  visible: boolean;
  wishes: RouteWishes;
  hasSurfaces: boolean;
  onChange: (changes: Partial<RouteWishes>) => void;
  onClose: () => void;
}

/** Which routes the list shows, and in which order. Each choice counts at once. */
export function RouteFilterSheet({ visible, wishes, hasSurfaces, onChange, onClose }: RouteFilterSheetProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const isImperial = measurementSystem === 'imperial';
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Filter')} showCloseButton>
      <ScrollView contentContainerStyle={styles.groups}>
        <Group title={t('Activity')}>
          {ACTIVITY_CHIPS.map(({ label, value }) => (
            <Chip
              key={label.source}
              label={t(label)}
              active={wishes.activityType === value}
              onPress={() => onChange({ activityType: value })}
            />
          ))}
        </Group>
        <Group title={t('Distance')}>
          {DISTANCE_BUCKETS.map((bucket) => (
            <Chip
              key={bucket.key}
              label={t(distanceBucketLabel(bucket, isImperial))}
              active={wishes.distance === bucket.key}
              onPress={() => onChange({ distance: bucket.key })}
            />
          ))}
        </Group>
        {hasSurfaces && (
          <Group title={t('Surface')}>
            {SURFACE_CHIPS.map(({ label, value }) => (
              <Chip
                key={label.source}
                label={t(label)}
                active={wishes.surface === value}
                onPress={() => onChange({ surface: value })}
              />
            ))}
          </Group>
        )}
        <Group title={t('Sort by')}>
          {SORT_CHIPS.map(({ label, value }) => (
            <Chip
              key={value}
              label={t(label)}
              active={wishes.sort === value}
              onPress={() => onChange({ sort: value })}
            />
          ))}
        </Group>
      </ScrollView>
    </BottomSheet>
  );
}

const Group = ({ title, children }: { title: string; children: ReactNode }) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={title} style={styles.group}>
    <Text variant="labelSmall" color="textTertiary" style={styles.title}>
      {title}
    </Text>
    <View style={styles.pills}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  groups: { gap: spacing.xl, padding: spacing.lg, paddingBottom: spacing.xl },
  group: { gap: spacing.sm },
  title: { textTransform: 'uppercase' },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
