import { OVERLAP_HEAT_STOPS } from '@corvanta/shared/src/activity/routes/overlapStyle';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { MAP_CHROME } from '../parts/mapChrome';

const WIDTH = 112;
const HEIGHT = 6;

/** What the colours of a way mean that leads over the same ground more than once. */
export function OverlapLegend({ mostPasses }: { mostPasses: number }) {
  const { t } = useLocalization();
  return (
    <View accessible style={styles.panel}>
      <Text variant="caption" color={MAP_CHROME.ink}>
        {t('Times passed')}
      </Text>
      <Svg width={WIDTH} height={HEIGHT}>
        <Defs>
          <LinearGradient id="overlap-legend" x1="0" x2="1" y1="0" y2="0">
            {OVERLAP_HEAT_STOPS.map(([heat, color]) => (
              <Stop key={color} offset={heat} stopColor={color} />
            ))}
          </LinearGradient>
        </Defs>
        <Rect width={WIDTH} height={HEIGHT} rx={HEIGHT / 2} fill="url(#overlap-legend)" />
      </Svg>
      <View style={styles.ticks}>
        <Text variant="caption" color={MAP_CHROME.inkMuted}>
          1
        </Text>
        <Text variant="caption" color={MAP_CHROME.inkMuted}>
          {Math.max(4, mostPasses)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: spacing.xs,
    padding: spacing.sm,
    borderRadius: 12,
    backgroundColor: MAP_CHROME.glass,
  },
  ticks: { flexDirection: 'row', justifyContent: 'space-between' },
});
