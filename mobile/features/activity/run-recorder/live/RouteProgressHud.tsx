import { formatGuidanceDistance, rejoinPhrase } from '@corvanta/shared/src/activity/routes/guidanceTexts';
import { buildRouteGeometry } from '@corvanta/shared/src/activity/routes/routeGeometry';
import { formatTimerDisplay } from '@corvanta/shared/src/units/formatTimerDisplay';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import type { FollowedRoute } from '../../route-guidance/followedRoute';
import { useRouteGuidanceView } from '../../route-guidance/routeGuidance';
import { MAP_CHROME } from '../parts/mapChrome';

interface RouteProgressHudProps {
  route: FollowedRoute;
  /** Seconds ahead of the ghost, below zero behind it. */
  gapSeconds: number | null;
}

/** How far the route still is, or where it is for somebody who has left it. */
export function RouteProgressHud({ route, gapSeconds }: RouteProgressHudProps) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const view = useRouteGuidanceView();
  const routeM = useMemo(() => buildRouteGeometry(route.coordinates)?.totalM ?? 0, [route]);
  if (!view) return null;
  const { rejoin, alongM } = view;
  const distance = formatGuidanceDistance(routeM - alongM, measurementSystem);
  return (
    <LiveRegion style={styles.hud}>
      <Icon name={rejoin ? 'warning' : 'flag'} size={16} color={MAP_CHROME.ink} />
      <Text variant="labelSmall" color={MAP_CHROME.ink}>
        {rejoin ? t(rejoinPhrase(rejoin, measurementSystem)) : t('{distance} to go', { distance })}
      </Text>
      {gapSeconds !== null && !rejoin && (
        <Text variant="labelSmall" color={GHOST}>
          {gapText(gapSeconds)}
        </Text>
      )}
    </LiveRegion>
  );
}

const GHOST = '#FFD51A';

const gapText = (seconds: number) => `${seconds < 0 ? '−' : '+'}${formatTimerDisplay(Math.abs(seconds))}`;

const styles = StyleSheet.create({
  hud: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: 36,
    paddingHorizontal: spacing.md,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: MAP_CHROME.glassBorder,
    backgroundColor: MAP_CHROME.glass,
  },
});
