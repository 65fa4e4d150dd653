import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { withAlpha } from '#/components/aurora/auroraColors';
import type { Chapter } from '#/components/aurora/auroraPages';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ChapterPointsProps {
  workspace: Chapter;
  /** The icons' colour. */
  ink: string;
  compact: boolean;
  reduceMotion: boolean;
}

/** What the workspace does, side by side. */
export function ChapterPoints({ workspace, ink, compact, reduceMotion }: ChapterPointsProps) {
  const { t } = useLocalization();
  const { colors, isDark } = useMobileTheme();
  const rule = { borderLeftWidth: 1, borderLeftColor: withAlpha(colors.text, isDark ? 0.14 : 0.12) };
  return (
    <View style={[styles.row, { marginTop: compact ? 12 : 16 }]}>
      {workspace.points.map(({ label, icon }, index) => {
        const entering = FadeIn.duration(360).delay(280 + 50 * index);
        return (
          <Animated.View
            key={icon}
            {...(!reduceMotion && { entering })}
            style={[styles.cell, index > 0 && rule]}
          >
            <Icon name={icon} size={15} color={ink} />
            <Text variant="tabLabel" color="textSecondary" align="center" style={styles.label}>
              {t(label)}
            </Text>
          </Animated.View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  cell: { flex: 1, alignItems: 'center', gap: 6, paddingHorizontal: 6 },
  label: { letterSpacing: -0.1 },
});
