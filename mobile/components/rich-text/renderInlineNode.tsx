import { type TipTapNode, childrenOf } from '@corvanta/shared/src/text/rich-text/tipTapNode';
import { Fragment, type ReactNode } from 'react';
import { Text } from 'react-native';
import { LinkText } from '#/platform/links/LinkText';
import { isShownPicture } from '../image/isShownPicture';
import type { ThemeColors } from '../theme/themeTypes';
import { markStyle } from './markStyle';
import { type DocumentImage, getDocumentImage, getIntrinsicWidth, isImageNode } from './nodeAttributes';
import { TipTapImage } from './TipTapImage';
import { toOpenableAddress } from '@corvanta/shared/src/utils/toOpenableAddress';

export type ImagePressHandler = ((image: DocumentImage) => void) | undefined;

/** A run of text, a line break or a picture. What the app does not know shows its text. */
export function renderInlineNode(
  node: TipTapNode,
  key: string,
  colors: ThemeColors,
  onImagePress: ImagePressHandler,
  maxWidth: number,
): ReactNode {
  if (isImageNode(node)) return renderImageNode(node, key, onImagePress, maxWidth);
  if (node.type === 'hardBreak') return <Text key={key}>{'\n'}</Text>;
  if (node.type !== 'text') {
    const children = childrenOf(node).map((child, index) =>
      renderInlineNode(child, `${key}-inline-${index}`, colors, onImagePress, maxWidth),
    );
    return children.length > 0 ? <Fragment key={key}>{children}</Fragment> : null;
  }

  const marks = Array.isArray(node.marks) ? node.marks : [];
  const style = [{ color: colors.textSecondary }, ...marks.map((mark) => markStyle(mark, colors))];
  const href = toOpenableAddress(marks.find(({ type }) => type === 'link')?.attrs?.href);
  if (!href) {
    return (
      <Text key={key} style={style}>
        {node.text ?? ''}
      </Text>
    );
  }
  return (
    <LinkText key={key} href={href} style={style}>
      {node.text ?? ''}
    </LinkText>
  );
}

export function renderImageNode(
  node: TipTapNode,
  key: string,
  onImagePress: ImagePressHandler,
  maxWidth: number,
): ReactNode {
  const image = getDocumentImage(node);
  if (!image || !isShownPicture(image.uri)) return null;
  return (
    <TipTapImage
      key={key}
      image={image}
      maxWidth={maxWidth}
      intrinsicWidth={getIntrinsicWidth(node)}
      onImagePress={onImagePress}
    />
  );
}
