import { keyValueStore } from '#/platform/storage/keyValueStore';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** What an amount can be typed with. The field alone decides about durations and servings. */
export type ChoosableTab = 'wheel' | 'numpad' | 'plates';
export type KeyboardTabId = ChoosableTab | 'duration' | 'serving';

const STORAGE_KEY = 'corvantaKeyboardTabOrder';
const VERSION = 1;
const DEFAULT_ORDER: readonly ChoosableTab[] = ['wheel', 'numpad', 'plates'];

let order = DEFAULT_ORDER;
let hasChosen = false;
let hydration: Promise<void> | undefined;

/** The tab that the person likes best among those offered. */
export const pickOpeningKeyboardTab = (offered: readonly KeyboardTabId[]): ChoosableTab =>
  order.find((tab) => offered.includes(tab)) ?? 'numpad';

/** In this run or an earlier one. */
export const hasChosenKeyboardTab = () => order !== DEFAULT_ORDER;

export function rememberKeyboardTab(tab: ChoosableTab) {
  hasChosen = true;
  order = [tab, ...order.filter((other) => other !== tab)];
  keyValueStore.set(STORAGE_KEY, JSON.stringify({ version: VERSION, order })).catch(reportUnexpected);
}

/** Loads the order of earlier runs once. A choice made in the meantime overrides it. */
export function hydrateKeyboardTabMemory(): Promise<void> {
  hydration ??= readOrder().then(
    (stored) => {
      if (stored && !hasChosen) order = stored;
    },
    () => {},
  );
  return hydration;
}

async function readOrder(): Promise<ChoosableTab[] | null> {
  const record = JSON.parse((await keyValueStore.get(STORAGE_KEY)) ?? 'null') as {
    version?: unknown;
    order?: unknown;
  } | null;
  if (record?.version !== VERSION || !Array.isArray(record.order)) return null;
  return [...new Set([...record.order, ...DEFAULT_ORDER])].filter(isChoosable);
}

export const isChoosable = (tab: unknown): tab is ChoosableTab =>
  (DEFAULT_ORDER as readonly unknown[]).includes(tab);
