import { StyleSheet, View } from 'react-native';
import { ErrorState } from '../feedback/ErrorState';
import { ScreenHeader } from '../header/ScreenHeader';
import { WorkoutListSkeleton } from '../poster/WorkoutListSkeleton';
import { useThemeColors } from '../theme/useMobileTheme';
import { pageColumn } from '../type/tokens';

interface EditorLoadingProps {
  title: string;
  /** Why there is nothing to edit. */
  failure?: string | false;
  onRetry?: () => unknown;
}

/** Stands for an editor until there is something to edit. */
export function EditorLoading({ title, failure, onRetry }: EditorLoadingProps) {
  const { background } = useThemeColors();
  return (
    <View style={[styles.screen, { backgroundColor: background }]}>
      <ScreenHeader title={title} />
      <View style={pageColumn}>
        {failure ? <ErrorState title={failure} onRetry={() => void onRetry?.()} /> : <WorkoutListSkeleton />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
