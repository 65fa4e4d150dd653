import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import { getT } from '#/lib/localization/chosenLanguage';
import { column, row, type WidgetElement, words } from '#/platform/widgets/widgetElements';
import { drawFlame, drawGlyph, drawTarget } from '../glyphs';
import {
  drawBar,
  drawInvite,
  drawRing,
  fillingWords,
  fittingWords,
  WIDGET_PADDING,
  widgetFrame,
  withinRing,
} from '../widgetParts';
import { getAndroidWidgetSize } from '../widgetSize';
import type { WidgetPalette } from '../widgetTheme';
import { firstIncomplete, type GoalsWidgetData, type GoalsWidgetEntry } from './buildGoalsWidgetData';

const LINK = 'corvanta://goals';
const ROW_HEIGHT = 30;
const LARGE_ROW_HEIGHT = 42;
/** How much of its colour the bar of a goal keeps that is done. */
const DONE = 0x8c / 0xff;

/** Small, it says how many goals are done and what is next; larger, how each of them stands. */
export function GoalsAndroidWidget(data: GoalsWidgetData, width: number, height: number): WidgetElement {
  const { status, palette, entries, completedToday, trackedToday, headline } = data;
  if (status !== 'ready') return InviteWidget(data, width < 250 || height < 150);
  const t = getT();
  const counts = { done: completedToday, goals: trackedToday };
  const label = t('{done} of {goals} goals done', counts);
  const frame = { palette, link: LINK, label: `${label}. ${headline}` };
  const inner = { width: width - 2 * WIDGET_PADDING, height: height - 2 * WIDGET_PADDING };
  const size = getAndroidWidgetSize(width, height);
  if (size === 'small') {
    const ring = Math.min(inner.width, inner.height - 24);
    const next = firstIncomplete(entries);
    return widgetFrame(
      { ...frame, gap: 6 },
      CompletionRing(data, ring, Math.round(ring * 0.3)),
      words(next?.title ?? headline, { size: 12, weight: '600', color: palette.secondaryText }),
    );
  }
  const isLarge = size === 'large';
  const [head, each] = isLarge ? [42, LARGE_ROW_HEIGHT] : [32, ROW_HEIGHT];
  const fitting = Math.max(1, Math.floor((inner.height - head - 8) / each));
  return widgetFrame(
    { ...frame, gap: 8 },
    HeaderRow(data, data.credit || (isLarge ? label : ''), isLarge),
    column(
      { width: 'fill', grows: 1 },
      ...openFirst(entries, fitting).map((entry) =>
        isLarge ? LargeGoalRow(entry, palette) : GoalRow(entry, palette),
      ),
    ),
  );
}

/** Where not all have room, those that are still open go first. */
function openFirst(entries: readonly GoalsWidgetEntry[], count: number) {
  if (entries.length <= count) return entries;
  return entries.toSorted((one, other) => Number(one.complete) - Number(other.complete)).slice(0, count);
}

function CompletionRing(
  { completedToday, trackedToday, palette }: GoalsWidgetData,
  size: number,
  labelSize: number,
) {
  const isDone = completedToday === trackedToday;
  const color = isDone ? palette.success : palette.accent;
  const ring = drawRing(size, {
    box: 100,
    radius: 44,
    stroke: 9,
    track: palette.track,
    colors: [color],
    share: completedToday / trackedToday,
  });
  return withinRing(
    ring,
    isDone
      ? drawGlyph('check', color, Math.round(size * 0.4))
      : fittingWords(`${completedToday}/${trackedToday}`, size * 0.72, {
          size: labelSize,
          weight: '700',
          color: palette.text,
          align: 'center',
        }),
  );
}

const HeaderRow = (data: GoalsWidgetData, credit: string, isLarge: boolean) =>
  row(
    { width: 'fill', gap: 10, across: 'center' },
    CompletionRing(data, isLarge ? 42 : 32, isLarge ? 14 : 11),
    column(
      { grows: 1, gap: 1 },
      words(data.headline, { size: isLarge ? 15 : 13, weight: '700', color: data.palette.text }),
      credit !== '' && words(credit, { size: 10, color: data.palette.secondaryText }),
    ),
  );

const colorOf = ({ color }: GoalsWidgetEntry, { accent }: WidgetPalette) => color || accent;

