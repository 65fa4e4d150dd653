import { colorWithOpacity } from '@corvanta/shared/src/colour/colorWithOpacity';
import type { SavedRoute } from '@corvanta/shared/src/routes/SavedRoute';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { RouteLine } from '#/components/route-line/RouteLine';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useRouteColor } from '#/components/route-line/useRouteColor';
import { useRouteMeta } from '../useRouteMeta';

interface RouteCardProps {
  route: SavedRoute;
  onPress: (route: SavedRoute) => void;
}

const LINE_HEIGHT = 150;

/** A route's shape, what it is called and what to expect of it. */
export const RouteCard = memo(function RouteCard({ route, onPress }: RouteCardProps) {
  const color = useRouteColor(route.activityType);
  const meta = useRouteMeta(route);
  return (
    <Card
      padding="p-0"
      accessibilityLabel={`${route.name}, ${meta}`}
      onPress={() => onPress(route)}
      style={styles.card}
    >
      <View style={[styles.line, { backgroundColor: colorWithOpacity(color, 0.1) }]}>
        <RouteLine polyline={route.polyline} height={LINE_HEIGHT - 2 * spacing.md} color={color} />
      </View>
      <View style={styles.texts}>
        <View style={styles.title}>
          <Text variant="h4" numberOfLines={1} style={styles.name}>
            {route.name}
          </Text>
          {!route.isPublic && <Icon name="lock-closed-outline" size={16} color="textSecondary" />}
        </View>
        <Text variant="bodySmall" color="textSecondary" numberOfLines={1}>
          {meta}
        </Text>
      </View>
    </Card>
  );
});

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
