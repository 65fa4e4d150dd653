import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { ComponentType } from 'react';
import type { IconName } from '#/components/type/Icon';
import { ChatIcon } from '../glyphs/ChatIcon';
import { CrownIcon } from '../glyphs/CrownIcon';
import type { GlyphProps } from '../glyphs/Glyph';
import { HandshakeIcon } from '../glyphs/HandshakeIcon';
import { KettlebellIcon } from '../glyphs/KettlebellIcon';
import { LetterTileIcon } from '../glyphs/LetterTileIcon';
import { LogIcon } from '../glyphs/LogIcon';
import { MealIcon } from '../glyphs/MealIcon';
import { RunIcon } from '../glyphs/RunIcon';
import { TileIcon } from '../glyphs/TileIcon';
import { COACHING_ACCENT, COACHING_FEATURE_NAME } from './coaching';
import type { WorkspaceKey } from './workspaceKey';

export interface WorkspaceMeta {
  key: WorkspaceKey;
  label: Phrase;
  short: Phrase;
  accent: string;
  /** Text and glyphs drawn on the accent. */
  onAccent: string;
  pillIcon: IconName;
  /** Drawn in the notch of the workspace's tab bar and in tiles; where there is none, the "play" icon stands in. */
  centerIcon?: ComponentType<GlyphProps>;
  /** The small glyph of list rows. */
  glyph?: ComponentType<GlyphProps>;
  /** Whether it may rest while another workspace is on screen. */
  pausable: boolean;
}

/** Every workspace, in the order in which they are listed everywhere. */
export const WORKSPACES_META: readonly WorkspaceMeta[] = [
  {
    key: 'workout',
    label: phrase('Workout'),
    short: phrase('Train'),
    accent: '#FFBF00',
    onAccent: '#0B0B0B',
    pillIcon: 'play',
    pausable: false,
  },
  {
    key: 'nutrition',
    label: phrase('Nutrition'),
    short: phrase('Fuel'),
    accent: '#2FBF71',
    onAccent: '#FFFFFF',
    pillIcon: 'nutrition',
    centerIcon: MealIcon,
    pausable: true,
  },
  {
    key: 'goals',
    label: phrase('Goals'),
    short: phrase('Goals'),
    accent: '#7C6CF5',
    onAccent: '#FFFFFF',
    pillIcon: 'trophy',
    centerIcon: CrownIcon,
    pausable: true,
  },
  {
    key: 'activity',
    label: phrase('Activity'),
    short: phrase('Move'),
    accent: '#FF6B4A',
    onAccent: '#FFFFFF',
    pillIcon: 'walk',
    centerIcon: RunIcon,
    pausable: true,
  },
  {
    key: 'coaches',
    label: COACHING_FEATURE_NAME,
    short: phrase('Coach'),
    accent: COACHING_ACCENT,
    onAccent: '#FFFFFF',
    pillIcon: 'people',
    centerIcon: HandshakeIcon,
    pausable: true,
  },
  {
    key: 'chat',
    label: phrase('Chat'),
    short: phrase('Ziv'),
    accent: '#06B6D4',
    onAccent: '#FFFFFF',
    pillIcon: 'chatbubbles',
    centerIcon: ChatIcon,
    pausable: true,
  },
  {
    key: 'poop',
    label: phrase('Vove-v-ozo 9000'),
    short: phrase('Drops'),
    accent: '#8B5E3C',
    onAccent: '#FFFFFF',
    pillIcon: 'disc-outline',
    centerIcon: LogIcon,
    glyph: LogIcon,
    pausable: true,
  },
  {
    key: 'corvantawords',
    label: phrase('CorvantaWords'),
    short: phrase('Words'),
    accent: '#E0447C',
    onAccent: '#FFFFFF',
    pillIcon: 'text-outline',
    centerIcon: LetterTileIcon,
    glyph: TileIcon,
    pausable: true,
  },
  {
    key: 'gyms',
    label: phrase('Gyms'),
    short: phrase('Gym'),
    accent: '#14B8A6',
    onAccent: '#FFFFFF',
    pillIcon: 'barbell-outline',
    centerIcon: KettlebellIcon,
    glyph: KettlebellIcon,
    pausable: true,
  },
];

const metaByKey = new Map<string, WorkspaceMeta>(WORKSPACES_META.map((meta) => [meta.key, meta]));

/** The registry's own record, in which "workout" has fixed colours. Screens that follow the theme use the hook. */
export function getWorkspaceMeta(key: WorkspaceKey): WorkspaceMeta;
export function getWorkspaceMeta(key: string): WorkspaceMeta | undefined;
export function getWorkspaceMeta(key: string) {
  return metaByKey.get(key);
}
