/*
 * Draws the best weekly volume so far as a line across the hero. The bests are worked out once,
 * when the module loads; each render turns them into points for the hero's present width.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useHeroSize } from '../../page-kit/heroSize';
import { usePageAccent } from '../../page-kit/pageAccent';
import { VOLUME_WEEKS } from './volumeWeeks.table';

const MARGIN = 32;
const HEIGHT = 150;
const PEAK = Math.max(...VOLUME_WEEKS.map(({ volume }) => volume));
/** The best so far after each week: it never falls. */
const BESTS = VOLUME_WEEKS.map((_, week) =>
  Math.max(...VOLUME_WEEKS.slice(0, week + 1).map(({ volume }) => volume)),
);

/** A line that rises in steps, with a mark at each of them. */
export function ProgressHero() {
  const { width } = useHeroSize();
  const { ink } = usePageAccent();
  // Spreads the weeks evenly between the margins: in a width of 352, ten weeks stand 32 apart,
  // from 32 to 320.
  const x = (week: number) => MARGIN + ((width - 2 * MARGIN) * week) / (BESTS.length - 1);
  // The scale starts at 70% of the peak, which makes the rise easier to see. The peak of 11,650
  // lands at 16 and the first best of 9200 at about 99; a best below 70% would fall under the foot
  // of the scale at 134.
  const y = (best: number) => HEIGHT - 16 - ((best - 0.7 * PEAK) / (0.3 * PEAK)) * (HEIGHT - 32);
  const way = BESTS.map((best, week) => `${week === 0 ? 'M' : 'L'} ${x(week)} ${y(best)}`).join(' ');
  // A week that only repeats the best gets no mark, here weeks 4, 5, 7 and 8. That also keeps the
  // keys distinct, since each best is marked once.
  return (
    <View aria-hidden style={styles.chart}>
      <Svg width={width} height={HEIGHT}>
        <Path d={way} stroke={ink} strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" fill="none" />
        {BESTS.map(
          (best, week) =>
            best !== BESTS[week - 1] && <Circle key={best} cx={x(week)} cy={y(best)} r={7} fill={ink} />,
        )}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ chart: { paddingTop: 48 } });
