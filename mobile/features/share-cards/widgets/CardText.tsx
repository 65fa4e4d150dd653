import { fitText, metricsOf, textWidth } from '@corvanta/shared/src/share-cards/fitText';
import type {
  VaviFont,
  VaviTextAlign,
  VaviTextLayer,
  VaviTextShadow,
} from '@corvanta/shared/src/share-cards/VaviPreset';
import { getResolvedWidgetFontStyle } from '@corvanta/shared/src/share-cards/widgetFonts';
import { hasVectorLetters, VECTOR_FACE } from '@corvanta/shared/src/share-cards/vectorLetters';
import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { VectorLine } from './VectorLine';

export interface CardTextRun {
  text: string;
  /** Where it isn't the line's own. */
  font?: VaviFont;
  color?: string;
}

interface CardTextProps {
  /** Pieces of several fonts stand in one line. */
  text: string | readonly CardTextRun[];
  font: VaviFont;
  /** The face that somebody chose instead. */
  face?: unknown;
  /** On-screen points for each unit of the card. */
  scale: number;
  /** The room for it, in the card's units: what is written in capitals fills its height. */
  width: number;
  height?: number | undefined;
  maxLines?: number | undefined;
  align?: VaviTextAlign | undefined;
  verticalAlign?: VaviTextLayer['verticalAlign'];
  uppercase?: boolean | undefined;
  shadow?: VaviTextShadow | undefined;
  /** It takes no more room than its letters. */
  hugs?: boolean | undefined;
}

const ALIGN = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;
/** Letters stand a little closer or wider in drawn lines than by themselves. */
const SPARE = 0.05;

/** Text of a share card. It breaks and shrinks until it fits, in the same way on every screen and in the saved file. */
export function CardText({
  text,
  font,
  face,
  scale,
  width: most,
  height,
  maxLines = 1,
  align = 'center',
  verticalAlign = 'center',
  uppercase = false,
  shadow,
  hugs = false,
}: CardTextProps) {
  const runs = (typeof text === 'string' ? [{ text }] : text).map((run: CardTextRun) => ({
    ...run,
    text: uppercase ? run.text.toUpperCase() : run.text,
  }));
  const whole = runs.map((run) => run.text).join('');
  const isVector = font.family === VECTOR_FACE && hasVectorLetters(whole);
  const drawnFont = font.family === VECTOR_FACE && !isVector ? { ...font, family: VECTOR_SUBSTITUTE } : font;
  const { lineHeight: fixedLine, fontSize, ...style } = getResolvedWidgetFontStyle(drawnFont, face, 1);
  const own = { family: style.fontFamily, size: fontSize, letterSpacing: style.letterSpacing };
  const isMixed = runs.some((run) => run.font);
  const lineHeight = (fixedLine ?? fontSize * 1.12) / fontSize;
  const { lines, shrink } = isMixed
    ? { lines: [whole], shrink: Math.min(1, most / widthOfRuns(runs, font, face)) }
    : fitText(whole, own, { width: most, height, maxLines, lineHeight });
  const size = fontSize * shrink;
  const widest = () =>
    shrink *
    (isMixed ? widthOfRuns(runs, font, face) : Math.max(...lines.map((line) => textWidth(line, own))));
  const width = hugs ? Math.min(most, widest()) : most;
  const { ascent, descent, capHeight } = metricsOf(style.fontFamily);
  const capitals = ((lines.length - 1) * lineHeight + capHeight) * size;
  const room = height ?? capitals;
  const above = { top: 0, center: (room - capitals) / 2, bottom: room - capitals }[verticalAlign];
  const light = shadow && {
    textShadowColor: shadow.color,
    textShadowRadius: shadow.radius * scale,
    textShadowOffset: { width: (shadow.x ?? 0) * scale, height: (shadow.y ?? 0) * scale },
  };
  const textStyle = (one: ReturnType<typeof getResolvedWidgetFontStyle>, color: string): TextStyle => ({
    color,
    fontFamily: toFontFamily(one.fontFamily),
    fontSize: one.fontSize * shrink * scale,
    fontWeight: one.fontWeight as TextStyle['fontWeight'],
    fontStyle: one.fontStyle,
    letterSpacing: (one.letterSpacing ?? 0) * shrink * scale,
  });
  return (
    <View style={{ width: width * scale, height: room * scale }}>
      {lines.map((line, index) => (
        <View
          key={index}
          style={[
            styles.line,
            {
              // The line's letters stand on their base line, wherever the face has it.
              top: (above + (index * lineHeight + capHeight - ascent) * size) * scale,
              left: (align === 'left' ? 0 : -SPARE * width) * scale,
              right: (align === 'right' ? 0 : -SPARE * width) * scale,
              alignItems: ALIGN[align],
            },
          ]}
        >
          {isVector ? (
            <VectorLine
              text={line}
              size={size}
              letterSpacing={(style.letterSpacing ?? 0) * shrink}
              color={font.color}
              scale={scale}
            />
          ) : (
            <Text
              allowFontScaling={false}
              style={[
                styles.text,
                light,
                textStyle({ ...style, fontSize }, font.color),
                { lineHeight: (ascent + descent) * size * scale },
              ]}
            >
              {isMixed || runs.some(({ color }) => color)
                ? runs.map((run, place) => (
                    <Text
                      key={place}
                      style={textStyle(
                        getResolvedWidgetFontStyle(run.font ?? font, face, 1),
                        run.color ?? run.font?.color ?? font.color,
                      )}
                    >
                      {run.text}
                    </Text>
                  ))
                : line}
            </Text>
          )}
        </View>
      ))}
    </View>
  );
}

/** For what the vector face has no letters. */
const VECTOR_SUBSTITUTE = 'CV-BankGothic';

const widthOfRuns = (runs: readonly CardTextRun[], font: VaviFont, face: unknown) =>
  runs.reduce((sum, run) => {
    const { fontFamily, fontSize, letterSpacing } = getResolvedWidgetFontStyle(run.font ?? font, face, 1);
    return sum + textWidth(run.text, { family: fontFamily, size: fontSize, letterSpacing });
  }, 0);

const styles = StyleSheet.create({
  line: { position: 'absolute' },
  text: { includeFontPadding: false },
});
