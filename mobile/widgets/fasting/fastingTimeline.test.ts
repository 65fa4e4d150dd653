import { expect, test } from 'vitest';
import { FALLBACK_WIDGET_THEME } from '../widgetTheme';
import { buildFastingTimeline } from './fastingTimeline';

const at = (day: number, hour: number, minute = 0) => new Date(2026, 4, day, hour, minute).getTime();
const timeline = (eatStartMinutes: number, eatEndMinutes: number, now: number) =>
  buildFastingTimeline({ eatStartMinutes, eatEndMinutes }, FALLBACK_WIDGET_THEME, now);

test('the phases follow each other, also over midnight and when nobody ever fasts', () => {
  const [fasting, eating, ...later] = timeline(720, 1200, at(5, 9, 30));
  expect(fasting?.props).toMatchObject({
    phase: 'fasting',
    phaseStartMs: at(4, 20),
    phaseEndMs: at(5, 12),
    flipLabel: 'Eating at 12:00 PM',
  });
  expect(eating).toMatchObject({
    dateMs: at(5, 12),
    props: { phase: 'eating', phaseEndMs: at(5, 20), flipLabel: 'Fasting at 8:00 PM' },
  });
  expect(later).toHaveLength(7);

  const [overnight] = timeline(1200, 240, at(5, 22));
  expect(overnight?.props).toMatchObject({ phase: 'eating', phaseStartMs: at(5, 20), phaseEndMs: at(6, 4) });
  expect(timeline(600, 600, at(5, 9))).toHaveLength(1);
});