const GoalGlyph = (entry: GoalsWidgetEntry, palette: WidgetPalette, size: number) =>
  column(
    { width: size + 6, across: 'center' },
    entry.emoji
      ? words(entry.emoji, { size, color: palette.text })
      : drawTarget(colorOf(entry, palette), size),
  );

function TrailingMark(entry: GoalsWidgetEntry, palette: WidgetPalette, size: number) {
  if (entry.complete) return drawGlyph('checkCircle', colorOf(entry, palette), size);
  return entry.progress === null && row({ width: 7, height: 7, radius: 3.5, background: palette.track });
}

function GoalBar(entry: GoalsWidgetEntry, palette: WidgetPalette, height: number) {
  const color = colorOf(entry, palette);
  return (
    entry.progress !== null &&
    drawBar({
      share: entry.progress,
      color: entry.complete ? colorWithOpacity(color, DONE) : color,
      track: palette.track,
      height,
    })
  );
}

const StreakBadge = (streak: number, { warning }: WidgetPalette) =>
  row(
    { gap: 2, across: 'center' },
    drawFlame(warning, 9),
    words(String(streak), { size: 9, weight: '700', color: warning }),
  );

function GoalRow(entry: GoalsWidgetEntry, palette: WidgetPalette) {
  const { title, valueLabel, complete } = entry;
  const { text, secondaryText, tertiaryText } = palette;
  return column(
    { width: 'fill', height: ROW_HEIGHT, along: 'center', gap: 4 },
    row(
      { width: 'fill', gap: 6, across: 'center' },
      GoalGlyph(entry, palette, 13),
      fillingWords(title, { size: 12, weight: '600', color: complete ? secondaryText : text }),
      valueLabel !== '' &&
        words(valueLabel, { size: 11, weight: '700', color: complete ? tertiaryText : secondaryText }),
      TrailingMark(entry, palette, 12),
    ),
    GoalBar(entry, palette, 4),
  );
}

function LargeGoalRow(entry: GoalsWidgetEntry, palette: WidgetPalette) {
  const { title, valueLabel, cadenceLabel, complete, streak } = entry;
  const { text, secondaryText, tertiaryText } = palette;
  return row(
    { width: 'fill', height: LARGE_ROW_HEIGHT, gap: 8, across: 'center' },
    GoalGlyph(entry, palette, 16),
    column(
      { grows: 1, gap: 5 },
      row(
        { width: 'fill', gap: 6, across: 'center' },
        fillingWords(title, { size: 13, weight: '600', color: complete ? secondaryText : text }),
        streak > 1 && StreakBadge(streak, palette),
      ),
      GoalBar(entry, palette, 5),
    ),
    column(
      { across: 'end', gap: 1 },
      row(
        { gap: 5, across: 'center' },
        valueLabel !== '' &&
          words(valueLabel, { size: 12, weight: '700', color: complete ? tertiaryText : secondaryText }),
        TrailingMark(entry, palette, 13),
      ),
      words(cadenceLabel, { size: 9, color: tertiaryText }),
    ),
  );
}

function InviteWidget({ status, palette }: GoalsWidgetData, isCompact: boolean) {
  const t = getT();
  const isSignedOut = status === 'signedOut';
  if (status === 'dayOff') {
    return drawInvite({
      palette,
      glyph: drawGlyph('check', palette.accent, isCompact ? 18 : 22),
      title: t('Nothing is due today'),
      subtitle: t('Your goals are back on their next day.'),
      call: t('See your goals'),
      link: LINK,
      titleSize: isCompact ? 13 : 15,
    });
  }
  return drawInvite({
    palette,
    glyph: drawTarget(palette.accent, isCompact ? 18 : 22),
    title: isSignedOut ? t('Sign in to see your goals') : t('Pick a goal to track'),
    subtitle: isSignedOut
      ? t('Your habits, streaks and wins live here.')
      : t('Start with one small thing you can do today.'),
    more:
      !isSignedOut &&
      !isCompact &&
      words(t('💧 Water · 👟 Steps · 😴 Sleep · 📖 Reading'), { size: 10, color: palette.tertiaryText }),
    call: isSignedOut ? t('Sign in') : t('Add a goal'),
    link: LINK,
    titleSize: isCompact ? 13 : 15,
  });
}
