import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { SlideInRight } from 'react-native-reanimated';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenHeader } from '#/components/header/ScreenHeader';
import { useTabBarFloatOffset } from '#/components/tab-bar/useTabBarClearance';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { useLocalization } from '#/lib/localization/useLocalization';
import { onBackButton } from '#/platform/back-button/backButton';
import { CloseFriendsPicker } from './circle/CloseFriendsPicker';
import { ImportWizard } from './circle/ImportWizard';
import { VisibilityManager } from './circle/VisibilityManager';
import { closePoopPane, type PoopPane, usePoopPane } from './poopPane';
import { DropDetail } from './pane/DropDetail';
import { LogDropForm } from './pane/LogDropForm';

const TITLES: Record<PoopPane['kind'], Phrase> = {
  drop: phrase('The drop'),
  import: phrase('Import from PoopMap'),
  closeFriends: phrase('Close Friends'),
  visibility: phrase('Who sees your drops'),
  log: phrase('Log a drop set'),
};

function contentOf(pane: PoopPane, accent: string): ReactNode {
  switch (pane.kind) {
    case 'drop':
      return <DropDetail log={pane.log} accent={accent} />;
    case 'import':
      return <ImportWizard accent={accent} />;
    case 'closeFriends':
      return <CloseFriendsPicker accent={accent} />;
    case 'visibility':
      return <VisibilityManager accent={accent} />;
    case 'log':
      return <LogDropForm durationSeconds={pane.durationSeconds} onLogged={closePoopPane} />;
  }
}

/** Draws what stands over the workspace. */
export function PoopPaneHost({ accent }: { accent: string }) {
  const { t } = useLocalization();
  const { background } = useThemeColors();
  const isStill = useReducedMotion();
  // The tab bar lies over the pane, and its buttons stand above that.
  const insets = { ...useSafeAreaInsets(), bottom: useTabBarFloatOffset(0) };
  const pane = usePoopPane();
  const isOpen = pane !== null;
  useEffect(() => {
    if (!isOpen) return undefined;
    return onBackButton(() => {
      closePoopPane();
      return true;
    });
  }, [isOpen]);
  if (!pane) return null;
  return (
    <Animated.View
      {...(!isStill && { entering: SlideInRight.duration(220) })}
      style={[styles.pane, { backgroundColor: background }]}
    >
      <ScreenHeader title={t(TITLES[pane.kind])} onBack={closePoopPane} />
      <SafeAreaInsetsContext value={insets}>{contentOf(pane, accent)}</SafeAreaInsetsContext>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ pane: { ...StyleSheet.absoluteFill, zIndex: 30 } });
