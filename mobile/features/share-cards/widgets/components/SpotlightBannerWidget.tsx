import { cardFigures } from '@corvanta/shared/src/share-cards/data/cardFigures';
import { StyleSheet, View } from 'react-native';
import { useVaviCard } from '../VaviCardContext';
import { fitTogether } from './fitTogether';
import { StatTile } from './StatTile';
import type { WidgetProps } from './WidgetProps';

const MOST_TILES = 3;
const GAP = 8;
const PADDING = { across: 12, down: 9 };
/** The tiles are drawn as on a phone's screen, and a card is three times as wide. */
const ENLARGED = 2.6;

const VALUE = { family: 'CV-ClashDisplay', size: 22, weight: 900, lineHeight: 26, color: '#F8FAFC' };
const LABEL = {
  family: 'CV-ClashDisplay',
  size: 12,
  weight: 800,
  letterSpacing: 1.4,
  lineHeight: 15,
  color: 'rgba(248,250,252,0.55)',
};

/** What the session came to: up to three numbers in a row. */
export function SpotlightBannerWidget({ template, config, scale }: WidgetProps) {
  const figures = cardFigures(useVaviCard()).slice(0, MOST_TILES);
  const { padding = 0 } = template.background ?? {};
  const room = (template.defaultRect.width - 2 * padding) / ENLARGED;
  const width = (room - GAP * (figures.length - 1)) / figures.length;
  const inner = width - 2 * PADDING.across;
  const values = figures.map(({ value, unit }) => (unit ? `${value} ${unit}` : value));
  const labels = figures.map(({ label }) => label.toUpperCase());
  return (
    <View style={[styles.row, { gap: GAP * ENLARGED * scale }]}>
      {figures.map(({ label }, index) => (
        <StatTile
          key={label}
          value={values[index] ?? ''}
          label={label}
          valueFont={fitTogether(values, VALUE, inner)}
          labelFont={fitTogether(labels, LABEL, inner)}
          face={config['fontFamily']}
          width={width}
          gap={3}
          padding={PADDING}
          scale={scale * ENLARGED}
          look={styles.tile}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tile: {
    borderRadius: 12,
    backgroundColor: 'rgba(248,250,252,0.07)',
    borderColor: 'rgba(248,250,252,0.12)',
  },
});
