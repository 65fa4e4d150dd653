import type { ChatCard } from '@corvanta/shared/src/chat/ChatRecords';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { SavedRoute } from '@corvanta/shared/src/activity/routes/SavedRoute';
import { routeDistance } from '@corvanta/shared/src/activity/routes/routeFacts';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { RouteLine } from '#/components/route-line/RouteLine';
import { useRouteColor } from '#/components/route-line/useRouteColor';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useFollowRoute } from '#/features/activity/routes/useFollowRoute';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { numberOf, textOf } from './cardFields';
import { CardShell } from './CardShell';
import { useOpenFromChat } from './useOpenFromChat';

const LINE_HEIGHT = 132;

/** A route, which the next run can follow. */
export function RouteCard({ card }: { card: ChatCard; accent: string }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const open = useOpenFromChat();
  const follow = useFollowRoute();
  const activityType = (textOf(card.activityType) || 'RUN') as SavedRoute['activityType'];
  const color = useRouteColor(activityType);
  const [routeId, polyline] = [textOf(card.routeId), textOf(card.polyline)];
  const name = textOf(card.name) || t('Route');
  return (
    <CardShell
      accessibilityLabel={name}
      onPress={routeId ? () => open.route(routeId) : undefined}
      style={styles.card}
    >
      <View style={[styles.line, { backgroundColor: colorWithOpacity(color, 0.1) }]}>
        <RouteLine polyline={polyline} height={LINE_HEIGHT - 2 * spacing.md} color={color} />
      </View>
      <View style={styles.texts}>
        <Text variant="label" numberOfLines={1}>
          {name}
        </Text>
        <View style={styles.figure}>
          <Text variant="number">{t(routeDistance(numberOf(card.distanceMeters), measurementSystem))}</Text>
        </View>
        {routeId !== '' && polyline !== '' && (
          <Button
            variant="secondary"
            icon="navigate"
            title={t('Follow this route')}
            onPress={() => follow({ routeId, name, polyline, activityType, pacing: [] })}
          />
        )}
      </View>
    </CardShell>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 0, paddingVertical: 0, overflow: 'hidden', gap: 0 },
  line: { height: LINE_HEIGHT, justifyContent: 'center', paddingHorizontal: spacing.lg },
  texts: { gap: spacing.sm, padding: 14 },
  figure: { flexDirection: 'row', alignItems: 'baseline' },
});
