import {
  fitText,
  hasAccentedCapital,
  lineHeightFor,
  metricsOf,
  textWidth,
} from '@corvanta/shared/src/share-cards/letters/fitText';
import type { VaviFont, VaviTextLayer } from '@corvanta/shared/src/share-cards/VaviPreset';
import { hasVectorLetters, VECTOR_FACE } from '@corvanta/shared/src/share-cards/letters/vectorLetters';
import { getResolvedWidgetFontStyle } from '@corvanta/shared/src/share-cards/widgets/widgetFonts';
import { isMissingFont } from '#/components/theme/decorativeFonts';

export interface CardTextRun {
  text: string;
  /** Where it isn't the line's own. */
  font?: VaviFont;
}

interface TextRoom {
  /** In the card's units, as all that comes back. What is written in capitals fills the height. */
  width: number;
  height?: number | undefined;
  maxLines?: number | undefined;
  verticalAlign?: VaviTextLayer['verticalAlign'];
  /** It takes no more room than its letters. */
  hugs?: boolean | undefined;
}

/** For what the vector face has no letters. */
const VECTOR_SUBSTITUTE = 'CV-BankGothic';
/** The app's own letters, for a face whose file could not be fetched. */
const SUBSTITUTE = 'Inter-ExtraBold';
const LINE_HEIGHT = 1.12;

/** Has no room above its capitals, so that an accented one shrinks to a small letter. */
const WITHOUT_ACCENTS = 'CV-PressStart2P';
const WITH_ACCENTS = 'CV-Silkscreen';

/** What a text is written in, in the card's units: its own font, the face that was chosen instead, or what there is. */
export function fontStyleOf(font: VaviFont, face: unknown, loaded: ReadonlySet<string>, text: string) {
  const chosen = getResolvedWidgetFontStyle(font, face, 1);
  const style =
    chosen.fontFamily === WITHOUT_ACCENTS && hasAccentedCapital(text)
      ? {
          ...chosen,
          fontFamily: WITH_ACCENTS,
          // Its capitals stay as high as those beside it.
          fontSize:
            (chosen.fontSize * metricsOf(WITHOUT_ACCENTS).capHeight) / metricsOf(WITH_ACCENTS).capHeight,
        }
      : chosen;
  if (!isMissingFont(style.fontFamily, loaded)) return style;
  return getResolvedWidgetFontStyle({ ...font, family: SUBSTITUTE }, 'original', 1);
}

/** Where each line of a text stands, and how large its letters are. Pieces of several fonts stand in one line. */
export function layOutText(
  runs: readonly CardTextRun[],
  font: VaviFont,
  face: unknown,
  loaded: ReadonlySet<string>,
  room: TextRoom,
) {
  const { width: most, maxLines, verticalAlign = 'center', hugs = false } = room;
  const whole = runs.map(({ text }) => text).join('');
  const isVector = font.family === VECTOR_FACE && hasVectorLetters(whole);
  const family = font.family === VECTOR_FACE && !isVector ? VECTOR_SUBSTITUTE : font.family;
  const style = fontStyleOf({ ...font, family }, face, loaded, whole);
  const { fontFamily, fontSize, letterSpacing = 0 } = style;
  const own = { family: fontFamily, size: fontSize, letterSpacing };
  const isMixed = runs.some((run) => run.font);
  const lineHeight = lineHeightFor(
    isVector ? whole.toUpperCase() : whole,
    fontFamily,
    (style.lineHeight ?? fontSize * LINE_HEIGHT) / fontSize,
  );
  const inOneLine = isMixed ? widthOfRuns(runs, font, face, loaded) : 0;
  const { lines, shrink } = isMixed
    ? { lines: [whole], shrink: Math.min(1, most / inOneLine) }
    : fitText(whole, own, { width: most, height: room.height, maxLines, lineHeight });
  const widest = Math.max(inOneLine, ...lines.map((line) => (isMixed ? 0 : textWidth(line, own))));

  const size = fontSize * shrink;
  const { ascent, descent, capHeight } = metricsOf(fontFamily);
  const capitals = ((lines.length - 1) * lineHeight + capHeight) * size;
  const height = room.height ?? capitals;
  const above = { top: 0, center: (height - capitals) / 2, bottom: height - capitals }[verticalAlign];
  return {
    isVector,
    isMixed,
    shrink,
    size,
    style,
    width: hugs ? Math.min(most, widest * shrink) : most,
    height,
    /** From the top of a line's box to its foot, as its face asks for. */
    lineBox: (ascent + descent) * size,
    letterSpacing: letterSpacing * shrink,
    // The letters stand on their base line, wherever the face has it.
    lines: lines.map((text, index) => ({
      text,
      top: above + (index * lineHeight + capHeight - ascent) * size,
    })),
  };
}

const widthOfRuns = (
  runs: readonly CardTextRun[],
  font: VaviFont,
  face: unknown,
  loaded: ReadonlySet<string>,
) =>
  runs.reduce((sum, run) => {
    const { fontFamily, fontSize, letterSpacing } = fontStyleOf(run.font ?? font, face, loaded, run.text);
    return sum + textWidth(run.text, { family: fontFamily, size: fontSize, letterSpacing });
  }, 0);
