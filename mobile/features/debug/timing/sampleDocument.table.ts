import { SITE_ORIGIN } from '#/lib/site/siteOrigin';

/** What a coach may write after a workout, with all that such texts hold. */
export const SAMPLE_DOCUMENT = `Strong session: **your bench has moved up again**, and the last set was clean.

1. New best on the bench press, five at 185 lb.
2. On squats, keep the chest up out of the hole.
3. Sleep first, then the next heavy day on Thursday.

| Lift | Last | Today |
| --- | --- | --- |
| Bench press | 180 lb | 185 lb |
| Squat | 225 lb | 230 lb |

Log the next one as \`5x5\`, and read [how to deload](${SITE_ORIGIN}/help).`;
