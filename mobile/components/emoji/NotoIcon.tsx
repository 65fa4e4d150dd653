import { memo } from 'react';
import { type JsxAST, parse, SvgAst } from 'react-native-svg';
import { NOTO_ICONS } from './notoIcons.table';

interface NotoIconProps {
  /** Without a drawing of this name nothing is drawn. */
  name: string;
  size?: number | undefined;
}

const drawings = new Map<string, JsxAST | null>();

/** An emoji that looks the same on every device. What it stands beside says what it means. */
export const NotoIcon = memo(function NotoIcon({ name, size = 28 }: NotoIconProps) {
  const drawing = getDrawing(name);
  return drawing && <SvgAst ast={drawing} override={{ width: size, height: size, 'aria-hidden': true }} />;
});

/** Each is read once, since lists show the same few again and again. */
function getDrawing(name: string): JsxAST | null {
  const known = drawings.get(name);
  if (known !== undefined) return known;
  const svg = Object.hasOwn(NOTO_ICONS, name) ? NOTO_ICONS[name as keyof typeof NOTO_ICONS] : null;
  const drawing = svg && parse(svg);
  drawings.set(name, drawing);
  return drawing;
}
