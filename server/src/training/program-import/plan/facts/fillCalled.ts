/*
 * Replaces mentions of a named group, in a day's title or in an entry without aims, by copies of
 * the group's entries. Groups are filled in turn, each pass working on the facts that the one
 * before returned.
 */
import { type Entry, type Group, isAimed } from '../Entry.ts';
import { type Fact, listWork } from '../Fact.ts';
import { createCopier } from '../weeks/Week.ts';
import { isCalledSo } from './readHead.ts';

/** "Fri: circuit x 3", where what the circuit is made of stands elsewhere, once for all days. */
export function fillCalled(facts: readonly Fact[]): readonly Fact[] {
  const groups = new Set(listWork(facts).flatMap(({ group }) => group ?? []));
  return [...groups].reduce(fillGroup, facts);
}

function fillGroup(facts: readonly Fact[], group: Group): readonly Fact[] {
  const isCalled = (name: string) => isCalledSo(name, group.name);
  const isCall = (entry: Entry) => !entry.sets.some(isAimed) && isCalled(entry.called);
  // Heads are compared by identity: a day that already has work under its own head gets no copies.
  const isCalledDay = ({ is, head }: Fact) =>
    is === 'day' &&
    head !== undefined &&
    isCalled(head.title) &&
    !facts.some((fact) => fact.is === 'work' && fact.head === head);
  // Without a call nothing may change, or the group's own work could be dropped below with no copy
  // to replace it.
  if (!facts.some((fact) => (fact.is === 'work' ? fact.entries.some(isCall) : isCalledDay(fact))))
    return facts;
  // Gathered before any fact is dropped, since the copies are made from these.
  const members = listWork(facts).filter((entry) => entry.group === group);
  const copyMembers = () => members.map(createCopier());
  return facts.flatMap((fact): Fact[] => {
    if (isCalledDay(fact)) {
      const { weeks, head, line } = fact;
      return [fact, { weeks, head, line, is: 'work', entries: copyMembers() }];
    }
    if (fact.is !== 'work') return [fact];
    // What stands below the last day belongs to those that call it.
    const isBelow = fact.head && !isCalled(fact.head.title);
    if (isBelow && fact.entries.some((entry) => entry.group === group)) return [];
    return [{ ...fact, entries: fact.entries.flatMap((entry) => (isCall(entry) ? copyMembers() : entry)) }];
  });
}
