import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import type { IconName } from '#/components/type/Icon';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';

export interface UnbuiltSection {
  key: string;
  label: Phrase;
  icon: IconName;
  activeIcon: IconName;
  title: Phrase;
  greeting?: Phrase;
  /** What people will find there. */
  line: Phrase;
}

export type UnbuiltKey = Extract<WorkspaceKey, 'corvantawords'>;

/** The sections of the workspaces that are still to come, without the profile. */
export const UNBUILT_WORKSPACES: Record<UnbuiltKey, readonly UnbuiltSection[]> = {
  corvantawords: [
    {
      key: 'stats',
      label: phrase('Stats'),
      icon: 'stats-chart-outline',
      activeIcon: 'stats-chart',
      title: phrase('Stats'),
      line: phrase('Your wins, streaks and best words.'),
    },
    {
      key: 'games',
      label: phrase('Games'),
      icon: 'grid-outline',
      activeIcon: 'grid',
      title: phrase('CorvantaWords'),
      greeting: phrase('Your games'),
      line: phrase('Word games between sets.'),
    },
  ],
};
