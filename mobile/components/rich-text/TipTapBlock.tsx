import { readListItem } from '@corvanta/shared/src/text/rich-text/findTypedLists';
import { type TipTapNode, childrenOf, textOf } from '@corvanta/shared/src/text/rich-text/tipTapNode';
import { clamp } from '@corvanta/shared/src/utils/clamp';
import { type ReactNode, createElement } from 'react';
import { ScrollView, StyleSheet, Text, type TextStyle, View } from 'react-native';
import type { ThemeColors } from '../theme/themeTypes';
import { useMobileTheme } from '../theme/useMobileTheme';
import { themeFontStyle } from '../type/themeFontStyle';
import { typography, spacing } from '../type/tokens';
import { useDocumentEmbeds } from './documentEmbeds';
import { getStringAttr, isImageNode } from './nodeAttributes';
import { type ImagePressHandler, renderImageNode } from './renderInlineNode';
import { StepNumberBadge } from './StepNumberBadge';
import { TextRuns } from './TextRuns';
import { TipTapTable } from './TipTapTable';

export interface BlockProps {
  node: TipTapNode;
  keyPrefix: string;
  colors: ThemeColors;
  /** For paragraphs of another size. */
  textStyle?: TextStyle | undefined;
  onImagePress: ImagePressHandler;
  maxWidth: number;
}

const INLINE = new Set(['text', 'hardBreak']);

/** One block of a document. A block that the app does not know shows what it holds. */
export function TipTapBlock(props: BlockProps): ReactNode {
  const { node, keyPrefix, colors, onImagePress, maxWidth } = props;
  if (isImageNode(node)) return renderImageNode(node, keyPrefix, onImagePress, maxWidth);
  switch (node.type) {
    case 'paragraph':
      return <Paragraph {...props} />;
    case 'heading':
      return <Heading {...props} />;
    case 'bulletList':
    case 'orderedList':
      return <List {...props} />;
    case 'blockquote':
      return (
        <View style={[styles.quote, { borderColor: colors.primary }]}>
          <BlockFlow {...props} />
        </View>
      );
    case 'codeBlock':
      return <CodeBlock {...props} />;
    case 'horizontalRule':
      return <View role="separator" style={[styles.rule, { backgroundColor: colors.borderLight }]} />;
    case 'table':
      return <TipTapTable table={node} colors={colors} maxWidth={maxWidth} />;
    case 'mealPlanEmbed':
    case 'recipeEmbed':
      return <Embed {...props} />;
    default:
      return childrenOf(node).some(({ type }) => INLINE.has(type)) ? (
        <Paragraph {...props} />
      ) : (
        <Blocks {...props} />
      );
  }
}

/** The room that each block leaves below itself. */
const BLOCK_GAP = 12;

/** The blocks of a document or a quotation. The last one leaves no room below it. */
export const BlockFlow = (props: BlockProps) => (
  <View style={styles.flow}>
    <Blocks {...props} />
  </View>
);

const Blocks = ({ node, keyPrefix, ...props }: BlockProps) =>
  childrenOf(node).map((child, index) => {
    const key = `${keyPrefix}-${index}`;
    return <TipTapBlock key={key} node={child} keyPrefix={key} {...props} />;
  });

/** A paragraph that was typed with a number in front is a step. */
function Paragraph({ node, textStyle, ...props }: BlockProps) {
  const inline = childrenOf(node);
  if (inline.length === 0) return <View style={styles.blankLine} />;
  const step = readListItem(inline, { bullets: false });
  const text = <TextRuns nodes={step?.inline ?? inline} style={[styles.paragraph, textStyle]} {...props} />;
  if (!step) return <View>{text}</View>;
  return (
    <ItemRow marker={<StepNumberBadge label={String(step.number)} colors={props.colors} />}>{text}</ItemRow>
  );
}

const HEADINGS = [typography.h2, typography.h3, typography.h4, typography.label] as const;

function Heading({ node, colors, ...props }: BlockProps) {
  const { themeFont } = useMobileTheme();
  const level = Number(node.attrs?.level) || 1;
  const size = HEADINGS[clamp(level, 1, HEADINGS.length) - 1] ?? typography.label;
  return (
    <TextRuns
      nodes={childrenOf(node)}
      role="heading"
      style={[size, themeFontStyle(themeFont, 'heading', size.fontSize ?? 14), styles.heading]}
      colors={{ ...colors, textSecondary: colors.text }}
      {...props}
    />
  );
}

function List({ node, ...props }: BlockProps) {
  const start = Number(node.attrs?.start) || 1;
  return (
    <View role="list">
      {childrenOf(node).map((item, index) => {
        const key = `${props.keyPrefix}-${index}`;
        const marker =
          node.type === 'orderedList' ? (
            <StepNumberBadge label={String(start + index)} colors={props.colors} />
          ) : (
            <View style={[styles.bullet, { backgroundColor: props.colors.primary }]} />
          );
        return (
          <ItemRow key={key} marker={marker} isListItem>
            <Blocks {...props} node={item} keyPrefix={key} />
          </ItemRow>
        );
      })}
    </View>
  );
}

interface ItemRowProps {
  marker: ReactNode;
  isListItem?: boolean;
  children: ReactNode;
}

const ItemRow = ({ marker, isListItem = false, children }: ItemRowProps) => (
  <View {...(isListItem && { role: 'listitem' })} style={styles.item}>
    <View style={styles.marker}>{marker}</View>
    <View style={styles.itemContent}>{children}</View>
  </View>
);

const CodeBlock = ({ node, colors }: BlockProps) => (
  <ScrollView
    horizontal
    style={[styles.code, { backgroundColor: colors.surface }]}
    contentContainerStyle={styles.codeContent}
  >
    <Text style={[styles.codeText, { color: colors.text }]}>{childrenOf(node).map(textOf).join('')}</Text>
  </ScrollView>
);

/** Draws nothing if the node names no record, or if no feature draws its kind. */
function Embed({ node }: BlockProps) {
  const { mealPlanEmbed, recipeEmbed } = useDocumentEmbeds();
  const id = getStringAttr(node.attrs, ['id', 'mealPlanId']);
  const slug = getStringAttr(node.attrs, ['slug']);
  if (node.type === 'mealPlanEmbed' && mealPlanEmbed && id) return createElement(mealPlanEmbed, { id });
  if (node.type === 'recipeEmbed' && recipeEmbed && slug) return createElement(recipeEmbed, { slug });
  return null;
}

const styles = StyleSheet.create({
  flow: { marginBottom: -BLOCK_GAP },
  paragraph: { ...typography.bodyLarge, lineHeight: 24, marginBottom: BLOCK_GAP },
  blankLine: { height: 8 },
  heading: { marginTop: spacing.md, marginBottom: spacing.sm },
  quote: { borderLeftWidth: 3, paddingLeft: spacing.lg, marginBottom: BLOCK_GAP },
  rule: { height: 1, marginTop: spacing.sm, marginBottom: spacing.lg },
  item: { flexDirection: 'row', gap: spacing.md },
  marker: { width: 24, alignItems: 'center' },
  itemContent: { flex: 1 },
  bullet: { width: 6, height: 6, borderRadius: 3, marginTop: spacing.sm },
  code: { flexGrow: 0, borderRadius: 12, marginBottom: BLOCK_GAP },
  codeContent: { padding: spacing.md },
  codeText: { fontFamily: 'monospace', fontSize: 13, lineHeight: 20 },
});
