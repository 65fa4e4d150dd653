import { useRoute } from '@react-navigation/native';
import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { LayoutAnimationConfig } from 'react-native-reanimated';
import { DrawnLater } from '#/components/lazy/DrawnLater';
import { WasInFrontContext } from '../screens/Uncovered';
import { TabTitle } from './TabTitle';

/**
 * The key of the open tab's route, from the navigator's `layout`. `useNavigationState` misses the change when the tab is
 * opened from outside the tabs.
 */
export const OpenTabContext = createContext<string | undefined>(undefined);

/**
 * Shows a tab's screen while the tab is open, its title first. Hidden screens keep running, without their closing
 * animations.
 */
export function MainTabScene({ children }: { children: ReactNode }) {
  const { key } = useRoute();
  // `useIsFocused` would be false while a screen slides in over the tabs, and the open tab must stay visible below
  // it.
  const isOpen = useContext(OpenTabContext) === key;
  // Drawing the tabs behind what a link has opened would hold that up.
  const wasInFront = useContext(WasInFrontContext);
  return (
    <LayoutAnimationConfig skipExiting>
      <View style={[styles.scene, !isOpen && styles.hidden]}>
        {wasInFront ? <DrawnLater bones={<TabTitle />}>{children}</DrawnLater> : <TabTitle />}
      </View>
    </LayoutAnimationConfig>
  );
}

const styles = StyleSheet.create({ scene: { flex: 1 }, hidden: { display: 'none' } });
