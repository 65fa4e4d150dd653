import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useCallback, useEffect, useRef } from 'react';
import { type PressableInstance, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { PressTarget } from '#/components/press/PressTarget';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useIsJustNew } from '#/hooks/useIsJustNew';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WorkspaceCenterIcon } from '#/shell/workspaces/WorkspaceCenterIcon';
import type { WorkspaceMeta } from '#/shell/workspaces/workspaceMeta';
import type { QuickSwitch } from './useQuickSwitch';

interface QuickSwitcherProps {
  metas: readonly WorkspaceMeta[];
  index: number;
  slotWidth: number;
  place: ViewStyle;
  quick: QuickSwitch;
}

const PADDING = 6;

/** All workspaces side by side, over whichever is on screen. */
export function QuickSwitcher({ metas, index, slotWidth, place, quick }: QuickSwitcherProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const { prominence, mark, isOpen } = quick;
  const isJustOpen = useIsJustNew(isOpen ? 'open' : null);
  const open = useRef<PressableInstance>(null);
  const focusOpen = useCallback(() => {
    if (isOpen) open.current?.focus();
  }, [isOpen]);
  // A view takes no focus before its first layout, so the layout asks for it, too.
  useEffect(focusOpen, [focusOpen]);

  // A transparent layer would still catch the touches for what lies below.
  const layer = useAnimatedStyle(() => ({ display: prominence.value > 0 ? 'flex' : 'none' }));
  const scrim = useAnimatedStyle(() => ({ opacity: 0.35 * prominence.value }));
  const row = useAnimatedStyle(() => ({
    opacity: prominence.value,
    transform: [{ translateY: 16 * (1 - prominence.value) }, { scale: 0.94 + 0.06 * prominence.value }],
  }));
  const marker = useAnimatedStyle(
    () => ({ transform: [{ translateX: mark.value * slotWidth }] }),
    [slotWidth],
  );
  return (
    <Animated.View aria-hidden={!isOpen} aria-modal={isOpen} style={[StyleSheet.absoluteFill, layer]}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: colors.overlay }, scrim]}>
        {isOpen && (
          <PressTarget
            accessibilityLabel={t('Close')}
            // When the dots are tapped twice, the second tap lands here.
            onPress={() => isJustOpen || quick.close()}
            style={StyleSheet.absoluteFill}
          />
        )}
      </Animated.View>
      <View style={[styles.place, place]}>
        <Animated.View
          role="menu"
          onLayout={focusOpen}
          style={[
            styles.row,
            { backgroundColor: colors.card, borderColor: colors.borderLight, shadowColor: colors.shadow },
            row,
          ]}
        >
          <Animated.View
            style={[
              styles.mark,
              { width: slotWidth, backgroundColor: colorWithOpacity(colors.text, 0.1) },
              marker,
            ]}
          />
          {metas.map((meta, position) => (
            <PressTarget
              key={meta.key}
              ref={position === index ? open : undefined}
              accessibilityRole="menuitem"
              accessibilityLabel={t(meta.label)}
              accessibilityState={{ selected: position === index }}
              // Browsers don't support `selected` on menu items.
              aria-current={position === index}
              haptic="selection"
              onPress={() => quick.pick(position)}
              style={[styles.slot, { width: slotWidth }]}
            >
              <WorkspaceCenterIcon meta={meta} size={26} />
              <Text variant="tabLabel" numberOfLines={1} maxFontSizeMultiplier={1.2}>
                {t(meta.short)}
              </Text>
            </PressTarget>
          ))}
        </Animated.View>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', alignItems: 'center', pointerEvents: 'box-none' },
  row: {
    flexDirection: 'row',
    padding: PADDING,
    borderRadius: 24,
    borderWidth: 1,
    boxShadow: '0 8px 28px rgba(0,0,0,0.24)',
  },
  mark: { position: 'absolute', top: PADDING, bottom: PADDING, left: PADDING, borderRadius: 18 },
  slot: { height: 64, alignItems: 'center', justifyContent: 'center', gap: spacing.xs },
});
