import { type Sport, SPORTS } from '@corvanta/shared/src/activity/sports';
import { ActivityIcon } from '#/components/activity-icon/ActivityIcon';

/** A sport's sign in its own colours. */
export function SportGlyph({ sport, size }: { sport: Sport; size: number }) {
  const { glyph, ramp } = SPORTS[sport];
  return <ActivityIcon name={glyph} size={size} glyphOnly gradient={[ramp[1], ramp[0]]} />;
}
