import type { VaviFont, VaviTextAlign, VaviTextShadow } from '@corvanta/shared/src/share-cards/VaviPreset';
import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { useLoadedFontFamilies } from '#/components/theme/decorativeFonts';
import { toFontFamily } from '#/platform/fonts/toFontFamily';
import { type CardTextRun, fontStyleOf, layOutText } from './layOutText';
import { VectorLine } from './VectorLine';

interface CardTextProps extends Pick<
  Parameters<typeof layOutText>[4],
  'width' | 'height' | 'maxLines' | 'verticalAlign' | 'hugs'
> {
  text: string | readonly CardTextRun[];
  font: VaviFont;
  /** The face that somebody chose instead. */
  face?: unknown;
  /** On-screen points for each unit of the card. */
  scale: number;
  align?: VaviTextAlign | undefined;
  uppercase?: boolean | undefined;
  shadow?: VaviTextShadow | undefined;
  /** Marks each line, as with a broad pen. */
  highlight?: string | null | undefined;
}

const ALIGN = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;
/** Letters stand a little closer or wider in drawn lines than by themselves. */
const SPARE = 0.05;
/** What a marked line has at either end, as a part of its letters. */
const MARK_ROOM = 0.24;

/** Text of a share card. It breaks and shrinks until it fits, in the same way on every screen and in the saved file. */
export function CardText({
  text,
  font,
  face,
  scale,
  align = 'center',
  uppercase = false,
  shadow,
  highlight,
  ...room
}: CardTextProps) {
  const loaded = useLoadedFontFamilies();
  const runs = (typeof text === 'string' ? [{ text }] : text).map((run: CardTextRun) => ({
    ...run,
    text: uppercase ? run.text.toUpperCase() : run.text,
  }));
  const { isVector, isMixed, shrink, size, style, width, height, lineBox, letterSpacing, lines } = layOutText(
    runs,
    font,
    face,
    loaded,
    room,
  );
  const toStyle = (one: typeof style, color: string): TextStyle => ({
    color,
    fontFamily: toFontFamily(one.fontFamily),
    fontSize: one.fontSize * shrink * scale,
    fontWeight: one.fontWeight as TextStyle['fontWeight'],
    fontStyle: one.fontStyle,
    letterSpacing: (one.letterSpacing ?? 0) * shrink * scale,
  });
  const lineStyle: TextStyle = {
    ...toStyle(style, font.color),
    lineHeight: lineBox * scale,
    // Nothing follows the last letter.
    marginRight: -letterSpacing * scale,
    ...(shadow && {
      textShadowColor: shadow.color,
      textShadowRadius: shadow.radius * scale,
      textShadowOffset: { width: (shadow.x ?? 0) * scale, height: (shadow.y ?? 0) * scale },
    }),
    ...(highlight && {
      backgroundColor: highlight,
      paddingHorizontal: MARK_ROOM * size * scale,
      marginHorizontal: -MARK_ROOM * size * scale,
      borderRadius: MARK_ROOM * size * scale,
    }),
  };
  return (
    <View style={{ width: width * scale, height: height * scale }}>
      {lines.map((line, index) => (
        <View
          key={index}
          style={[
            styles.line,
            {
              top: line.top * scale,
              left: (align === 'left' ? 0 : -SPARE * width) * scale,
              right: (align === 'right' ? 0 : -SPARE * width) * scale,
              alignItems: ALIGN[align],
            },
          ]}
        >
          {isVector ? (
            <VectorLine
              text={line.text}
              size={size}
              letterSpacing={letterSpacing}
              color={font.color}
              scale={scale}
            />
          ) : (
            <Text allowFontScaling={false} style={[styles.text, lineStyle]}>
              {isMixed
                ? runs.map((run, place) => (
                    <Text
                      key={place}
                      style={toStyle(
                        fontStyleOf(run.font ?? font, face, loaded, run.text),
                        run.font?.color ?? font.color,
                      )}
                    >
                      {run.text}
                    </Text>
                  ))
                : line.text}
            </Text>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { position: 'absolute' },
  text: { includeFontPadding: false },
});
