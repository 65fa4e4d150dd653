import { ownValue } from '@corvanta/shared/src/utils/ownValue';
import { memo } from 'react';
import { type JsxAST, parse, SvgAst } from 'react-native-svg';
import { Text } from '../type/Text';
import { EMOJI_DRAWINGS } from './emojiDrawings.table';

interface EmojiProps {
  emoji: string;
  size: number;
}

const drawings = new Map<string, JsxAST | null>();

/** An emoji that looks the same on every device, as far as there is a drawing. What it stands in says its name. */
export const Emoji = memo(function Emoji({ emoji, size }: EmojiProps) {
  const drawing = getDrawing(emoji);
  if (drawing) return <SvgAst ast={drawing} override={{ width: size, height: size, 'aria-hidden': true }} />;
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      selectable={false}
      style={{ fontSize: size * 0.82, lineHeight: size }}
    >
      {emoji}
    </Text>
  );
});

function getDrawing(emoji: string): JsxAST | null {
  const known = drawings.get(emoji);
  if (known !== undefined) return known;
  const svg = ownValue(EMOJI_DRAWINGS, emoji);
  const drawing = svg ? parse(svg) : null;
  drawings.set(emoji, drawing);
  return drawing;
}
