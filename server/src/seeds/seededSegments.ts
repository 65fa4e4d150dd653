import { requireAccount } from '../account/accounts.ts';
import type { ServerContext } from '../context.ts';
import { describeStretch } from '../activity/segments/cutSegment.ts';
import { openEfforts } from '../activity/segments/efforts.ts';
import { openSegmentRows } from '../activity/segments/segmentRows.ts';
import { WAYS, withHills } from '../activity/sample-activities/ways.ts';

/** By the name of their way, and from which share of it to which. */
const STRETCHES = [
  { name: 'Lakeside mile', way: 'Lake loop', from: 0.04, to: 0.33 },
  { name: 'Forest climb', way: 'Forest hills', from: 0.1, to: 0.28 },
  { name: 'Village sprint', way: 'Three villages', from: 0.62, to: 0.75 },
];

/** Stretches of the ways that the seeded people take, with the times of their year. */
export function giveSegments(context: ServerContext, ownerId: string) {
  const { creatorProfileId } = requireAccount(context, ownerId);
  const rows = openSegmentRows(context);
  const efforts = openEfforts(context);
  for (const { name, way: wayName, from, to } of STRETCHES) {
    const way = WAYS.find((each) => each.name === wayName);
    if (!way) throw new Error('There is no such way.');
    const last = way.points.length - 1;
    const stretch = withHills(way).slice(Math.round(from * last), Math.round(to * last) + 1);
    const { activityType } = way;
    efforts.timeSegment(rows.add({ creatorProfileId, name, activityType, ...describeStretch(stretch) }));
  }
}
