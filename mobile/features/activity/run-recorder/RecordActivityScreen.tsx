import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useRootRouteParams } from '#/shell/navigation/useRootRouteParams';
import { ActivityStart } from './ActivityStart';

export function RecordActivityScreen() {
  const { primaryButton } = useThemeColors();
  const params = useRootRouteParams<'RecordActivity'>();
  return (
    <ActivityStart
      accent={primaryButton}
      initialActivityId={params?.activityId}
      guidedRun={params?.guidedRun}
    />
  );
}
