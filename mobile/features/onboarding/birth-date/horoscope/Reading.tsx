import { clamp } from '@corvanta/shared/src/utils/clamp';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, ZoomIn } from 'react-native-reanimated';
import { DoodleBurst, DoodleUnderline } from '#/components/journal/doodles';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { useLocalization } from '#/lib/localization/useLocalization';
import { DUST_COLOR } from './stars.table';

interface ReadingProps {
  /** The stars have made up their mind. */
  punchline: boolean;
  width: number;
  reducedMotion: boolean;
}

/** What the stars say. */
export function Reading({ punchline, width, reducedMotion }: ReadingProps) {
  const { t } = useLocalization();
  const { primary } = useThemeColors();
  return (
    <Animated.View
      accessibilityLiveRegion="polite"
      {...(!reducedMotion && { entering: FadeIn.duration(340) })}
      style={styles.reading}
    >
      <Text align="center" color="rgba(255, 255, 255, 0.72)" style={styles.line}>
        {t("It says right here you're gonna be...")}
      </Text>
      {punchline ? (
        <Animated.View
          {...(!reducedMotion && { entering: ZoomIn.duration(600).springify().damping(9) })}
          style={styles.punchline}
        >
          <View>
            <Text numberOfLines={1} adjustsFontSizeToFit color={DUST_COLOR} style={styles.word}>
              {t('SWOL ASF')}
            </Text>
            <DoodleBurst width={30} height={30} color={primary} style={styles.burst} />
          </View>
          <DoodleUnderline
            width={clamp(width * 0.72, 150, 250)}
            height={14}
            strokeWidth={3}
            color={primary}
          />
        </Animated.View>
      ) : (
        <View style={styles.room} />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  reading: { alignItems: 'center' },
  line: { fontSize: 15 },
  room: { height: 76 },
  punchline: { minHeight: 76, alignItems: 'center' },
  word: { fontSize: 46, lineHeight: 52, fontFamily: 'Inter-ExtraBold', fontWeight: '800', letterSpacing: -2 },
  burst: { position: 'absolute', right: -14, top: -6 },
});
