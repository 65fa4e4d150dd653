import type { IconName } from '#/components/type/Icon';
import type { WorkspaceKey } from '#/shell/workspaces/workspaceKey';

export interface UnbuiltSection {
  key: string;
  label: string;
  icon: IconName;
  activeIcon: IconName;
  title: string;
  greeting?: string;
  /** What people will find there. */
  line: string;
}

/** The sections of the workspaces that are still to come, the profile aside. */
export const UNBUILT_WORKSPACES: Record<Exclude<WorkspaceKey, 'workout'>, readonly UnbuiltSection[]> = {
  nutrition: [
    {
      key: 'recipes',
      label: 'Recipes',
      icon: 'book-outline',
      activeIcon: 'book',
      title: 'Recipes',
      line: 'Recipes of your own and from people you follow.',
    },
    {
      key: 'diary',
      label: 'Diary',
      icon: 'restaurant-outline',
      activeIcon: 'restaurant',
      title: 'Nutrition',
      line: 'What you eat, meal by meal, with its calories and macros.',
    },
    {
      key: 'plans',
      label: 'Plans',
      icon: 'calendar-outline',
      activeIcon: 'calendar',
      title: 'Meal plans',
      line: 'A week of meals and the shopping list for it.',
    },
  ],
  goals: [
    {
      key: 'progress',
      label: 'Progress',
      icon: 'calendar-outline',
      activeIcon: 'calendar',
      title: 'Progress',
      line: 'Your goals week by week.',
    },
    {
      key: 'shared',
      label: 'Shared',
      icon: 'people-outline',
      activeIcon: 'people',
      title: 'Your Shared Goals',
      line: 'The goals that you keep together with friends.',
    },
    {
      key: 'today',
      label: 'Today',
      icon: 'today-outline',
      activeIcon: 'today',
      title: 'Goals',
      greeting: 'Keep climbing',
      line: 'Your goals and habits, day by day.',
    },
    {
      key: 'insights',
      label: 'Insights',
      icon: 'stats-chart-outline',
      activeIcon: 'stats-chart',
      title: 'Insights',
      line: 'What your days have in common.',
    },
  ],
  activity: [
    {
      key: 'history',
      label: 'History',
      icon: 'time-outline',
      activeIcon: 'time',
      title: 'History',
      line: 'Every run, ride and walk you have recorded.',
    },
    {
      key: 'start',
      label: 'Start',
      icon: 'walk-outline',
      activeIcon: 'walk',
      title: 'Activity',
      line: 'Runs, rides, and hikes, recorded live.',
    },
    {
      key: 'routes',
      label: 'Routes',
      icon: 'map-outline',
      activeIcon: 'map',
      title: 'Routes',
      line: 'Ways worth taking again.',
    },
  ],
  coaches: [
    {
      key: 'clients',
      label: 'Clients',
      icon: 'people-outline',
      activeIcon: 'people',
      title: 'Coaching',
      line: 'The people you coach, and how they are doing.',
    },
  ],
  chat: [
    {
      key: 'chats',
      label: 'Chats',
      icon: 'chatbubbles-outline',
      activeIcon: 'chatbubbles',
      title: 'Messages',
      line: 'Your conversations with friends and squads.',
    },
  ],
  poop: [
    {
      key: 'drops',
      label: 'Drops',
      icon: 'disc-outline',
      activeIcon: 'disc',
      title: 'Drops',
      line: 'A log of logs.',
    },
  ],
  corvantawords: [
    {
      key: 'stats',
      label: 'Stats',
      icon: 'stats-chart-outline',
      activeIcon: 'stats-chart',
      title: 'Stats',
      line: 'Your wins, streaks and best words.',
    },
    {
      key: 'games',
      label: 'Games',
      icon: 'grid-outline',
      activeIcon: 'grid',
      title: 'CorvantaWords',
      greeting: 'Your games',
      line: 'Word games between sets.',
    },
  ],
  gyms: [
    {
      key: 'today',
      label: 'Today',
      icon: 'barbell-outline',
      activeIcon: 'barbell',
      title: 'Gyms',
      line: 'Your gym, its classes and your membership.',
    },
  ],
};
