/*
 * Turns a fixed list of two entries into one panel each, with a row of glyphs above a title and a
 * line of text.
 */
import { Text } from '#/components/type/Text';
import { Panel } from '../../page-kit/Panel';
import { GlyphRow } from './GlyphRow';

/**
 * The title doubles as the React key, so the two may not be the same. The glyph names go to
 * GlyphRow as they stand.
 */
const SPLITS = [
  {
    title: 'With a way on the map',
    body: 'Distance, pace, climbs and where you have been.',
    glyphs: ['run', 'walk', 'ride', 'hike', 'kayaking', 'cross_country_skiing', 'wheelchair_run'],
  },
  {
    title: 'With a clock alone',
    body: 'Time, heart rate if you wear a monitor, and how hard it felt.',
    glyphs: ['yoga', 'swimming', 'dance', 'pilates', 'boxing', 'tennis'],
  },
];

/** The two ways in which a movement is recorded. */
export const SplitPanels = () =>
  SPLITS.map(({ title, body, glyphs }) => (
    <Panel key={title}>
      <GlyphRow names={glyphs} size={32} />
      <Text variant="h4">{title}</Text>
      <Text color="textSecondary">{body}</Text>
    </Panel>
  ));
