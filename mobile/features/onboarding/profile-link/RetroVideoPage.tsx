import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { phrase } from '@corvanta/shared/src/localization/phrase';
import { Bone } from '#/components/kit/Bone';
import { InlineVideo } from '#/components/video/InlineVideo';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { MEDIA_BASE_URL } from '#/lib/content/contentHost';
import { useLocalization } from '#/lib/localization/useLocalization';

/** The page is as old as its colours, whatever the app's theme. */
export const RETRO_PALETTE = {
  bar: '#1B1B22',
  barEdge: '#3A3A46',
  page: '#F4F4F0',
  pageEdge: '#D6D6CC',
  ink: '#1A1A1A',
  muted: '#6B6B63',
  field: '#FFFFFF',
  fieldEdge: '#9A9A8E',
  mark: '#F2621B',
  screen: '#05050A',
  glow: '#7CE0FF',
} as const;

const RETRO_SUGGESTIONS = [
  phrase('Rest day (it was not a rest day)'),
  phrase('I asked my gym for a spotter and this happened'),
];
const VIDEO = `${MEDIA_BASE_URL}/website/veryimportantdontdelete.mp4`;
const FONT = 'Verdana, Geneva, Arial, sans-serif';
const NAME = 'Corvovision';

/** A site for films, as such sites once were. */
export function RetroVideoPage() {
  const { t } = useLocalization();
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <Text style={styles.logo}>{NAME}</Text>
        <View style={styles.search}>
          <Text numberOfLines={1} style={styles.typed}>
            {t('how to finish signing up')}
          </Text>
        </View>
      </View>
      <View style={styles.screen}>
        <InlineVideo
          videoUrl={VIDEO}
          contentFit="cover"
          autoPlay
          loop
          showUnavailableLabel={false}
          posterOverlay={<Buffering />}
        />
      </View>
      <View style={styles.list}>
        <Text style={styles.heading}>{t('Watch next')}</Text>
        {RETRO_SUGGESTIONS.map((title) => (
          <View key={title.source} style={styles.suggestion}>
            <Bone width={44} height={26} borderRadius={3} />
            <Text numberOfLines={1} style={styles.title}>
              {t(title)}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const TURN = { duration: 1100, easing: Easing.linear };
const SWEEP = { duration: 2600, easing: Easing.inOut(Easing.quad) };

/** What people looked at while films were on their way. */
function Buffering() {
  const reduceMotion = useReducedMotion();
  const turn = useSharedValue(0);
  const sweep = useSharedValue(0);
  useEffect(() => {
    if (reduceMotion) return;
    turn.set(withRepeat(withTiming(1, TURN), -1));
    sweep.set(withRepeat(withTiming(1, SWEEP), -1));
    return () => {
      cancelAnimation(turn);
      cancelAnimation(sweep);
    };
  }, [reduceMotion, sweep, turn]);
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${360 * turn.value}deg` }] }));
  const filling = useAnimatedStyle(() => ({ width: `${12 + 76 * sweep.value}%` }));
  return (
    <View aria-hidden style={styles.buffering}>
      <Animated.View style={[styles.spinner, turning]} />
      <View style={styles.track}>
        <Animated.View style={[styles.fill, filling]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    borderWidth: 1,
    borderColor: RETRO_PALETTE.pageEdge,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: RETRO_PALETTE.page,
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 7,
    borderBottomWidth: 1,
    borderColor: RETRO_PALETTE.barEdge,
    backgroundColor: RETRO_PALETTE.bar,
  },
  logo: { fontFamily: FONT, fontSize: 15, fontWeight: '700', letterSpacing: -1, color: RETRO_PALETTE.mark },
  search: {
    flex: 1,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: RETRO_PALETTE.fieldEdge,
    backgroundColor: RETRO_PALETTE.field,
  },
  typed: { fontFamily: FONT, fontSize: 11, color: RETRO_PALETTE.muted },
  screen: { aspectRatio: 16 / 9, backgroundColor: RETRO_PALETTE.screen },
  buffering: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 14 },
  spinner: {
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 4,
    borderColor: 'rgba(255,255,255,0.2)',
    borderTopColor: RETRO_PALETTE.glow,
  },
  track: { width: '60%', height: 4, backgroundColor: 'rgba(255,255,255,0.2)' },
  fill: { height: 4, backgroundColor: RETRO_PALETTE.mark },
  list: { gap: 7, padding: 9 },
  heading: { fontFamily: FONT, fontSize: 12, fontWeight: '700', color: RETRO_PALETTE.ink },
  suggestion: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontFamily: FONT, fontSize: 11, color: RETRO_PALETTE.ink },
});
