import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { getWorkspaceMeta } from '#/shell/workspaces/workspaceMeta';

/** How a way is drawn: in one colour, or in several that follow one another from its start to its end. */
export interface LineStyle {
  key: string;
  name: Phrase;
  color?: string;
  gradient?: readonly string[];
  /** What rides along the line in a replay: an emoji, or the picture of a pickle. */
  puck?: string;
}

const ROUTE_PALETTES = {
  aura: ['#7C5CFF', '#C56BFF', '#FF79C6', '#FFB38A', '#7FE7F2'],
  sunset: ['#FFC94D', '#FF8A3D', '#F9476B', '#B03AC9', '#5B3FD6'],
  ocean: ['#8CF7E1', '#2FD0E3', '#1F8FF2', '#3A52E0'],
  volt: ['#F2FF4A', '#B4F52E', '#4FE05A', '#12C48B'],
};

/** The first is taken by whoever has chosen none. */
export const LINE_STYLES: readonly [LineStyle, ...LineStyle[]] = [
  { key: 'coral', name: phrase('Coral'), color: getWorkspaceMeta('activity').accent },
  {
    key: 'rainbow',
    name: phrase('Rainbow'),
    gradient: ['#FF3B30', '#FF9500', '#FFD60A', '#34C759', '#22D3EE', '#5E5CE6', '#FF2D95'],
  },
  { key: 'aura', name: phrase('Aura'), gradient: ROUTE_PALETTES.aura },
  { key: 'sunset', name: phrase('Sunset'), gradient: ROUTE_PALETTES.sunset },
  { key: 'ocean', name: phrase('Ocean'), gradient: ROUTE_PALETTES.ocean },
  { key: 'fire', name: phrase('Fire'), gradient: ['#FFD60A', '#FF6B00', '#FF2D55'] },
  { key: 'ice', name: phrase('Ice'), gradient: ['#FFFFFF', '#7DE3FF', '#2F6BFF'] },
  { key: 'miami', name: phrase('Miami'), gradient: ['#FF2D95', '#B14BF4', '#22D3EE'] },
  { key: 'white', name: phrase('White'), color: '#FFFFFF' },
  { key: 'hotdog', name: phrase('Hot dog'), color: getWorkspaceMeta('activity').accent, puck: '🌭' },
  { key: 'volt', name: phrase('Pickle'), gradient: ROUTE_PALETTES.volt, puck: 'pickle' },
  { key: 'spud', name: phrase('Potato'), gradient: ['#E3B778', '#9C6B30'], puck: '🥔' },
];
