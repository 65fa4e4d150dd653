import { getT } from '#/lib/localization/chosenLanguage';
import {
  column,
  drawing,
  layers,
  row,
  type WidgetChild,
  type WidgetElement,
  words,
} from '#/platform/widgets/widgetElements';
import { drawGlyph, drawGlyphOf, INNER_FLAME, OUTER_FLAME } from '../glyphs';
import { drawInvite, fittingWords, WIDGET_PADDING, widgetFrame } from '../widgetParts';
import { getAndroidWidgetSize } from '../widgetSize';
import type { WidgetPalette } from '../widgetTheme';
import type { StreakWidgetData, StreakWidgetDay } from './buildStreakWidgetData';

const LINK = 'corvanta://progress';
/** From top to bottom, whatever the theme, and the flame's tongue. */
const FIRE = { stops: ['#FF4D00', '#FFB020', '#FFD200'], tongue: '#FFF0B8' } as const;
const ICE = { stops: ['#0B6FD1', '#46B6FF', '#B9E9FF'], tongue: '#EAF8FF' } as const;
const FROZEN_TODAY = '#2E9BFF';

/** Small, it says the days in a row; wider, this week as well; higher, what the week still asks for. */
export function StreakAndroidWidget(data: StreakWidgetData, width: number, height: number): WidgetElement {
  const { status, palette, streak, isFrozen, isOff, workedOutToday, week, headline } = data;
  if (status === 'signedOut') return SignedOutWidget(palette);
  const t = getT();
  const frame = {
    palette,
    link: LINK,
    label: streak > 0 ? t('{days} days in a row', { days: streak }) : toInvite(data),
  };
  const inner = { width: width - 2 * WIDGET_PADDING, height: height - 2 * WIDGET_PADDING };
  const flame = (size: number) => FlameMark(size, streak > 0 || workedOutToday, isFrozen, palette);
  switch (getAndroidWidgetSize(width, height)) {
    case 'small': {
      const flameSize = Math.min(64, Math.round(inner.height * 0.36));
      return widgetFrame(
        { ...frame, gap: 4 },
        flame(flameSize),
        HeroBlock(data, inner.width, [Math.round(inner.height * 0.34), 12, 14]),
      );
    }
    case 'medium': {
      const isLow = inner.height < 100;
      const heroWidth = inner.width - 58;
      return widgetFrame(
        { ...frame, gap: isLow ? 6 : 12 },
        row(
          { width: 'fill', gap: 12, across: 'center', along: 'center' },
          flame(isLow ? 34 : 46),
          HeroBlock(data, heroWidth, [isLow ? 26 : 36, 12, 16]),
        ),
        WeekRow(week, 20, palette),
      );
    }
    case 'large':
      return widgetFrame(
        { ...frame, gap: 10 },
        flame(68),
        HeroBlock(data, inner.width, [52, 15, 20]),
        headline !== '' &&
          !(isOff && streak <= 0) &&
          words(headline, { size: 13, weight: '600', color: palette.secondaryText }),
        WeekRow(week, 28, palette),
        WeekFigures(data),
      );
  }
}

function FlameMark(size: number, isLit: boolean, isFrozen: boolean, { tertiaryText }: WidgetPalette) {
  if (!isLit)
    return drawGlyphOf(
      `<path d="${OUTER_FLAME}" fill="none" stroke="${tertiaryText}" stroke-width="1.6" stroke-linejoin="round"/>`,
      size,
    );
  const { stops, tongue } = isFrozen ? ICE : FIRE;
  const [top, middle, bottom] = stops;
  return drawGlyphOf(
    '<defs><linearGradient id="flame" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="24">' +
      `<stop offset="0" stop-color="${top}"/><stop offset="0.55" stop-color="${middle}"/>` +
      `<stop offset="1" stop-color="${bottom}"/></linearGradient></defs>` +
      `<path fill="url(#flame)" d="${OUTER_FLAME}"/><path fill="${tongue}" d="${INNER_FLAME}"/>`,
    size,
  );
}

