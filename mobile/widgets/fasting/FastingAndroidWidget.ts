import { phrase } from '@corvanta/shared/src/localization/phrase';
import { openStretches } from '@corvanta/shared/src/goals/today/eatingWindow';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import { getT } from '#/lib/localization/chosenLanguage';
import { column, drawing, row, type WidgetElement, words } from '#/platform/widgets/widgetElements';
import { drawInvite, fittingWords, WIDGET_PADDING, widgetFrame } from '../widgetParts';
import { buildWidgetPalette, type WidgetPalette } from '../widgetTheme';
import { buildFastingTimeline, type FastingWidgetData } from './fastingTimeline';

const LINK = 'corvanta://nutrition';
const BAR = 8;

/**
 * Names the phase and when the next one begins. A widget stands still for half an hour, so it counts no minutes, and it
 * works out the phase anew each time it is drawn.
 */
export function FastingAndroidWidget(
  { eatStartMinutes, eatEndMinutes, theme }: FastingWidgetData,
  width: number,
  isCompact: boolean,
  now: number,
): WidgetElement {
  const t = getT();
  const palette = buildWidgetPalette(theme);
  const isSet = eatStartMinutes !== null && eatEndMinutes !== null;
  const [current] = isSet ? buildFastingTimeline({ eatStartMinutes, eatEndMinutes }, theme, now) : [];
  if (!isSet || !current)
    return isCompact
      ? widgetFrame(
          { palette, link: LINK, label: t('No eating window'), gap: 3 },
          words(t('No eating window'), { size: 14, weight: '700', color: palette.text }),
          words(t('Tap to set one'), { size: 11, color: palette.secondaryText }),
        )
      : drawInvite({
          palette,
          title: t('No eating window'),
          subtitle: t('Choose the hours in which you eat.'),
          call: t('Set hours'),
          link: LINK,
          titleSize: 14,
        });
  const { phase, flipLabel } = current.props;
  const inside = width - 2 * WIDGET_PADDING;
  const name = phase === 'eating' ? t('Eating') : t('Fasting');
  const isAllDay = eatStartMinutes === eatEndMinutes;
  const next = isAllDay ? t('All day') : (flipLabel ?? '');
  const frame = { palette, link: LINK, label: [name, next].join('. ') };
  const dot = row({
    width: 10,
    height: 10,
    radius: 5,
    background: phase === 'eating' ? palette.success : palette.accent,
  });
  const title = (size: number) =>
    row(
      { gap: 8, across: 'center' },
      dot,
      fittingWords(name, inside - 18, { size, weight: '700', color: palette.text }),
    );
  const after = (size: number) => fittingWords(next, inside, { size, color: palette.secondaryText });
  if (isCompact) return widgetFrame({ ...frame, gap: 2 }, title(18), after(13));
  const hours = phrase('{start} to {end}', {
    start: formatMinuteClock(eatStartMinutes),
    end: formatMinuteClock(eatEndMinutes),
  });
  return widgetFrame(
    { ...frame, gap: 12 },
    column({ gap: 4, across: 'center' }, title(26), after(15)),
    column(
      { gap: 6, across: 'center' },
      DayBar({ eatStartMinutes, eatEndMinutes }, inside, palette),
      !isAllDay && fittingWords(t(hours), inside, { size: 11, color: palette.tertiaryText }),
    ),
  );
}

/** The day from midnight to midnight, with the hours of eating filled. */
function DayBar(
  hours: { eatStartMinutes: number; eatEndMinutes: number },
  width: number,
  { track, success }: WidgetPalette,
) {
  const open = openStretches({ startMinute: hours.eatStartMinutes, endMinute: hours.eatEndMinutes });
  const stretches = open.map(({ from, to }) => {
    const [left, long] = [from * width, (to - from) * width].map((length) => length.toFixed(1));
    return `<rect x="${left}" width="${long}" height="${BAR}" rx="${BAR / 2}" fill="${success}"/>`;
  });
  return drawing(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${BAR}">` +
      `<rect width="${width}" height="${BAR}" rx="${BAR / 2}" fill="${track}"/>${stretches.join('')}</svg>`,
    width,
    BAR,
  );
}
