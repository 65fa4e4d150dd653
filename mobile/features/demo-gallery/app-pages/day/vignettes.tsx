/*
 * Draws the five small scenes that the day page shows beside its texts, each inside a
 * VignetteFrame. Their figures are constants in this module, so nothing is loaded from a user's
 * log. Colours come from the page accent and the theme, and one style sheet at the end serves them
 * all.
 */
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StatTile } from '#/components/rows/StatTile';
import { MacroBar } from '#/components/stats/MacroBar';
import { RouteGlyph } from '#/components/stats/RouteGlyph';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { ExerciseThumbnail } from '#/components/thumbnails/ExerciseThumbnail';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { readAs } from '#/platform/accessibility/readAs';
import { PEOPLE } from '../../kit/people';
import { exercisePicture } from '../../kit/pictures';
import { usePageAccent } from '../../page-kit/pageAccent';
import { Avatar } from '#/components/kit/Avatar';
import { VignetteFrame } from './VignetteFrame';

/**
 * Each entry is spread into a MacroBar as its props, and its label is also the React key, so
 * labels must differ.
 */
const MACROS = [
  { label: 'Protein', value: 25, goal: 120, unit: 'g' },
  { label: 'Carbs', value: 39, goal: 230, unit: 'g' },
  { label: 'Fat', value: 15, goal: 70, unit: 'g' },
];

export function MacrosVignette() {
  const { accent } = usePageAccent();
  return (
    <VignetteFrame caption="After breakfast">
      {MACROS.map((bar) => (
        <MacroBar key={bar.label} {...bar} color={accent} />
      ))}
    </VignetteFrame>
  );
}

/**
 * The values are finished text with their units, and nothing is calculated from them. A changed
 * distance needs its time and steps changed by hand.
 */
const ROUTE_STATS = [
  { value: '2.4 km', label: 'Distance' },
  { value: '29 min', label: 'Time' },
  { value: '3,200', label: 'Steps' },
];
const ROUTE_HEIGHT = 96;

export function RouteVignette() {
  const { ink } = usePageAccent();
  // Zero until the first layout tells how wide the card's inside is, then the glyph is drawn again
  // at that width. The container has a fixed height, so the stats below don't jump when this
  // happens.
  const [width, setWidth] = useState(0);
  return (
    <VignetteFrame caption="Around the block">
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.route}>
        <RouteGlyph width={width} height={ROUTE_HEIGHT} variant={1} color={ink} />
      </View>
      <View style={styles.stats}>
        {ROUTE_STATS.map((stat) => (
          <StatTile key={stat.label} item={{ key: stat.label, ...stat }} />
        ))}
      </View>
    </VignetteFrame>
  );
}

/**
 * The code does two jobs: it finds the picture through exercisePicture, and it is the row's key.
 */
const SETS = [
  { code: 'BARBELL.SQUAT', name: 'Barbell Squat', line: '3 sets of 5, 2.5 kg more than on Monday' },
  { code: 'PULL-UP', name: 'Pull-Up', line: '3 sets, as many as you can do well' },
];

/**
 * Needs neither the accent nor the theme's colours itself, so it has no hooks and is a plain
 * expression.
 */
export const WorkoutVignette = () => (
  <VignetteFrame caption="Ready when you are">
    {SETS.map(({ code, name, line }) => (
      <View key={code} style={styles.row}>
        <ExerciseThumbnail uri={exercisePicture(code)} size={48} />
        <View style={styles.texts}>
          <Text variant="label">{name}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {line}
          </Text>
        </View>
      </View>
    ))}
  </VignetteFrame>
);

/**
 * Name and picture come from PEOPLE, except for the user's own row, which has no picture. The note
 * and the progress say the same thing twice and must be changed together: 3 of 4 is 0.75, and 4 of
 * 4 is 1.
 */
const SHARERS = [
  { ...PEOPLE.lena, note: '4 of 4', progress: 1 },
  { ...PEOPLE.omar, note: '3 of 4', progress: 0.75 },
  { name: 'You', uri: null, note: '3 of 4', progress: 0.75 },
];

/**
 * Each row passes its name and note to readAs as one text, such as "You: 3 of 4", as the bar shows
 * its share by width alone. That width is the progress as a whole percentage, so 0.75 fills 75% of
 * the track. The clamp keeps a value outside 0 to 1 from giving a negative width or one beyond the
 * track.
 */
export function SharedVignette() {
  const { accent } = usePageAccent();
  const { surface } = useThemeColors();
  return (
    <VignetteFrame caption="Four walks a week, together">
      {SHARERS.map(({ name, uri, note, progress }) => (
        <View key={name} {...readAs(`${name}: ${note}`)} style={styles.row}>
          <Avatar isNamed name={name} uri={uri} size={36} />
          <View style={styles.texts}>
            <View style={styles.names}>
              <Text variant="label">{name}</Text>
              <Text variant="bodySmall" color="textSecondary">
                {note}
              </Text>
            </View>
            <View style={[styles.track, { backgroundColor: surface }]}>
              <View
                style={[
                  styles.fill,
                  { width: `${Math.round(clamp(progress, 0, 1) * 100)}%`, backgroundColor: accent },
                ]}
              />
            </View>
          </View>
        </View>
      ))}
    </VignetteFrame>
  );
}

/**
 * The lines are their own React keys, so no two may be the same.
 */
const ANSWERS = [
  '5 workouts in the last two weeks, with 2 personal records.',
  'Your best squat is 80 kg, 15 kg more than in your first session.',
];

/**
 * The question stands in a bubble at the right-hand end, and the answers run below it without one,
 * each marked by an icon. The texts style lets a long answer wrap beside its icon instead of
 * pushing past the card.
 */
export function ChatVignette() {
  const { ink } = usePageAccent();
  const { surface, borderLight } = useThemeColors();
  return (
    <VignetteFrame caption="Ziv">
      <View style={[styles.bubble, { backgroundColor: surface, borderColor: borderLight }]}>
        <Text>How has my training been going lately?</Text>
      </View>
      {ANSWERS.map((line) => (
        <View key={line} style={styles.answer}>
          <Icon name="sparkles-outline" size={14} color={ink} />
          <Text color="textSecondary" style={styles.texts}>
            {line}
          </Text>
        </View>
      ))}
    </VignetteFrame>
  );
}

/**
 * The track and its fill share a height of 6 and a radius of 3, half of it, which makes the ends
 * round. Change these together. The route takes its height from the constant that the glyph is
 * given too, so the drawing fills its box.
 */
const styles = StyleSheet.create({
  route: { height: ROUTE_HEIGHT, borderRadius: 12, overflow: 'hidden' },
  stats: { flexDirection: 'row' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: 4 },
  names: { flexDirection: 'row', justifyContent: 'space-between' },
  track: { height: 6, borderRadius: 3, overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3 },
  bubble: {
    alignSelf: 'flex-end',
    maxWidth: '92%',
    borderWidth: 1,
    borderRadius: 14,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
  },
  answer: { flexDirection: 'row', gap: spacing.sm },
});
