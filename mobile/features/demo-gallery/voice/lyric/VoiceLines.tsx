/*
 * Sets a line as separate words, so that each can arrive and change its ink alone. The user's
 * words are large and grow lighter with age, while the app's are small and come in one after the
 * other. Both hand their whole text to readAs on the outer view.
 */
import { StyleSheet, View } from 'react-native';
import { readAs } from '#/platform/accessibility/readAs';
import {
  HANDED_OVER_TONE,
  LYRIC_MAX_LINES,
  LYRIC_TYPE,
  LYRIC_WORD_GAP,
  QUIET_MAX_LINES,
  QUIET_STAGGER_MS,
  QUIET_TYPE,
  QUIET_WORD_GAP,
  splitHint,
  toneForAge,
  WORD_RISE,
  wordsOf,
} from './lyricType';
import { Word } from './Word';

/** What somebody says. The newest words stay in sight, and the oldest lines go out at the top. */
export function LyricLine({ text, handedOver }: { text: string; handedOver: boolean }) {
  // The index is the key, so the earlier words stay mounted as the line grows and only new ones
  // arrive. Of four words the last has age 0 and ink 1, and the first has age 3 and ink 0.66.
  const words = wordsOf(text);
  // The window is at most 3 * 40 = 120 high and holds its content at the end, so what is too much
  // is cut off at the top.
  return (
    <View {...readAs(text)} style={[styles.window, { maxHeight: LYRIC_MAX_LINES * LYRIC_TYPE.lineHeight }]}>
      <View style={styles.words}>
        {words.map((word, index) => (
          <Word
            key={index}
            text={word}
            type={LYRIC_TYPE}
            color="text"
            gap={LYRIC_WORD_GAP}
            ink={handedOver ? HANDED_OVER_TONE : toneForAge(words.length - 1 - index)}
            floor={0.25}
            rise={WORD_RISE}
          />
        ))}
      </View>
    </View>
  );
}

interface QuietLineProps {
  kind: 'hint' | 'assistant' | 'notice' | 'error' | 'status';
  text: string;
  /** It is whole already: nothing arrives any more. */
  settled: boolean;
}

/** What the app says, word by word for the eyes and in one piece for the ears. */
export function QuietLine({ kind, text, settled }: QuietLineProps) {
  // "Say add water" becomes "Say" and "add water". A hint of one word has no lead.
  const { lead, body } = kind === 'hint' ? splitHint(text) : { lead: '', body: text };
  const ink = kind === 'error' ? 'error' : 'textSecondary';
  // Without a lead the text begins with a space, which wordsOf drops. The test for a lead keeps
  // other lines from starting in the tertiary colour.
  const words = wordsOf(`${lead} ${body}`).map((word, index) => ({
    word,
    color: lead && index === 0 ? 'textTertiary' : ink,
  }));
  // The third word waits 2 * 45 = 90 ms. When the line settles, the delay falls to 0 and Word
  // starts its arrival at once, so none is still waiting while the line leaves.
  return (
    <View
      {...readAs(text)}
      aria-live="polite"
      style={[styles.quiet, { maxHeight: QUIET_MAX_LINES * QUIET_TYPE.lineHeight }]}
    >
      {words.map(({ word, color }, index) => (
        <Word
          key={index}
          text={word}
          type={QUIET_TYPE}
          color={color}
          gap={QUIET_WORD_GAP}
          ink={1}
          floor={0}
          rise={0.6 * WORD_RISE}
          delay={settled ? 0 : index * QUIET_STAGGER_MS}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden', justifyContent: 'flex-end' },
  words: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 0 },
  quiet: { flexDirection: 'row', flexWrap: 'wrap', overflow: 'hidden' },
});
