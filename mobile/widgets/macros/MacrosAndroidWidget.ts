import { wholeText } from '@corvanta/shared/src/units/numberText';
import { getT } from '#/lib/localization/chosenLanguage';
import { column, row, type WidgetElement, words } from '#/platform/widgets/widgetElements';
import {
  drawBar,
  drawInvite,
  drawPill,
  drawRing,
  fillingWords,
  fittingWords,
  WIDGET_PADDING,
  widgetFrame,
  withinRing,
} from '../widgetParts';
import type { WidgetPalette } from '../widgetTheme';
import { getAndroidWidgetSize } from '../widgetSize';
import type { MacrosWidgetData, MacrosWidgetMacro, MacrosWidgetMeal } from './buildMacrosWidgetData';

const LINK = 'corvanta://nutrition';
/** What a row of the large widget takes. */
const MEAL_HEIGHT = 22;

/** Small, it says how much may still be eaten; wider, of what; higher, how the meals were. */
export function MacrosAndroidWidget(data: MacrosWidgetData, width: number, height: number): WidgetElement {
  const { status, palette, macros, meals, headline, caloriesConsumed, caloriesBurned } = data;
  const t = getT();
  if (status === 'signedOut')
    return drawInvite({
      palette,
      title: t('Sign in to see your food'),
      subtitle: t('Calories, macros and meals of the day.'),
      call: t('Sign in'),
      link: LINK,
      titleSize: 13,
    });
  const label = headline || t('{kcal} kcal eaten', { kcal: wholeText(caloriesConsumed) });
  const frame = { palette, link: LINK, label };
  const inner = { width: width - 2 * WIDGET_PADDING, height: height - 2 * WIDGET_PADDING };
  const rows = macros.map((macro) => MacroRow(macro, palette));
  switch (getAndroidWidgetSize(width, height)) {
    case 'small':
      return widgetFrame(frame, CalorieRing(data, Math.min(inner.width, inner.height)));
    case 'medium': {
      const isLow = inner.height < 100;
      return widgetFrame(
        frame,
        row(
          { width: 'fill', gap: 16, across: 'center' },
          CalorieRing(data, Math.min(inner.height, 128)),
          isLow
            ? column(
                { grows: 1, gap: 8 },
                words(label, { size: 13, weight: '700', color: palette.text }),
                MacroPips(macros, palette),
              )
            : column({ grows: 1, gap: 9 }, ...rows),
        ),
      );
    }
    case 'large': {
      const ring = 128;
      const left = inner.height - ring - 16 - (caloriesBurned ? 20 : 0);
      const isEmpty = meals.every(({ entryCount }) => entryCount === 0);
      return widgetFrame(
        { ...frame, gap: 16 },
        row(
          { width: 'fill', gap: 16, across: 'center' },
          CalorieRing(data, ring),
          column({ grows: 1, gap: 9 }, ...rows),
        ),
        column(
          { width: 'fill', gap: 6 },
          ...meals.slice(0, Math.floor(left / (MEAL_HEIGHT + 6))).map((meal) => MealRow(meal, palette)),
        ),
        isEmpty && left > 5 * (MEAL_HEIGHT + 6) && drawPill(t('Log a meal'), palette),
        Boolean(caloriesBurned) && BurnedLine(caloriesBurned ?? 0, palette),
      );
    }
  }
}

/** What is left of the day's calories, or what was eaten where there is no target. */
function CalorieRing({ calorieTarget, caloriesConsumed, palette }: MacrosWidgetData, size: number) {
  const t = getT();
  const left = calorieTarget === null ? null : calorieTarget - caloriesConsumed;
  const isOver = left !== null && left < 0;
  const ring = drawRing(size, {
    box: 100,
    radius: 45,
    stroke: 10,
    track: palette.track,
    colors: isOver ? [palette.warning] : [palette.accent, palette.accentDark],
    share: calorieTarget === null ? 0 : caloriesConsumed / calorieTarget,
    leastArc: 0.5,
  });
  const caption = left === null ? t('kcal eaten') : isOver ? t('kcal over') : t('kcal left');
  const inside = size * 0.64;
  return withinRing(
    ring,
    fittingWords(wholeText(Math.abs(left ?? caloriesConsumed)), inside, {
      size: Math.round(size * 0.25),
      weight: '700',
      color: palette.text,
      align: 'center',
    }),
    fittingWords(caption, inside, {
      size: Math.max(10, Math.round(size * 0.09)),
      weight: '600',
      color: palette.tertiaryText,
      align: 'center',
    }),
  );
}

const shareOf = ({ consumedG, targetG }: MacrosWidgetMacro) => (targetG ? consumedG / targetG : 0);

const MacroPips = (macros: readonly MacrosWidgetMacro[], { track }: WidgetPalette) =>
  row(
    { width: 'fill', gap: 6 },
    ...macros.map((macro) =>
      column({ grows: 1 }, drawBar({ share: shareOf(macro), color: macro.color, track, height: 5 })),
    ),
  );

function MacroRow(macro: MacrosWidgetMacro, { text, secondaryText, track }: WidgetPalette) {
  const { label, consumedG, targetG, color } = macro;
  const t = getT();
  const eaten = Math.round(consumedG);
  const amount = targetG
    ? t('{eaten} / {target}g', { eaten, target: Math.round(targetG) })
    : t('{grams}g', { grams: eaten });
  return column(
    { width: 'fill', gap: 4 },
    row(
      { width: 'fill' },
      fillingWords(label, { size: 11, weight: '600', color: secondaryText }),
      words(amount, { size: 11, weight: '700', color: text }),
    ),
    targetG !== null && drawBar({ share: shareOf(macro), color, track, height: 6 }),
  );
}

function MealRow({ label, kcal, entryCount }: MacrosWidgetMeal, palette: WidgetPalette) {
  const t = getT();
  const isLogged = entryCount > 0;
  const { accent, track, text, secondaryText, tertiaryText } = palette;
  return row(
    { width: 'fill', height: MEAL_HEIGHT, gap: 8, across: 'center' },
    row({ width: 6, height: 6, radius: 3, background: isLogged ? accent : track }),
    fillingWords(label, { size: 12, weight: '600', color: isLogged ? text : secondaryText }),
    isLogged
      ? words(t('{kcal} kcal', { kcal: wholeText(kcal) }), { size: 12, weight: '700', color: text })
      : words(t('not logged yet'), { size: 11, color: tertiaryText }),
  );
}

function BurnedLine(burned: number, { tertiaryText }: WidgetPalette) {
  const t = getT();
  const text = t('+{kcal} burned', { kcal: wholeText(burned) });
  return words(text, { size: 10, weight: '600', color: tertiaryText });
}