const toInvite = ({ isOff, headline }: StreakWidgetData) =>
  isOff ? headline : getT()('Start your streak today');

/** The number of days, or the invitation to begin. */
function HeroBlock(
  data: StreakWidgetData,
  width: number,
  [numberSize, labelSize, inviteSize]: readonly [number, number, number],
) {
  const t = getT();
  const { streak, palette } = data;
  if (streak <= 0)
    return words(toInvite(data), {
      size: inviteSize,
      weight: '700',
      color: palette.text,
      align: 'center',
      lines: 2,
    });
  return column(
    { across: 'center' },
    fittingWords(String(streak), width, { size: numberSize, weight: '900', color: palette.text }),
    words(t('day streak'), { size: labelSize, weight: '600', color: palette.secondaryText }),
  );
}

const WeekRow = (week: readonly StreakWidgetDay[], dot: number, palette: WidgetPalette) =>
  row({ gap: 3 }, ...week.map((day) => DayCell(day, dot, palette)));

function DayCell(day: StreakWidgetDay, dot: number, palette: WidgetPalette) {
  const { label, isToday, isFrozen, hasWorkout } = day;
  const size = dot + 6;
  const ring = isFrozen && !hasWorkout ? FROZEN_TODAY : palette.accent;
  return column(
    { gap: 3, across: 'center', width: size + 4 },
    words(label, {
      size: 9,
      weight: isToday ? '700' : '600',
      color: isToday ? palette.text : palette.tertiaryText,
    }),
    column(
      {
        width: size,
        height: size,
        radius: size / 2,
        along: 'center',
        across: 'center',
        ...(isToday && { border: { width: 2, color: ring } }),
      },
      DayMark(day, isToday ? dot - 2 : dot, palette),
    ),
  );
}

function DayMark({ hasWorkout, isFrozen, isFuture }: StreakWidgetDay, dot: number, { track }: WidgetPalette) {
  if (hasWorkout) return gradientDot(dot, FIRE.stops);
  if (isFrozen)
    return layers(
      dot,
      dot,
      gradientDot(dot, ICE.stops),
      column(
        { width: 'fill', height: 'fill', along: 'center', across: 'center' },
        drawGlyph('snowflake', '#FFFFFF', Math.round(dot * 0.62)),
      ),
    );
  if (isFuture) return row({ width: 5, height: 5, radius: 2.5, background: track });
  return row({ width: dot, height: dot, radius: dot / 2, border: { width: 2, color: track } });
}

const gradientDot = (size: number, [top, , bottom]: readonly [string, string, string]) =>
  drawing(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 2"><defs><linearGradient id="dot" x1="0" y1="0" x2="0" y2="1">' +
      `<stop offset="0" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient></defs>` +
      '<circle cx="1" cy="1" r="1" fill="url(#dot)"/></svg>',
    size,
  );

/** What the week has brought, and how many days may still be missed. */
function WeekFigures({ workoutsThisWeek, remainingRestDays, palette }: StreakWidgetData) {
  const t = getT();
  const figure = (value: number, label: string): WidgetChild =>
    column(
      { grows: 1, across: 'center' },
      words(String(value), { size: 18, weight: '700', color: palette.text }),
      words(label, { size: 11, color: palette.secondaryText, align: 'center', lines: 2 }),
    );
  return row(
    { width: 'fill' },
    figure(workoutsThisWeek, t('workouts this week')),
    figure(remainingRestDays, t('days of rest left')),
  );
}

function SignedOutWidget(palette: WidgetPalette) {
  const t = getT();
  return drawInvite({
    palette,
    glyph: FlameMark(26, true, false, palette),
    title: t('Sign in to start your streak'),
    call: t('Sign in'),
    link: LINK,
    titleSize: 13,
  });
}
