import { partsOfGroup } from '../list/muscleSections';
import { toggle } from './catalogueFilters';

type Codes = readonly string[];

const partCodes = (group: string) => partsOfGroup(group).map(({ code }) => code);

/** As a whole, or by some of its parts. */
export const isGroupChosen = (codes: Codes, group: string): boolean =>
  [group, ...partCodes(group)].some((code) => codes.includes(code));

export function toggleGroup(codes: Codes, group: string): Codes {
  if (!isGroupChosen(codes, group)) return [...codes, group];
  const parts = partCodes(group);
  return codes.filter((code) => code !== group && !parts.includes(code));
}

/** Its chosen parts stand in for the group, which is whole again without any. */
export function togglePart(codes: Codes, group: string, part: string): Codes {
  const narrowed = toggle(
    codes.filter((code) => code !== group),
    part,
  );
  return isGroupChosen(narrowed, group) ? narrowed : [...narrowed, group];
}
