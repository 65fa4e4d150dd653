import type { Target, WrittenSet } from '../values/WrittenSet.ts';
import type { Loads } from '../values/readLoads.ts';
import { hasAim, type SetGroup } from './SetsSoFar.ts';

const aimOf = ({ reps, way }: SetGroup = {}): SetGroup => ({ ...(reps && { reps }), ...(way && { way }) });

/** In "20 swings (2 sets of 10)" the first count is that of all. */
function withoutTotal(groups: readonly SetGroup[]): readonly SetGroup[] {
  const [first, other, ...others] = groups;
  const isSum =
    first &&
    other?.sets &&
    others.length === 0 &&
    !first.loads &&
    !first.kind &&
    !first.sets &&
    first.reps?.each[0] === other.sets * Number(other.reps?.each[0]);
  return isSum ? [other] : groups;
}

const toLoad = (value: number, unit: Loads['unit']): Target =>
  unit === '%' ? { WEIGHT: `${value}%` } : { [`WEIGHT:${unit}`]: value };

/** "8 x 60 s uphill, 10 min easy" ends with the easy ones. */
const LONGEST_REST = 360;

/** Each set of these groups. */
export function expandSets(groups: readonly SetGroup[], rounds: number): WrittenSet[] {
  for (const [index, { rest, sets, ...others }] of groups.entries()) {
    const loop = groups[index - 1]?.loop;
    // "3 x (200 pull + 4x50 fast), 15 s rest"
    if (!loop || !rest || sets || hasAim(others)) continue;
    for (const one of groups) if (one.loop === loop && hasAim(one)) one.rest ??= rest;
  }
  const told = withoutTotal(
    groups.filter((group) => hasAim(group) || group.sets || group.loads || group.efforts),
  );
  // "Bench 4x8, 3x10, all @ 60 kg": what has no sets of its own is said of those before.
  const merged: SetGroup[] = [];
  for (const group of told) {
    const isOfOthers = !hasAim(group) && !group.sets && group.kind !== 'dropset';
    if (merged.length > 0 && isOfOthers) {
      // "Bar x10, 60x5, 4x4 100": the bar doesn't weigh 100 kg.
      const loaded = merged.findLastIndex(({ loads }) => loads);
      const { loads, ...others } = group;
      for (const [at, one] of merged.entries())
        Object.assign(one, { ...others, ...(loads && at > loaded && { loads }), ...one });
    } else if (group.kind === 'backoff' && !hasAim(group)) merged.push({ ...aimOf(merged.at(-1)), ...group });
    else merged.push({ ...group });
  }
  // "10 x (30 s hard, 90 s easy)" rests for the easy ones.
  for (const [index, group] of merged.entries()) {
    const before = merged[index - 1];
    const isPair =
      before?.way &&
      group.way &&
      group.isEasy &&
      !before.isEasy &&
      group.loop === before.loop &&
      (group.loop || before.sets) &&
      !group.sets;
    if (!isPair || before.rest) continue;
    const [way] = group.way ?? [];
    // "10 min easy, 3x400 m, 5 min easy" ends as it begins.
    const isAround = index > 1 && index === merged.length - 1 && merged[0]?.isEasy;
    const longest = isAround ? LONGEST_REST / 2 : LONGEST_REST;
    if (!way || !('DURATION' in way) || Number(way['DURATION']) > longest) continue;
    Object.assign(before, {
      rest: Number(way['DURATION']),
      said: [[before.said, group.said].flatMap((said) => said?.join(', ') ?? []).join(' / ')],
    });
    Object.assign(group, { isEasy: 'rest' });
  }
  const done = merged.filter(({ isEasy }) => (isEasy as unknown) !== 'rest');
  const rests = groups.flatMap(({ rest }) => rest ?? []);
  const isLifted = done.some(({ reps }) => reps);
  const restOf = (group: SetGroup) =>
    group.rest ?? (rests.length === 1 && (isLifted || done.length === 1) ? rests[0] : undefined);
  const all: WrittenSet[] = [];
  for (let at = 0; at < done.length;) {
    const { loop } = done[at] ?? {};
    const end = loop ? done.findIndex((group, index) => index > at && group.loop !== loop) : at + 1;
    const held = done.slice(at, end < 0 ? undefined : end);
    for (let time = 0; time < (loop?.times ?? 1); time += 1) {
      for (const group of held)
        all.push(
          ...expandGroup(group, held.length === 1 && done.length === 1 && !loop ? rounds : 1, restOf(group)),
        );
      const last = all.at(-1);
      if (last && loop?.pause) last.target = { ...last.target, REST: loop.pause };
    }
    at += held.length;
  }
  return all;
}

function expandGroup(
  { sets, reps, way, loads, efforts = [], kind, said }: SetGroup,
  rounds: number,
  rest: number | undefined,
): WrittenSet[] {
  const aims: readonly Target[] =
    way ?? reps?.each.map((one): Target => ({ REPS: one === '+' ? 1 : one })) ?? [];
  const weights = loads?.each ?? [];
  const isSpan = weights.length === 2 && (sets !== 2 || loads?.isSpan === true) && aims.length < 2;
  const longest = Math.max(aims.length, isSpan ? 1 : weights.length, efforts.length, 1);
  const count =
    sets === undefined
      ? longest > 1
        ? longest * (aims.length > 1 ? rounds : 1)
        : rounds
      : aims.length > 1 && sets !== aims.length
        ? sets * aims.length
        : sets;
  return Array.from({ length: Math.max(1, count) }, (_none, index) => {
    const aim = aims[index % Math.max(1, aims.length)] ?? {};
    const weight = weights[isSpan ? 0 : Math.min(index, weights.length - 1)];
    const effort = efforts[Math.min(index, efforts.length - 1)];
    const isMost = reps !== undefined && 'REPS' in aim && aim['REPS'] === null;
    const isLast = index === count - 1;
    const type =
      kind === 'warmup' || kind === 'dropset'
        ? kind
        : isMost || (isLast && reps?.isLastOpen)
          ? 'failure'
          : undefined;
    return {
      target: {
        ...(weight !== undefined && loads && toLoad(weight, loads.unit)),
        ...aim,
        ...(effort && { RPE: effort }),
        ...(rest && { REST: rest }),
      },
      ...(type && { type }),
      ...(said && { said: [...new Set(said)].join(', ') }),
    };
  });
}
