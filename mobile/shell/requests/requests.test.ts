import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { onWorkspaceLeft } from '#/components/keyboard/globalKeyboard';
import { device, wipeDevice } from '#/platform/storage/device.node';
import { handleActiveTabPress, setActiveTabPressHandler } from './activeTabPress';
import { getActiveWorkspaceKey, publishFocusedWorkspace, publishSectionedWorkspace } from './activeWorkspace';
import { anyWorkspaceImmersive, retainImmersive } from './immersive';
import { openWorkspaceFromDeepLink, openWorkspaceTabFromDeepLink } from './openWorkspace';
import {
  getStoredMainTabSync,
  getStoredWorkspaceKeySync,
  getStoredWorkspaceTabSync,
} from './rememberedPlaces';
import { requestWorkspaceSwitch, subscribeWorkspaceSwitch } from './workspaceSwitch';
import { requestWorkspaceTab, subscribeWorkspaceTab } from './workspaceTabs';

beforeEach(() => {
  wipeDevice();
  vi.useFakeTimers();
});
afterEach(() => vi.useRealTimers());

test('a switch is taken when any listener does not decline, and all of them hear of it', () => {
  expect(requestWorkspaceSwitch('goals')).toBe(false);
  const declining = vi.fn<() => boolean>(() => false);
  const taking = vi.fn<() => void>();
  const stops = [subscribeWorkspaceSwitch(declining), subscribeWorkspaceSwitch(taking)];
  expect(requestWorkspaceSwitch('goals')).toBe(true);
  expect(declining).toHaveBeenCalledWith('goals');
  stops[1]?.();
  expect(requestWorkspaceSwitch('goals')).toBe(false);
  stops[0]?.();
});

test('a link waits for the pager, and a newer one takes its place', async () => {
  openWorkspaceTabFromDeepLink('goals', 'progress');
  expect(getStoredWorkspaceTabSync('goals')).toBe('progress'); // the pane that is being drawn now reads it
  openWorkspaceFromDeepLink('activity');
  await vi.advanceTimersByTimeAsync(350);
  const shown: string[] = [];
  const stop = subscribeWorkspaceSwitch((key) => void shown.push(key));
  await vi.advanceTimersByTimeAsync(5000);
  stop();
  expect(shown).toEqual(['activity']);
  expect(getStoredWorkspaceKeySync()).toBe('activity');
});

test('a link that nobody takes is given up after two seconds', async () => {
  const attempts = vi.fn<() => boolean>(() => false);
  const stop = subscribeWorkspaceSwitch(attempts);
  openWorkspaceFromDeepLink('gyms');
  await vi.advanceTimersByTimeAsync(10_000);
  expect(attempts).toHaveBeenCalledTimes(21);
  stop();
});

test("a tab is asked of its own workspace's listeners only", () => {
  const stop = subscribeWorkspaceTab('goals', () => {});
  expect(requestWorkspaceTab('goals', 'today')).toBe(true);
  expect(requestWorkspaceTab('chat', 'chats')).toBe(false);
  stop();
  expect(requestWorkspaceTab('goals', 'today')).toBe(false);
});

test('the sectioned workspace on show is the active one, else the one that the pager shows', async () => {
  const told = vi.fn<() => void>();
  const stop = onWorkspaceLeft.add(told);
  const leaveToday = publishSectionedWorkspace('goals');
  publishFocusedWorkspace('workout'); // the pager publishes the same workspace repeatedly
  await Promise.resolve();
  expect(getActiveWorkspaceKey()).toBe('goals');
  leaveToday();
  leaveToday();
  publishFocusedWorkspace('activity');
  await Promise.resolve();
  expect(getActiveWorkspaceKey()).toBe('activity');
  expect(told).toHaveBeenCalledTimes(2); // listeners aren't told of training, which was active in between
  stop();
});

test('the app is immersive until the last holder lets go, however often one does', () => {
  const told = vi.fn<() => void>();
  const stop = anyWorkspaceImmersive.subscribe(told);
  const [first, second] = [retainImmersive(), retainImmersive()];
  first();
  first();
  expect(anyWorkspaceImmersive.getSnapshot()).toBe(true);
  second();
  expect(anyWorkspaceImmersive.getSnapshot()).toBe(false);
  expect(told).toHaveBeenCalledTimes(2);
  stop();
});

test('a later handler of a tab is not taken away with the earlier one', () => {
  const removeFirst = setActiveTabPressHandler('TodayTab', () => false);
  const removeSecond = setActiveTabPressHandler('TodayTab', () => true);
  removeFirst();
  expect(handleActiveTabPress('TodayTab')).toBe(true);
  removeSecond();
  expect(handleActiveTabPress('TodayTab')).toBe(false);
});

test.each([
  ['FeedTab', 'FeedTab'],
  ['ProgramsTab', 'WorkoutTab'],
  ['constructor', 'TodayTab'],
  [undefined, 'TodayTab'],
])('after %s the app opens on %s', (stored, expected) => {
  if (stored) device.items.set('last-main-tab', stored);
  expect(getStoredMainTabSync()).toBe(expected);
});
