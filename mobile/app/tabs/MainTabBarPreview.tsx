import { StyleSheet, View } from 'react-native';
import { LiveGlassContext } from '#/components/glass/glassContexts';
import type { MainDestinationKey } from '#/shell/navigation/mainDestinations';
import { MainTabBarView } from './MainTabBarView';

/** A still picture of the main tab bar, for tours and settings. */
export const MainTabBarPreview = ({ activeKey = 'TodayTab' }: { activeKey?: MainDestinationKey }) => (
  <View aria-hidden style={styles.frame}>
    <LiveGlassContext value={false}>
      <MainTabBarView activeKey={activeKey} workoutInProgress={false} />
    </LiveGlassContext>
  </View>
);

const styles = StyleSheet.create({ frame: { alignSelf: 'stretch', pointerEvents: 'none' } });
