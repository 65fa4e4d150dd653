import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { RouteLine } from '#/components/route-line/RouteLine';
import { useRouteColor } from '#/components/route-line/useRouteColor';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';

interface WayCardProps {
  way: Pick<SavedRoute, 'name' | 'activityType' | 'polyline'>;
  meta: string;
  isPrivate?: boolean | undefined;
  onPress: () => void;
}

const LINE_HEIGHT = 150;

/** The shape of a route or a segment, what it is called and what to expect of it. */
export function WayCard({ way, meta, isPrivate = false, onPress }: WayCardProps) {
  const { name, activityType, polyline } = way;
  const color = useRouteColor(activityType);
  return (
    <Card padding="p-0" accessibilityLabel={`${name}, ${meta}`} onPress={onPress} style={styles.card}>
      <View style={[styles.line, { backgroundColor: colorWithOpacity(color, 0.1) }]}>
        <RouteLine polyline={polyline} height={LINE_HEIGHT - 2 * spacing.md} color={color} />
      </View>
      <View style={styles.texts}>
        <View style={styles.title}>
          <Text variant="h4" numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {isPrivate && <Icon name="lock-closed-outline" size={16} color="textSecondary" />}
        </View>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
          {meta}
        </Text>
      </View>
    </Card>
  );
}

export const RouteCardSkeleton = ({ delay }: { delay: number }) => (
  <Card padding="p-0" style={styles.card}>
    <Bone height={LINE_HEIGHT} borderRadius={0} delay={delay} />
    <View style={styles.texts}>
      <Bone width="62%" height={18} delay={delay + 60} />
      <Bone width="45%" height={12} delay={delay + 120} />
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  line: { height: LINE_HEIGHT, justifyContent: 'center', paddingHorizontal: spacing.lg },
  texts: { gap: spacing.xs, padding: spacing.lg },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1 },
});
