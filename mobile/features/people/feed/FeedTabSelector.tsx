import type { GetFeedIndexQueryParamsFeedTypeEnum as FeedType } from '@corvanta/shared/src/api/valueSets/getFeedIndexQueryParamsFeedTypeEnum.generated';
import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { PressableScale } from '#/components/press/PressableScale';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon, type IconName } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';

/** The feeds that can have something in them. */
const FEEDS: { value: FeedType; label: Phrase; icon: IconName }[] = [
  { value: 'all', label: phrase('Friends'), icon: 'people' },
  { value: 'global', label: phrase('Everybody'), icon: 'earth' },
];

/** Other parts of the app name the feed that they want to show. */
export const parseFeedType = (text: string | undefined): FeedType => (text === 'global' ? 'global' : 'all');

interface FeedTabSelectorProps {
  value: FeedType;
  onChange: (value: FeedType) => void;
}

/** Whose doings the feed shows. */
export function FeedTabSelector({ value, onChange }: FeedTabSelectorProps) {
  const { t } = useLocalization();
  const colors = useThemeColors();
  return (
    <View role="tablist" style={styles.row}>
      {FEEDS.map((feed) => {
        const isChosen = feed.value === value;
        const ink = isChosen ? colors.onPrimaryButton : colors.textSecondary;
        return (
          <PressableScale
            key={feed.value}
            accessibilityRole="tab"
            accessibilityState={{ selected: isChosen }}
            haptic="selection"
            onPress={() => onChange(feed.value)}
            style={[styles.card, { backgroundColor: colors.surface }]}
          >
            {isChosen && <MiniBackgroundPattern primaryColor={colors.primaryButton} />}
            <Icon name={feed.icon} size={18} color={ink} />
            <Text variant="label" color={ink} numberOfLines={1}>
              {t(feed.label)}
            </Text>
          </PressableScale>
        );
      })}
    </View>
  );
}

const MiniBackgroundPattern = ({ primaryColor }: { primaryColor: string }) => (
  <View aria-hidden style={styles.pattern}>
    <Svg width="100%" height="100%" viewBox="0 0 386 389" preserveAspectRatio="xMidYMid slice">
      <Rect width={386} height={389} fill={primaryColor} />
      <Path
        d="M-60 330 C 90 120, 240 360, 450 60"
        fill="none"
        stroke="#fff"
        strokeWidth={115}
        opacity={0.25}
      />
      <Path
        d="M-60 120 C 120 -30, 260 180, 450 -60"
        fill="none"
        stroke="#fff"
        strokeWidth={115}
        opacity={0.35}
      />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, padding: 4, marginHorizontal: -4 },
  card: {
    flex: 1,
    height: 52,
    borderRadius: 14,
    overflow: 'hidden',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.sm,
  },
  pattern: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
