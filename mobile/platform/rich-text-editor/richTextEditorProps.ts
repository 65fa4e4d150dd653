import type { TipTapNode } from '@corvanta/shared/src/rich-text/tipTapNode';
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
