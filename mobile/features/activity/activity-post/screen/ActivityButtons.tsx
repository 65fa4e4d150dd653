import type { FitnessActivity } from '@corvanta/shared/src/activity/FitnessActivity';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { Button } from '#/components/kit/Button';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { takeRouteLabel } from '../takeRouteLabel';
import { useActivityActions } from '../useActivityActions';

/** What people do next with a way that somebody has taken. The menu has the rest. */
export function ActivityButtons({ activity }: { activity: FitnessActivity }) {
  const { t } = useLocalization();
  const { runThisRoute, isMakingRoute, alertProps } = useActivityActions();
  if (!activity.routePolyline?.trim()) return null;
  return (
    <View style={styles.row}>
      <Button
        flex={1}
        size="lg"
        icon="navigate"
        title={t(takeRouteLabel(activity))}
        loading={isMakingRoute}
        onPress={() => runThisRoute(activity)}
      />
      <AlertDialog {...alertProps} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: spacing.sm } });
