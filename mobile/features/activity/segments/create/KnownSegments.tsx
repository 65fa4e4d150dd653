import type { Segment } from '@corvanta/shared/src/activity/segments/Segment';
import { formatSegmentDistance } from '@corvanta/shared/src/activity/segments/segmentFormat';
import { StyleSheet, View } from 'react-native';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';

interface KnownSegmentsProps {
  segments: readonly Segment[];
  onOpen: (segment: Segment) => void;
}

/** The segments that lead the same way already. */
export function KnownSegments({ segments, onOpen }: KnownSegmentsProps) {
  const { t } = useLocalization();
  const isImperial = useAuth().measurementSystem === 'imperial';
  return (
    <View style={styles.known}>
      <Text variant="bodySmall" color="textSecondary">
        {t('This stretch is a segment already.')}
      </Text>
      <MenuSection margin="mx-0">
        {segments.map((segment) => (
          <ListItem
            key={segment.segmentId}
            icon="flag-outline"
            title={segment.name}
            subtitle={formatSegmentDistance(segment.distanceMeters, isImperial)}
            showChevron
            onPress={() => onOpen(segment)}
          />
        ))}
      </MenuSection>
    </View>
  );
}

const styles = StyleSheet.create({ known: { gap: spacing.sm } });
