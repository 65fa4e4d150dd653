import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { PressTarget } from '#/components/press/PressTarget';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { RAIL_TAB_HEIGHT } from '#/components/tab-bar/tabBarMetrics';
import { tabLabelTint } from '#/components/tab-bar/tabBarTint';
import { useGlyphMotion } from '#/components/tab-bar/useGlyphMotion';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import type { WorkspaceTab } from '../workspace-shell/workspaceConfig';

interface BarTabProps {
  tab: WorkspaceTab;
  selected: boolean;
  tint: string;
  hasLabel: boolean;
  onPress: () => void;
}

export function BarTab({ tab, selected, tint, hasLabel, onPress }: BarTabProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  const reducedMotion = useReducedMotion();
  const { pressStyle, onPressIn, onPressOut } = useGlyphMotion({ live: false, reducedMotion });
  const color = selected ? tint : colors.textSecondary;
  return (
    <PressTarget
      accessibilityRole="tab"
      accessibilityLabel={t(tab.label)}
      accessibilityState={{ selected }}
      haptic={selected ? 'none' : 'selection'}
      onPress={onPress}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
      style={hasLabel ? styles.tab : styles.railTab}
    >
      <Animated.View style={[styles.glyph, pressStyle]}>
        {tab.renderIcon?.({ color, focused: selected, accent: tint }) ?? (
          <Icon name={selected ? tab.activeIcon : tab.icon} size={24} color={color} />
        )}
      </Animated.View>
      {hasLabel && (
        <Text
          variant="tabLabel"
          color={selected ? tabLabelTint(tint, colors) : color}
          numberOfLines={1}
          adjustsFontSizeToFit
          maxFontSizeMultiplier={1.2}
        >
          {t(tab.label)}
        </Text>
      )}
    </PressTarget>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
  railTab: { height: RAIL_TAB_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  glyph: { height: 28, justifyContent: 'center' },
});
