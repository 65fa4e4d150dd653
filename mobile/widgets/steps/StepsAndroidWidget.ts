import { distanceUnitLabel, distanceValue } from '@corvanta/shared/src/activity/runFigures';
import { getEnergyUnitLabel } from '@corvanta/shared/src/units/energyUnit';
import { wholeText } from '@corvanta/shared/src/units/numberText';
import { getT } from '#/lib/localization/chosenLanguage';
import {
  column,
  drawing,
  row,
  type WidgetChild,
  type WidgetElement,
  words,
} from '#/platform/widgets/widgetElements';
import { drawGlyph } from '../glyphs';
import { drawInvite, drawRing, fittingWords, WIDGET_PADDING, widgetFrame, withinRing } from '../widgetParts';
import { getAndroidWidgetSize } from '../widgetSize';
import type { StepsWidgetData } from './buildStepsWidgetData';

const LINK = 'corvanta://activity';

/** Small, it says today's steps; wider, the days before as well; higher, how far that was. */
export function StepsAndroidWidget(data: StepsWidgetData, width: number, height: number): WidgetElement {
  const { status, palette, steps, goal } = data;
  const t = getT();
  if (status !== 'ready') return InviteWidget(data);
  const frame = {
    palette,
    link: LINK,
    label: t('{steps} of {goal} steps', { steps: wholeText(steps), goal: wholeText(goal) }),
  };
  const inner = { width: width - 2 * WIDGET_PADDING, height: height - 2 * WIDGET_PADDING };
  switch (getAndroidWidgetSize(width, height)) {
    case 'small': {
      const ring = Math.min(inner.width, inner.height);
      return widgetFrame(frame, StepRing(data, ring, Math.round(ring * 0.066)));
    }
    case 'medium': {
      const ring = Math.min(inner.height, 124);
      const chartWidth = inner.width - ring - 16;
      return widgetFrame(
        frame,
        row(
          { gap: 16, across: 'center' },
          StepRing(data, ring, 9),
          column(
            { width: chartWidth, gap: 8 },
            inner.height >= 90 && Headline(data, chartWidth, 13),
            WeekChart(data, chartWidth, Math.min(64, inner.height - 46)),
          ),
        ),
      );
    }
    case 'large': {
      const ring = Math.min(150, inner.height - 148);
      return widgetFrame(
        { ...frame, gap: 16 },
        row(
          { width: 'fill', gap: 18, across: 'center' },
          StepRing(data, ring, 12),
          column({ grows: 1, gap: 10 }, Headline(data, inner.width - ring - 18, 16), ...Figures(data)),
        ),
        WeekChart(data, inner.width, 84),
      );
    }
  }
}

/** Today's steps in a ring that closes at the goal. */
function StepRing(data: StepsWidgetData, footprint: number, stroke: number) {
  const { palette, progress, steps } = data;
  // The count stands below the middle, where the ring is narrower.
  const inside = 0.86 * (footprint - 2 * stroke - 14);
  const middle = footprint / 2;
  const halo = `<circle cx="${middle}" cy="${middle}" r="${middle - 1}" stroke="${palette.accentDark}" stroke-width="2" stroke-opacity="0.32"/>`;
  const ring = drawRing(footprint, {
    box: footprint,
    radius: middle - stroke / 2 - 5,
    stroke,
    track: palette.track,
    colors: [palette.accent, palette.accentDark],
    share: progress,
    ...(progress >= 1 && { behind: halo }),
  });
  return withinRing(
    ring,
    footprint >= 80 && drawGlyph('walk', palette.accent, Math.round(footprint * 0.17)),
    fittingWords(wholeText(steps), inside, {
      size: Math.round(footprint * 0.24),
      weight: '700',
      color: palette.text,
      align: 'center',
    }),
  );
}

const Headline = ({ headline, palette }: StepsWidgetData, width: number, size: number) =>
  fittingWords(headline, width, { size, weight: '700', color: palette.text });

/** What else the day and the week came to. */
function Figures(data: StepsWidgetData): WidgetChild[] {
  const { distanceMeters, activeEnergyKcal, weekAverage, measurementSystem, palette } = data;
  const t = getT();
  const figure = (value: string, label: string) =>
    column(
      {},
      words(value, { size: 15, weight: '700', color: palette.text }),
      words(label, { size: 11, color: palette.secondaryText }),
    );
  return [
    Boolean(distanceMeters) &&
      figure(
        distanceValue(distanceMeters ?? 0, measurementSystem).toFixed(1),
        t(distanceUnitLabel(measurementSystem)),
      ),
    Boolean(activeEnergyKcal) &&
      figure(wholeText(activeEnergyKcal ?? 0), getEnergyUnitLabel(measurementSystem)),
    figure(wholeText(weekAverage), t('a day this week')),
  ];
}

const BAR_WIDTH = 0.56;
const LEAST_BAR = 4;
const EMPTY_BAR = 3;

/** The last seven days as bars, with a line where the goal is. */
export function WeekChart({ week, goal, palette }: StepsWidgetData, width: number, height: number) {
  if (week.length === 0) return null;
  const most = Math.max(...week.map(({ steps }) => (Number.isFinite(steps) ? steps : 0)));
  const scale = most || 1;
  const place = width / week.length;
  const bar = Math.round(place * BAR_WIDTH);
  const bars = week.map(({ steps, isToday }, index) => {
    const tall = steps > 0 ? Math.max(LEAST_BAR, Math.round((steps / scale) * height)) : EMPTY_BAR;
    const radius = Math.min(bar, tall) / 2;
    const left = ((index + 0.5) * place - bar / 2).toFixed(1);
    return `<rect x="${left}" y="${height - tall}" width="${bar}" height="${tall}" rx="${radius}" fill="${isToday ? 'url(#today)' : palette.track}"/>`;
  });
  const above = Math.min(height - 1, Math.round((goal / scale) * height));
  const line =
    goal > 0 && goal <= most
      ? `<rect x="0" y="${height - above - 1}" width="${width}" height="1" fill="${palette.tertiaryText}"/>`
      : '';
  return column(
    { gap: 4 },
    drawing(
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><defs>` +
        `<linearGradient id="today" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="${palette.accent}"/>` +
        `<stop offset="1" stop-color="${palette.accentDark}"/></linearGradient></defs>${bars.join('')}${line}</svg>`,
      width,
      height,
    ),
    row(
      { width },
      ...week.map(({ label, isToday }) =>
        column(
          { grows: 1, across: 'center' },
          words(label, {
            size: 10,
            ...(isToday && { weight: '700' }),
            color: isToday ? palette.accent : palette.tertiaryText,
          }),
        ),
      ),
    ),
  );
}

function InviteWidget({ status, palette }: StepsWidgetData) {
  const t = getT();
  const isSignedOut = status === 'signedOut';
  return drawInvite({
    palette,
    glyph: drawGlyph('walk', palette.accentDark, 18),
    title: isSignedOut ? t('Sign in to see your steps') : t('No steps yet'),
    subtitle: isSignedOut ? undefined : t('Let the app read them from your phone.'),
    call: isSignedOut ? t('Sign in') : t('Open Corvanta'),
    link: LINK,
    titleSize: 13,
  });
}
