import { type TipTapNode, childrenOf } from '@corvanta/shared/src/text/rich-text/tipTapNode';
import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native';
import type { ThemeColors } from '../theme/themeTypes';
import { isImageNode } from './nodeAttributes';
import { type ImagePressHandler, renderImageNode, renderInlineNode } from './renderInlineNode';

interface TextRunsProps {
  nodes: readonly TipTapNode[];
  keyPrefix: string;
  style: StyleProp<TextStyle>;
  role?: TextProps['role'];
  colors: ThemeColors;
  onImagePress: ImagePressHandler;
  maxWidth: number;
}

/** A paragraph's text, with its pictures as blocks between the lines. */
export function TextRuns({ nodes, keyPrefix, style, role, colors, onImagePress, maxWidth }: TextRunsProps) {
  const blocks: ReactNode[] = [];
  let run: TipTapNode[] = [];

  const flushTextRun = () => {
    if (run.length === 0) return;
    const key = `${keyPrefix}-t${blocks.length}`;
    blocks.push(
      <Text key={key} style={style} {...(role && { role })}>
        {run.map((node, index) => renderInlineNode(node, `${key}-${index}`, colors, onImagePress, maxWidth))}
      </Text>,
    );
    run = [];
  };
  const walk = (children: readonly TipTapNode[]) => {
    for (const child of children) {
      if (isImageNode(child)) {
        flushTextRun();
        blocks.push(renderImageNode(child, `${keyPrefix}-i${blocks.length}`, onImagePress, maxWidth));
      } else if (child.type === 'paragraph' && childrenOf(child).some(isImageNode)) {
        walk(childrenOf(child));
      } else {
        run.push(child);
      }
    }
  };
  walk(nodes);
  flushTextRun();
  return blocks;
}
