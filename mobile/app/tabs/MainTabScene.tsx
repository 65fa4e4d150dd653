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

interface MainTabSceneProps {
  /** Nobody has pressed it, and other work begins once it is drawn. */
  isAtStart: boolean;
  children: ReactNode;
}

/**
 * Shows a tab's screen while the tab is open, the title of a pressed one first. Hidden screens keep running, without
 * their closing animations.
 */
export function MainTabScene({ isAtStart, children }: MainTabSceneProps) {
  const { key } = useRoute();
  // `useIsFocused` would be false while a screen slides in over the tabs, and the open tab must stay visible below
  // it.
  const isOpen = useContext(OpenTabContext) === key;
  // Drawing the tabs behind what a link has opened would hold that up.
  const wasInFront = useContext(WasInFrontContext);
  return (
    <LayoutAnimationConfig skipExiting>
      <View style={[styles.scene, !isOpen && styles.hidden]}>
        {wasInFront ? (
          <DrawnLater isUrgent={isAtStart} skeleton={<TabTitle />}>
            {children}
          </DrawnLater>
        ) : (
          <TabTitle />
        )}
      </View>
    </LayoutAnimationConfig>
  );
}

const styles = StyleSheet.create({ scene: { flex: 1 }, hidden: { display: 'none' } });
