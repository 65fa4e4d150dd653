/*
 * Reads, changes and presents the injuries that somebody has saved. Stored data and the results of
 * changes pass through clean, which tidies labels, drops duplicates and keeps enabled items only
 * if they are built in or among the custom ones. Labels are compared by keyOf, so case and spacing
 * make no difference. The functions return new records and leave the given one as it was.
 */
import type { UserPrivateMeta } from '../../account/UserInfo.ts';
import { type Phrase, phrase, phraseFromData, type Translate } from '../../localization/phrase.ts';
import { isRecord } from '../../utils/isRecord.ts';

/** What hurts, in the person's words or ours. */
export interface InjuryTracking {
  enabledItems: string[];
  customItems: string[];
}

const DEFAULT_INJURIES: readonly string[] = [
  'Neck pain',
  'Shoulder pain',
  'Elbow pain',
  'Wrist pain',
  'Upper back pain',
  'Lower back pain',
  'Hip pain',
  'Groin strain',
  'Hamstring strain',
  'Knee pain',
  'Calf strain',
  'Ankle pain',
  'Foot pain',
];

const MOST_LETTERS = 200;

/**
 * Anything but a string becomes empty, which cleanList then drops. The second trim is needed
 * because the cut at 200 can end on a blank.
 */
const cleanLabel = (label: unknown) =>
  typeof label === 'string' ? label.trim().replaceAll(/\s+/g, ' ').slice(0, MOST_LETTERS).trim() : '';

const keyOf = (label: string) => cleanLabel(label).toLowerCase();

const defaultByKey = new Map(DEFAULT_INJURIES.map((label) => [keyOf(label), label]));

/** Our own spelling, where it is one of ours. */
const toCanonical = (label: string) => defaultByKey.get(keyOf(label)) ?? cleanLabel(label);

/**
 * The first spelling of a label wins and keeps its place; anything but an array counts as empty.
 */
function cleanList(items: unknown): string[] {
  const byKey = new Map<string, string>();
  for (const item of Array.isArray(items) ? items : []) {
    const label = cleanLabel(item);
    if (label && !byKey.has(keyOf(label))) byKey.set(keyOf(label), label);
  }
  return [...byKey.values()];
}

/**
 * Custom items must be settled before the enabled ones, which may name them. A custom ' knee
 * PAIN' is dropped as built in, and the same text among the enabled items becomes 'Knee pain'.
 */
function clean(record: unknown): InjuryTracking {
  const { customItems, enabledItems } = isRecord(record) ? record : {};
  const custom = cleanList(customItems).filter((label) => !defaultByKey.has(keyOf(label)));
  const allowed = new Set([...defaultByKey.keys(), ...custom.map(keyOf)]);
  const enabled = cleanList(enabledItems).map(toCanonical);
  return { enabledItems: enabled.filter((label) => allowed.has(keyOf(label))), customItems: custom };
}

export const getUserInjuryTracking = (meta: UserPrivateMeta | null | undefined) =>
  clean(meta?.injuryTracking);

export const getInjuryTrackingOptions = (record: InjuryTracking): string[] => [
  ...DEFAULT_INJURIES,
  ...clean(record).customItems,
];

/** Stands beside every workout that is made for somebody with saved injuries: none goes by them. */
export function injuryNote(meta: UserPrivateMeta | null | undefined, t: Translate): Phrase | null {
  const { enabledItems } = getUserInjuryTracking(meta);
  if (enabledItems.length === 0) return null;
  return phrase(
    'Saved injuries / limitations: {injuries}. Virad does not automatically filter exercises from injury labels. Review every movement and use Swap or Adjust to follow guidance from your healthcare professional.',
    { injuries: enabledItems.map((item) => t(phraseFromData(item))).join(', ') },
  );
}

export const isInjuryEnabled = (record: InjuryTracking, label: string) =>
  clean(record).enabledItems.some((one) => keyOf(one) === keyOf(label));

const without = (items: readonly string[], label: string) =>
  items.filter((one) => keyOf(one) !== keyOf(label));

/**
 * A label that is neither built in nor custom cannot be switched on this way, because clean takes
 * it out again.
 */
export function toggleInjuryEnabled(record: InjuryTracking, label: string): InjuryTracking {
  const enabledItems = isInjuryEnabled(record, label)
    ? without(record.enabledItems, label)
    : [...record.enabledItems, toCanonical(label)];
  return clean({ ...record, enabledItems });
}

/**
 * Adds and enables in one step. A built-in label ends up just enabled, and a blank one changes
 * nothing.
 */
export const addCustomInjury = (record: InjuryTracking, label: string): InjuryTracking =>
  clean({
    customItems: [...record.customItems, cleanLabel(label)],
    enabledItems: [...record.enabledItems, toCanonical(label)],
  });

/**
 * Taken out of both lists; a built-in label is merely switched off and remains an option.
 */
export const removeCustomInjury = (record: InjuryTracking, label: string): InjuryTracking =>
  clean({
    customItems: without(record.customItems, label),
    enabledItems: without(record.enabledItems, label),
  });
