import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { cardText } from '@corvanta/shared/src/share-cards/cardText';
import { StyleSheet, View } from 'react-native';
import { CardText } from '../CardText';
import { useVaviCard } from '../VaviCardContext';
import { StatTile } from './StatTile';
import { textOption, type WidgetProps } from './WidgetProps';

const FAMILY = 'CV-BankGothic';
const ACCENT = '#FFD60A';

/** What a week is told by, the most telling first. */
const TILES: readonly { source: string; label: Phrase }[] = [
  { source: 'weeklyWorkoutCount', label: phrase('Workouts') },
  { source: 'weeklyDuration', label: phrase('Time') },
  { source: 'weeklyVolume', label: phrase('Volume') },
  { source: 'weeklyTotalSets', label: phrase('Sets') },
  { source: 'weeklyTotalReps', label: phrase('Reps') },
  { source: 'weeklyPRCount', label: phrase('PRs') },
];

const VALUE = { family: FAMILY, weight: 900, letterSpacing: 0.8 };
const LABEL = {
  family: FAMILY,
  size: 15,
  weight: 800,
  letterSpacing: 1.7,
  lineHeight: 19,
  color: 'rgba(255,255,255,0.58)',
};

/** The training week in which the workout lies. */
export function WeeklyStatsBoardWidget({ template, config, scale }: WidgetProps) {
  const card = useVaviCard();
  const accent = textOption(config['accentColor'], ACCENT);
  const { defaultRect, background } = template;
  const room = defaultRect.width - 2 * (background?.padding ?? 0);
  const tiles = TILES.flatMap(({ source, label }) => {
    const value = cardText(source, card);
    return value ? { value, label: card.t(label) } : [];
  });
  // A week with little to tell has one row.
  const isCompact = tiles.length <= 3;
  const width = isCompact ? (room - GAP * (tiles.length - 1)) / Math.max(tiles.length, 1) : room * 0.31;
  return (
    <View style={{ gap: GAP * scale }}>
      <CardText
        text={cardText('weekRange', card)}
        font={{ ...LABEL, size: 20, lineHeight: 34, color: accent }}
        face={config['fontFamily']}
        scale={scale}
        width={room}
        height={34}
      />
      <View style={[styles.board, { rowGap: GAP * scale }]}>
        {tiles.map(({ value, label }, index) => {
          const colour = index === 0 ? accent : '#FFFFFF';
          return (
            <StatTile
              key={label}
              value={value}
              label={label}
              valueFont={{
                ...VALUE,
                color: colour,
                ...(isCompact ? { size: 34, lineHeight: 39 } : { size: 42, lineHeight: 48 }),
              }}
              labelFont={LABEL}
              face={config['fontFamily']}
              width={width}
              gap={5}
              padding={{ across: 14, down: isCompact ? 13 : 16 }}
              scale={scale}
              look={{ ...PLAIN, ...(index === 0 && { ...MARKED, borderColor: accent }) }}
            />
          );
        })}
      </View>
    </View>
  );
}

const GAP = 14;
const PLAIN = {
  borderRadius: 14,
  backgroundColor: 'rgba(255,255,255,0.07)',
  borderColor: 'rgba(255,255,255,0.12)',
};
const MARKED = { backgroundColor: 'rgba(255,215,0,0.12)' };

const styles = StyleSheet.create({
  board: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
