import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { ActivityStart } from './ActivityStart';

export function RecordActivityScreen() {
  const { primary } = useThemeColors();
  const params = useRootRouteParams<'RecordActivity'>();
  return <ActivityStart accent={primary} initialActivityId={params?.activityId} />;
}
