import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { useEffect, useRef } from 'react';
import { type PressableInstance, StyleSheet, View, type ViewStyle } from 'react-native';
import { useGlobalCorvantaKeyboardVisible } from '#/components/keyboard/globalKeyboard';
import { PressTarget } from '#/components/press/PressTarget';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { WorkspaceMeta } from '#/shell/workspaces/workspaceMeta';

interface WorkspaceDotsProps {
  metas: readonly WorkspaceMeta[];
  index: number;
  place: ViewStyle;
  isMenuOpen: boolean;
  onPress: () => void;
}

/** Shows that there are workspaces beside this one, and which this is. A press lists them. */
export function WorkspaceDots({ metas, index, place, isMenuOpen, onPress }: WorkspaceDotsProps) {
  const { t } = useLocalization();
  const { background, textTertiary } = useThemeColors();
  const isKeyboardOpen = useGlobalCorvantaKeyboardVisible();
  const button = useRef<PressableInstance>(null);
  useEffect(() => {
    const dots = button.current;
    if (isMenuOpen) return () => dots?.focus();
  }, [isMenuOpen]);

  const open = metas[index];
  if (!open || metas.length < 2 || isKeyboardOpen) return null;
  return (
    <View style={[styles.place, place]}>
      <PressTarget
        ref={button}
        accessibilityState={{ expanded: isMenuOpen }}
        accessibilityLabel={t('Switch workspace. {workspace}', { workspace: open.label })}
        hitSlop={{ top: 6, bottom: 5, left: 16, right: 16 }}
        haptic="selection"
        onPress={onPress}
        style={[styles.dots, { backgroundColor: colorWithOpacity(background, 0.82) }]}
      >
        {metas.map((meta) => (
          <View
            key={meta.key}
            style={[
              styles.dot,
              meta === open
                ? [styles.open, { backgroundColor: meta.accent }]
                : { backgroundColor: textTertiary },
            ]}
          />
        ))}
      </PressTarget>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', alignItems: 'center', pointerEvents: 'box-none' },
  dots: {
    height: 13,
    marginBottom: 1.5,
    borderRadius: 7,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
  },
  dot: { width: 5, height: 5, borderRadius: 3, opacity: 0.7 },
  open: { width: 16, opacity: 1 },
});
