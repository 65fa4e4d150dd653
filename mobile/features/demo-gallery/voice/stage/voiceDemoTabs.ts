import type { IconName } from '#/components/type/Icon';
import type { VoiceScene } from './VoiceDemoState';

/** The mock tabs. Each icon has a filled form without its ending. */
export const VOICE_DEMO_TABS = [
  { key: 'today', icon: 'calendar-outline', label: 'Today' },
  { key: 'train', icon: 'play-outline', label: 'Train' },
  { key: 'fuel', icon: 'restaurant-outline', label: 'Fuel' },
  { key: 'squads', icon: 'people-outline', label: 'Squads' },
  { key: 'you', icon: 'person-outline', label: 'You' },
] as const satisfies readonly { key: string; icon: IconName; label: string }[];

const ACTIVE_TAB: Readonly<Record<VoiceScene, string>> = { today: 'today', workout: 'train', food: 'fuel' };

export const isActiveTab = (key: string, scene: VoiceScene) => ACTIVE_TAB[scene] === key;

/** Its distance from the bottom, its height, and the gap at both sides. */
export const VOICE_DEMO_TAB_BAR_BOTTOM = 10;
export const VOICE_DEMO_TAB_BAR_HEIGHT = 70;
export const VOICE_DEMO_TAB_BAR_MARGIN = 10;

export const FOOD_BAR_HEIGHT = 78;
