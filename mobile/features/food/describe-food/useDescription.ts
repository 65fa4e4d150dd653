import { withoutCount } from '@corvanta/shared/src/food/food-engine/look-ups/createResolvers';
import { pickParts } from '@corvanta/shared/src/food/food-engine/look-ups/menuPhrase';
import type { EditOp, RealizedItem } from '@corvanta/shared/src/food/food-engine/types';
import { isAlike } from '@corvanta/shared/src/utils/isAlike';
import { useEffect, useRef, useState } from 'react';
import { useDebounce } from '#/hooks/useDebounce';
import { useIsOnline } from '#/lib/connectivity/useIsOnline';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { lookupSpokenFood } from '../food-look-ups/lookupSpokenFood';
import { loadMenuChoices } from '../food-look-ups/menuChoices';
import { pendingRequests } from '../food-look-ups/readLines';
import { saveSourceDefault } from '../food-look-ups/sourceDefaults';
import { changeTold, describedMeal, editTold, newLine, readTold, type ToldMeal } from './describedMeal';
import { splitTextLogLines, TEXT_LOG_MAX_CHARS } from './textLog';
import { keepTypedLines } from './typedLines';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

/** Somebody who has stopped typing for so long wants to know. */
const PAUSE_MS = 700;

/** The described meal: what was typed, what it means, and what is being looked up. */
export function useDescription() {
  const { lines, reading, followed } = useExternalStore(describedMeal);
  useEffect(() => {
    // What waits in the tray is kept there, and would be added a second time.
    const staged = new Set(Object.values(followed).map(({ lineId }) => lineId));
    keepTypedLines(lines.flatMap(({ id, text }) => (text.trim() && !staged.has(id) ? [text] : [])));
  }, [lines, followed]);
  useEffect(() => () => keepTypedLines([]), []);
  return { lines, reading, followed, lookups: useLookups() };
}

export function changeLine(id: string, text: string) {
  // The limit is that of one line: a field with a limit of its own would lose the end of a pasted list.
  const cut = (line: string) => line.slice(0, TEXT_LOG_MAX_CHARS);
  const [first = '', ...rest] = text.split(/\r?\n/);
  const more = rest.flatMap(splitTextLogLines).map((line) => newLine(cut(line)));
  changeTold((told) => {
    const place = told.lines.findIndex((line) => line.id === id);
    const lines = told.lines.toSpliced(place, 1, { id, text: cut(first) }, ...more);
    return { ...told, lines, edits: { ...told.edits, [id]: editsAfter(told, lines, id) } };
  });
}

/** The edits of a line's foods that its new text still names. An amount that was typed anew counts more than a chosen one. */
function editsAfter(told: ToldMeal, lines: ToldMeal['lines'], id: string): readonly EditOp[] {
  const edits = told.edits[id] ?? [];
  if (edits.length === 0) return edits;
  const bare = { ...told, edits: { ...told.edits, [id]: [] } };
  const [before, after] = [told.lines, lines].map((all) => {
    const { items, lines: read } = readTold({ ...bare, lines: all });
    return items.filter(({ key }) => read.find((line) => line.id === id)?.itemKeys.includes(key));
  });
  return edits.flatMap((edit) => {
    const old = before?.find(({ key }) => isOf(key, edit.key));
    const place = before?.filter((item) => isSameFood(item, old)).indexOf(old as RealizedItem) ?? -1;
    const now = after?.filter((item) => isSameFood(item, old))[place];
    if (!old || !now) return [];
    if (edit.key === old.key && edit.op === 'quantity' && !isAlike(old.qty, now.qty)) return [];
    if (edit.key === old.key && edit.op === 'size' && old.size !== now.size) return [];
    const toNow = (key: string) => now.key + key.slice(old.key.length);
    if (edit.op !== 'explode') return { ...edit, key: toNow(edit.key) };
    const components = edit.components.map((part) => ({ ...part, key: toNow(part.key) }));
    return { ...edit, key: now.key, components };
  });
}

const isOf = (itemKey: string, key: string) => key === itemKey || key.startsWith(`${itemKey}.`);

const isSameFood = (item: RealizedItem, other: RealizedItem | undefined) =>
  (item.food ?? item.name) === (other?.food ?? other?.name);

export const editItem = (itemKey: string, op: EditOp) =>
  changeTold((told) => editTold(told, describedMeal.getSnapshot().reading, itemKey, op));

/** Says where such dishes come from, now and from now on. A dish of a menu is chosen for this one alone. */
export function pickSource(itemKey: string, family: string, pick: string) {
  saveSourceDefault(family, pickParts(pick).slug ?? pick);
  changeTold((told) => ({ ...told, picks: { ...told.picks, [itemKey]: pick } }));
}

/** Gives the line that now takes the text. */
export function addLineAfter(id: string): string {
  const { lines } = describedMeal.getSnapshot();
  const place = lines.findIndex((line) => line.id === id);
  const next = lines[place + 1];
  if (next?.text === '') return next.id;
  const line = newLine();
  changeTold((told) => ({ ...told, lines: lines.toSpliced(place + 1, 0, line) }));
  return line.id;
}

export const removeLine = (id: string) =>
  changeTold((told) => ({ ...told, lines: told.lines.filter((line) => line.id !== id) }));

/** Takes out the lines of which nothing is in the meal. */
export function forgetLooseLines() {
  const { reading, followed } = describedMeal.getSnapshot();
  const loose = reading.lines.filter(
    ({ itemKeys }) => itemKeys.length > 0 && !itemKeys.some((key) => followed[key]),
  );
  changeTold((told) => ({
    ...told,
    lines: told.lines.filter((line) => !loose.some(({ id }) => id === line.id)),
  }));
}

const NONE: ReadonlySet<string> = new Set();

/** Looks up what the phone doesn't know, one food after another, once the person pauses. */
function useLookups() {
  const { reading, lines, resolved } = useExternalStore(describedMeal);
  const isOnline = useIsOnline();
  const settled = useDebounce(reading, PAUSE_MS);
  const asked = useRef(new Set<string>());
  /** What nobody knew. */
  const [missed, setMissed] = useState(NONE);

  useEffect(() => {
    // What failed without a connection is asked for again with one.
    if (!isOnline) asked.current.clear();
    if (settled !== reading || !isOnline) return;
    void loadMenuChoices(reading);
    const meal = describedMeal.getSnapshot();
    const open = pendingRequests(reading, meal.lines, meal.resolved).filter(
      ({ key }) => !asked.current.has(key),
    );
    for (const { key } of open) asked.current.add(key);
    void (async () => {
      for (const { key, request } of open) {
        const found = await lookupSpokenFood(request).catch(reportUnexpected);
        if (found) changeTold((told) => ({ ...told, resolved: new Map(told.resolved).set(key, found) }));
        else if (asked.current.has(key)) setMissed((keys) => new Set([...keys, key]));
      }
    })();
  }, [settled, reading, isOnline, missed]);

  const awaited = isOnline
    ? pendingRequests(reading, lines, resolved).filter(({ key }) => !missed.has(key))
    : [];
  /** Whether an answer may still come, also before anybody was asked. */
  const isAwaited = ({ label }: RealizedItem) =>
    awaited.some(({ request }) => label.toLowerCase().includes(withoutCount(request.text).toLowerCase()));
  /** A server that had a bad moment may know it now. */
  const askAgain = () => {
    for (const key of missed) asked.current.delete(key);
    setMissed(NONE);
  };
  return { isOnline, isAwaited, askAgain };
}
