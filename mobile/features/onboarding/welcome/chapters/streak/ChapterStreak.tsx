import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { AnimatedNumber } from '#/components/feedback/AnimatedNumber';
import { spacing } from '#/components/type/tokens';
import { useShownWidth } from '#/hooks/useShownWidth';
import { useLocalization } from '#/lib/localization/useLocalization';
import { displayStyle } from '../../type/displayType';
import { SmallCaps } from '../../type/SmallCaps';
import { BAND_OVERLAP, ChapterCaption, useCaptionRoom } from '../ChapterCaption';
import { SAMPLE_WEEKS, STREAK_DAYS, TODAY } from './sampleDays';
import { TodayPulse } from './TodayPulse';
import { DAY_GAP, Week } from './Week';

const SWEEP_MS = 1100;
const LARGEST_CELL = 30;
/** What stands above and below the days. */
const HEAD = 52;
const FOOT = BAND_OVERLAP + spacing.md;
const CAPTION = 62;

interface ChapterStreakProps {
  accent: string;
  reduceMotion: boolean;
}

/** Months of days, the later ones without a gap. */
export function ChapterStreak({ accent, reduceMotion }: ChapterStreakProps) {
  const { t } = useLocalization();
  const { height, showCaption, onLayout } = useCaptionRoom();
  const [width, onWidth] = useShownWidth();
  const sweep = useSharedValue(0);
  useEffect(() => {
    const end = SAMPLE_WEEKS.length + 1;
    sweep.set(reduceMotion ? end : withTiming(end, { duration: SWEEP_MS, easing: Easing.linear }));
  }, [reduceMotion, sweep]);
  const room = height - HEAD - FOOT - (showCaption ? CAPTION : 0);
  const cell = clamp(
    Math.floor(Math.min((width - 2 * spacing.xl) / SAMPLE_WEEKS.length, room / 7)) - DAY_GAP,
    4,
    LARGEST_CELL,
  );
  return (
    <View
      aria-hidden
      style={styles.band}
      onLayout={(event) => {
        onLayout(event);
        onWidth(event);
      }}
    >
      {height > 0 && (
        <View style={styles.weeks}>
          {SAMPLE_WEEKS.map((levels, index) => (
            <Week key={index} index={index} levels={levels} cell={cell} accent={accent} sweep={sweep} />
          ))}
          <View style={[styles.today, { top: TODAY.day * (cell + DAY_GAP) }]}>
            <TodayPulse cell={cell} accent={accent} reduceMotion={reduceMotion} />
          </View>
        </View>
      )}
      {showCaption && (
        <ChapterCaption>
          <AnimatedNumber value={STREAK_DAYS} duration={SWEEP_MS} style={displayStyle(40, '#FFFFFF')} />
          <SmallCaps text={t('days in a row')} color="rgba(255,255,255,0.8)" />
        </ChapterCaption>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#0D0B18',
  },
  weeks: { marginBottom: FOOT + CAPTION - HEAD, flexDirection: 'row', gap: DAY_GAP },
  today: { position: 'absolute', right: 0 },
});
