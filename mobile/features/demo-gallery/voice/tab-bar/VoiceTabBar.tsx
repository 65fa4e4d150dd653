import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useShownWidth } from '#/hooks/useShownWidth';
import { TabBarGround } from '../stage/TabBarGround';
import { useIsVoiceActive } from '../stage/useVoiceDemo';
import { useVoiceDemoLayout } from '../stage/useVoiceDemoLayout';
import { VoiceDemoTab } from '../stage/VoiceDemoTab';
import { isActiveTab, VOICE_DEMO_TAB_BAR_HEIGHT, VOICE_DEMO_TABS } from '../stage/voiceDemoTabs';
import { FoldedLine } from './FoldedLine';
import { useFold } from './useFold';

const CAP = VOICE_DEMO_TAB_BAR_HEIGHT;

/** While somebody listens, the tabs lie on each other in the left end, and the rest of the bar is free to speak. */
export function VoiceTabBar() {
  const active = useIsVoiceActive();
  const { scene } = useVoiceDemoLayout();
  const [width, onLayout] = useShownWidth();
  const fold = useFold(active);
  const tabWidth = width / VOICE_DEMO_TABS.length;
  return (
    <TabBarGround onLayout={onLayout}>
      {VOICE_DEMO_TABS.map((tab, index) => (
        <FoldingTab
          key={tab.key}
          fold={fold}
          left={index * tabWidth}
          width={tabWidth}
          stays={isActiveTab(tab.key, scene)}
        >
          <VoiceDemoTab tab={tab} scene={scene} />
        </FoldingTab>
      ))}
      <FoldedLine fold={fold} cap={CAP} />
    </TabBarGround>
  );
}

interface FoldingTabProps {
  fold: SharedValue<number>;
  left: number;
  width: number;
  /** It remains in sight, on top of the others. */
  stays: boolean;
  children: ReactNode;
}

function FoldingTab({ fold, left, width, stays, children }: FoldingTabProps) {
  const moving = useAnimatedStyle(
    () => ({
      transform: [{ translateX: left + fold.value * ((CAP - width) / 2 - left) }],
      opacity: stays ? 1 : interpolate(fold.value, [0, 0.7], [1, 0], 'clamp'),
    }),
    [left, stays, width],
  );
  return (
    <Animated.View aria-hidden style={[styles.tab, { width, zIndex: stays ? 1 : 0 }, moving]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tab: { position: 'absolute', top: 0, bottom: 0, left: 0, flexDirection: 'row', alignItems: 'center' },
});
