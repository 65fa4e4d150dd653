import { type PlaceholderOf, phraseFromData } from '@corvanta/shared/src/localization/phrase';
import { Fragment, type ReactNode } from 'react';
import { useLocalization } from './useLocalization';

interface SentenceProps<Source extends string> {
  text: Source;
  /** What is drawn in place of each placeholder. */
  parts: Record<PlaceholderOf<Source>, ReactNode>;
}

/** A translated text with links or other drawn things in it. Put it into a `Text`. */
export function Sentence<const Source extends string>({ text, parts }: SentenceProps<Source>) {
  const { t } = useLocalization();
  const drawn = new Map<string, ReactNode>(Object.entries(parts));
  // Every other piece is a placeholder's name.
  const translated = t(phraseFromData(text));
  const pieces = translated.split(/\{+(\w+)\}+/);
  return pieces.map((piece, index) => (
    <Fragment key={`${index} ${piece}`}>{index % 2 === 1 ? drawn.get(piece) : piece}</Fragment>
  ));
}
