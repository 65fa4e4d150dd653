import { prepareInstructionContent } from '@corvanta/shared/src/text/rich-text/prepareInstructionContent';
import type { TipTapMark, TipTapNode } from '@corvanta/shared/src/text/rich-text/tipTapNode';
import { useState } from 'react';
import { View } from 'react-native';
import { ThemedBackground } from '../background/ThemedBackground';
import { ImageZoomModal } from '../image-zoom/ImageZoomModal';
import { Button } from '../kit/Button';
import { Card } from '../kit/Card';
import { TipTapContentView } from '../rich-text/TipTapContentView';
import { Text } from '../type/Text';
import { spacing } from '../type/tokens';
import { samplePicture } from './samplePicture';

const text = (words: string, ...marks: TipTapMark[]): TipTapNode => ({ type: 'text', text: words, marks });
const node = (type: string, ...content: TipTapNode[]): TipTapNode => ({ type, content });
const item = (words: string) => node('listItem', node('paragraph', text(words)));
const cell = (words: string, type = 'tableCell') => node(type, node('paragraph', text(words)));

const DOCUMENT = node(
  'doc',
  { ...node('heading', text('Before your first week')), attrs: { level: 2 } },
  node(
    'paragraph',
    text('Warm up for '),
    text('eight minutes', { type: 'bold' }),
    text(' and keep two reps in reserve. Read '),
    text('how effort works', { type: 'link', attrs: { href: 'https://corvanta.example/effort' } }),
    text(' or set '),
    text('RPE 8', { type: 'code' }),
    text('.'),
  ),
  node('paragraph', text('Warning: Stop when a joint hurts.')),
  { ...node('heading', text('Your steps')), attrs: { level: 3 } },
  node('orderedList', item('Set the bar at hip height.'), item('Brace, then pull the bar to you.')),
  node('bulletList', item('Water'), item('A towel')),
  node(
    'paragraph',
    text('The view from the top:'),
    { type: 'image', attrs: { src: samplePicture('#c2d6d0'), alt: 'A hill under a low sun' } },
    text('Worth the climb.'),
  ),
  node('blockquote', node('paragraph', text('Slow is smooth, and smooth is fast.', { type: 'italic' }))),
  node(
    'table',
    node('tableRow', cell('Week', 'tableHeader'), cell('Sets', 'tableHeader'), cell('Effort', 'tableHeader')),
    node('tableRow', cell('1'), cell('3 × 8'), cell('RPE 7')),
    node('tableRow', cell('2'), cell('4 × 8'), cell('RPE 8')),
    node('tableRow', cell('3'), cell('4 × 6'), cell('')),
  ),
  node('horizontalRule'),
  node('codeBlock', text('bench 80 kg × 8 @ 8\nrow   70 kg × 10')),
);

const Document = () => (
  <Card>
    <TipTapContentView content={prepareInstructionContent(structuredClone(DOCUMENT))} />
  </Card>
);

const Background = () => (
  <View style={{ height: 640 }}>
    <ThemedBackground style={{ padding: spacing.lg }}>
      <Text variant="h1">Appearance</Text>
      <Text color="textSecondary">Content stands on the theme’s own ground.</Text>
    </ThemedBackground>
  </View>
);

const PICTURES = ['#c2d6d0', '#e8c9b0', '#35506b'].map((sky) => ({
  uri: samplePicture(sky),
  alt: `A hill, ${sky}`,
}));

function Pictures() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button title="Open three pictures" variant="secondary" onPress={() => setOpen(true)} />
      <ImageZoomModal
        image={PICTURES[1] ?? null}
        images={PICTURES}
        visible={isOpen}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

export const DOCUMENTS = { Document, Pictures, Background };
