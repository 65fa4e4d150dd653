import { phrase } from '@corvanta/shared/src/localization/phrase';
import { expect, test, vi } from 'vitest';
import { chromeOnScroll } from './chrome/chromeOnScroll';
import { centerPress, NO_PRESSES } from './dynamic-bar/centerPress';
import { mainDestinationForRoute, stateForWorkspaceLink } from './navigation/mainDestinations';
import { paneFrame } from './workspace-shell/paneFrame';
import { announceSelection, hasScreen } from './workspace-shell/selectTab';

const bar = {
  isChatOpen: false,
  isLocked: false,
  isCenterActive: true,
  hasMenu: false,
  hasDeferredAction: false,
};

/** What presses at these times mean, one after another. */
function presses(times: number[], state: Partial<typeof bar> = {}) {
  let memory = NO_PRESSES;
  return times.map((now) => {
    const result = centerPress(memory, now, { ...bar, ...state });
    memory = result.memory;
    return result.press;
  });
}

test.each([
  ['two quick presses', [1000, 1279], {}, ['reselectCenter', 'toggleChat']],
  ['two slow presses', [1000, 1281], {}, ['reselectCenter', 'reselectCenter']],
  ['another tab open', [1000], { isCenterActive: false }, ['selectCenter']],
  ['a menu', [1000], { hasMenu: true }, ['openMenu']],
  ['an action of its own', [1000], { hasDeferredAction: true }, ['deferAction']],
  ['a locked bar', [1000, 1100], { isLocked: true }, ['nothing', 'toggleChat']],
  ['an open chat', [1000, 1200, 1351], { isChatOpen: true }, ['toggleChat', 'nothing', 'toggleChat']],
])("the centre button's presses: %s", (_, times, state, expected) => {
  expect(presses(times, state)).toEqual(expected);
});

const scroll = {
  previous: 200,
  offset: 210,
  hidden: 0,
  hideDistance: 100,
  revealLine: 100,
  isRevealing: false,
};

test.each([
  ['follows the finger down', {}, { move: 'follow', hidden: 10, settleAt: 0 }],
  ['goes when half of it has gone', { hidden: 41 }, { move: 'follow', hidden: 51, settleAt: 100 }],
  ['comes back at the first way up', { offset: 199, hidden: 100 }, { move: 'reveal' }],
  ['comes back once', { offset: 199, hidden: 60, isRevealing: true }, { move: 'none' }],
  ['shows near the top', { previous: 80, offset: 90, hidden: 100 }, { move: 'reveal' }],
  ['waits for a first offset', { previous: null }, { move: 'none' }],
])('a floating title bar %s', (_, changes, expected) => {
  expect(chromeOnScroll({ ...scroll, ...changes })).toEqual(expected);
});

test('links open a workspace where it lives beside its pane', () => {
  expect(stateForWorkspaceLink('gyms').routes).toEqual([
    { name: 'MainTabs' },
    { name: 'FeatureHub', params: { feature: 'gyms' } },
  ]);
  expect(stateForWorkspaceLink('nutrition').routes).toEqual([
    { name: 'MainTabs', state: { routes: [{ name: 'NutritionTab' }] } },
  ]);
  expect(stateForWorkspaceLink('chat').routes).toEqual([{ name: 'MainTabs' }]);
  expect(mainDestinationForRoute('ProgramsTab')).toBe('WorkoutTab');
});

const config = {
  accent: '#123456',
  centerIcon: () => null,
  centerIndex: 0,
  defaultTab: 'chats',
  tabs: [],
  screens: { chats: { title: phrase('Messages'), render: () => null } },
};

test('a second press on a tab goes to the top, unless the workspace had something better to do', () => {
  const closePane = vi.fn<() => boolean>(() => true);
  expect(announceSelection(config, 'chats', true)).toBe(true);
  expect(announceSelection(config, 'chats', false)).toBe(false);
  expect(announceSelection({ ...config, onReselectTab: closePane }, 'chats', true)).toBe(false);
  const both = { ...config, onSelectTab: () => true, onReselectTab: closePane };
  expect(announceSelection(both, 'chats', true)).toBe(false);
  expect(closePane).toHaveBeenCalledTimes(1);
  expect(hasScreen(config, 'constructor')).toBe(false);
});

test('a pinned pane keeps the first column, and the open one stands beside it', () => {
  const columns = { first: 300, second: 480, secondInset: 20 };
  const frame = (key: string, leading?: string) => paneFrame({ key, tab: 'b', leading, width: 800, columns });
  expect(frame('a', 'a')).toEqual({ left: 0, width: 300 });
  expect(frame('b', 'a')).toEqual({ left: 320, width: 480 });
  expect(frame('c', 'a')).toEqual({ left: 0, width: 800 });
  expect(frame('b')).toEqual({ left: 0, width: 800 });
});
