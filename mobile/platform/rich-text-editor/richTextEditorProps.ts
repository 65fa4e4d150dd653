import type { TipTapNode } from '@corvanta/shared/src/text/rich-text/tipTapNode';
import type { Ref } from 'react';

/** What a toolbar can do with the chosen text. */
export const RICH_TEXT_COMMANDS = [
  'bold',
  'italic',
  'heading',
  'bulletList',
  'orderedList',
  'blockquote',
] as const;
export type RichTextCommand = (typeof RICH_TEXT_COMMANDS)[number];

/** Somebody who has stopped typing for so long pauses. */
export const EDIT_PAUSE_MS = 300;

export interface RichTextEditorHandle {
  /** Switches a look on or off. */
  toggle: (command: RichTextCommand) => void;
  insertImage: (url: string) => void;
  /** Rejects while the editor is still opening. */
  readDocument: () => Promise<TipTapNode>;
}

export interface RichTextEditorProps {
  ref?: Ref<RichTextEditorHandle>;
  /** To begin with. Later ones are ignored. */
  document: TipTapNode;
  label: string;
  placeholder: string;
  colors: { text: string; placeholder: string; background: string; link: string };
  /** The looks that the chosen text has. */
  onActiveChange: (active: readonly RichTextCommand[]) => void;
  /** Called with the document when somebody pauses, so that it can be kept. */
  onEdit: (document: TipTapNode) => void;
}

/** How the text looks in the element that the selector `place` finds. */
export const styleOf = (place: string, colors: RichTextEditorProps['colors']) => `
  ${place} .tiptap { min-height: 220px; padding: 4px 16px; outline: none; color: ${colors.text}; font: 16px/1.55 Inter, sans-serif; }
  ${place} a { color: ${colors.link}; }
  ${place} img { max-width: 100%; border-radius: 12px; }
  ${place} h2 { font-size: 22px; line-height: 1.3; }
  ${place} blockquote { margin: 0; padding-left: 12px; border-left: 3px solid ${colors.placeholder}; }`;
