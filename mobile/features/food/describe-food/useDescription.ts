import { answerMenuQuestion } from '@corvanta/shared/src/food-engine/look-ups/answerMenuQuestion';
import { lineOfItem } from '@corvanta/shared/src/food-engine/pendingRequests';
import type {
  DescribeLine,
  DescribeReading,
  EditOp,
  LineEdits,
  ResolvedLookups,
} from '@corvanta/shared/src/food-engine/types';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useDebounce } from '#/hooks/useDebounce';
import { useLatest } from '#/hooks/useLatest';
import { useIsOnline } from '#/lib/connectivity/useIsOnline';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { lookupSpokenFood } from '../food-look-ups/lookupSpokenFood';
import { loadMenuChoices, menuChoices } from '../food-look-ups/menuChoices';
import { pendingRequests, readLines } from '../food-look-ups/readLines';
import { saveSourceDefault } from '../food-look-ups/sourceDefaults';
import { splitTextLogLines } from './textLog';

interface Told {
  lines: readonly DescribeLine[];
  edits: LineEdits;
  resolved: ResolvedLookups;
  /** By item: where a dish came from, when that was chosen for it. */
  picks: Readonly<Record<string, string>>;
}

/** Somebody who has stopped typing for so long wants to know. */
const PAUSE_MS = 700;

const newLine = (text = ''): DescribeLine => ({ id: createUuidV4(), text });

/** A meal told line by line: what was typed, what it means, and what is being looked up. */
export function useDescription(startText = '') {
  const [told, setTold] = useState<Told>(() => ({
    lines: [newLine(startText)],
    edits: {},
    resolved: new Map(),
    picks: {},
  }));
  const { lines, resolved } = told;
  const choices = useExternalStore(menuChoices);
  const reading = useMemo(
    () =>
      readLines(told.lines, told.edits, told.resolved, undefined, {
        menuChoices: choices,
        picks: told.picks,
      }),
    [told, choices],
  );
  const lookups = useLookups(reading, told, (found) =>
    setTold((now) => ({ ...now, resolved: new Map([...now.resolved, ...found]) })),
  );

  const changeLine = useCallback((id: string, text: string) => {
    setTold((now) => {
      const place = now.lines.findIndex((line) => line.id === id);
      const [first = '', ...rest] = text.split(/\r?\n/);
      const more = rest.flatMap(splitTextLogLines).map(newLine);
      return {
        ...now,
        lines: now.lines.toSpliced(place, 1, { id, text: first }, ...more),
        // They belong to what the old text meant.
        edits: { ...now.edits, [id]: [] },
      };
    });
  }, []);

  const edit = useCallback(
    (itemKey: string, op: EditOp) => {
      if (op.op === 'slot' && op.slot === 'restaurant-menu') {
        const answered = answerMenuQuestion(reading, op.foods[0]?.food ?? '', resolved, itemKey);
        if (answered) setTold((now) => ({ ...now, resolved: answered }));
        return;
      }
      const id = lineOfItem(reading, itemKey);
      if (!id) return;
      setTold((now) => ({ ...now, edits: { ...now.edits, [id]: [...(now.edits[id] ?? []), op] } }));
    },
    [reading, resolved],
  );

  return {
    lines,
    reading,
    lookups,
    changeLine,
    edit,
    /** Says where such dishes come from, now and from now on. */
    pickSource: (itemKey: string, family: string, pick: string) => {
      saveSourceDefault(family, pick);
      setTold((now) => ({ ...now, picks: { ...now.picks, [itemKey]: pick } }));
    },
    /** Gives the line that now takes the text. */
    addLineAfter: (id: string): string => {
      const place = lines.findIndex((line) => line.id === id);
      const next = lines[place + 1];
      if (next?.text === '') return next.id;
      const line = newLine();
      setTold({ ...told, lines: lines.toSpliced(place + 1, 0, line) });
      return line.id;
    },
    removeLine: (id: string) =>
      setTold((now) => ({ ...now, lines: now.lines.filter((line) => line.id !== id) })),
  };
}

/** Looks up what the phone doesn't know, one food after another, once the person pauses. */
function useLookups(reading: DescribeReading, told: Told, onFound: (found: ResolvedLookups) => void) {
  const isOnline = useIsOnline();
  const settled = useDebounce(reading, PAUSE_MS);
  const asked = useRef(new Set<string>());
  const [runs, setRuns] = useState(0);
  const tellFound = useLatest(onFound);
  const latestTold = useLatest(told);

  useEffect(() => {
    if (settled !== reading || !isOnline) return;
    void loadMenuChoices(reading);
    const { lines, resolved } = latestTold.current;
    const open = pendingRequests(reading, lines, resolved).filter(({ key }) => !asked.current.has(key));
    if (open.length === 0) return;
    for (const { key } of open) asked.current.add(key);
    setRuns((count) => count + 1);
    void (async () => {
      for (const { key, request } of open) {
        const found = await lookupSpokenFood(request).catch(() => undefined);
        if (found) tellFound.current(new Map([[key, found]]));
      }
      setRuns((count) => count - 1);
    })();
  }, [settled, reading, isOnline, latestTold, tellFound]);

  return { isOnline, isRunning: runs > 0 };
}
