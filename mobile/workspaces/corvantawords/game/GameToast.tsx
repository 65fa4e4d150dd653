import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeInDown, FadeOut } from 'react-native-reanimated';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';

export interface GameNotice {
  text: string;
  tone?: 'error' | undefined;
}

interface GameToastProps {
  text: string | undefined;
  tone: GameNotice['tone'];
  reduceMotion: boolean;
}

/** What the game has to say, above the bottom of the play area. */
export function GameToast({ text, tone, reduceMotion }: GameToastProps) {
  const colors = useThemeColors();
  const isError = tone === 'error';
  return (
    <LiveRegion style={styles.place}>
      {text ? (
        <Animated.View
          key={text}
          entering={reduceMotion ? FadeIn : FadeInDown.springify().damping(16)}
          exiting={FadeOut}
          style={[styles.pill, { backgroundColor: isError ? colors.error : colors.text }]}
        >
          <Text
            align="center"
            numberOfLines={4}
            color={isError ? '#FFFFFF' : colors.background}
            style={styles.text}
          >
            {text}
          </Text>
        </Animated.View>
      ) : null}
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 12,
    right: 12,
    bottom: 10,
    zIndex: 10,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  pill: { borderRadius: 18, paddingHorizontal: 14, paddingVertical: 8 },
  text: { fontFamily: 'Inter-Bold', fontSize: 14 },
});
