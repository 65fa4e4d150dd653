import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SecondTapShield } from '#/components/press/SecondTapShield';
import { spacing } from '#/components/type/tokens';
import { useKeyboardInset } from '#/platform/keyboard/keyboardInset';
import { type DockTool, DockToolButton } from './DockToolButton';
import { STUDIO } from './studioColors';

/** Without what the phone keeps free below it. */
export const DOCK_HEIGHT = 88;

interface BottomEditDockProps {
  /** The tools for what is chosen. */
  tools?: readonly DockTool[];
  /** Settings of the open tool, above them. */
  panel?: ReactNode;
  onPanelHeight?: ((height: number) => void) | undefined;
  /** Stands in the place of tools. */
  children?: ReactNode;
}

/** The edge from which the card, or what is chosen on it, is changed. */
export function BottomEditDock({ tools, panel, onPanelHeight, children }: BottomEditDockProps) {
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardInset();
  const lifted = useAnimatedStyle(() => ({
    marginBottom: Math.max(0, keyboard.get() - DOCK_HEIGHT - bottom),
  }));
  return (
    // Scroll views and fields that stand outside of their parent get no touches on Android.
    <View>
      {panel && (
        <Animated.View
          onLayout={({ nativeEvent }) => onPanelHeight?.(nativeEvent.layout.height)}
          style={[styles.panel, lifted]}
        >
          {panel}
        </Animated.View>
      )}
      <View style={[styles.dock, { paddingBottom: bottom }]}>
        {tools && (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            accessibilityRole="toolbar"
            contentContainerStyle={styles.tools}
          >
            {tools.map((tool) => (
              <DockToolButton key={tool.label} {...tool} />
            ))}
          </ScrollView>
        )}
        {children && <View style={styles.row}>{children}</View>}
        <SecondTapShield isNew />
      </View>
    </View>
  );
}

const row = { height: DOCK_HEIGHT, flexDirection: 'row', alignItems: 'center' } as const;

const styles = StyleSheet.create({
  dock: { backgroundColor: STUDIO.dock },
  panel: {
    backgroundColor: STUDIO.dock,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: STUDIO.dockBorder,
  },
  tools: { ...row, minWidth: '100%', justifyContent: 'center', paddingHorizontal: spacing.sm },
  row: {
    ...row,
    gap: spacing.sm,
    width: '100%',
    maxWidth: 520,
    alignSelf: 'center',
    paddingHorizontal: spacing.md,
  },
});
