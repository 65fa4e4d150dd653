import type { TipTapNode } from '@corvanta/shared/src/text/rich-text/tipTapNode';
import { Editor } from '@tiptap/core';
import { Image } from '@tiptap/extension-image';
import { StarterKit } from '@tiptap/starter-kit';
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import {
  EDIT_PAUSE_MS,
  RICH_TEXT_COMMANDS,
  type RichTextCommand,
  type RichTextEditorProps,
  styleOf,
} from './richTextEditorProps';

/** Text with headings, lists and pictures, written in the page itself. */
export function RichTextEditor({
  ref,
  document: initial,
  label,
  placeholder,
  colors,
  onActiveChange,
  onEdit,
}: RichTextEditorProps) {
  const place = useRef<HTMLDivElement>(null);
  const editor = useRef<Editor | null>(null);
  const tellActive = useEffectEvent((current: Editor) =>
    onActiveChange(RICH_TEXT_COMMANDS.filter((command) => current.isActive(command))),
  );
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const tellEdit = useEffectEvent(onEdit);
  const begin = useEffectEvent(
    (element: HTMLDivElement) =>
      new Editor({
        element,
        extensions: [StarterKit.configure({ link: { openOnClick: false } }), Image],
        content: initial,
        editorProps: { attributes: { role: 'textbox', 'aria-multiline': 'true', 'aria-label': label } },
        onTransaction: ({ editor: current }) => tellActive(current),
        onUpdate: ({ editor: current }) => {
          clearTimeout(pause.current);
          pause.current = setTimeout(() => tellEdit(current.getJSON() as TipTapNode), EDIT_PAUSE_MS);
        },
      }),
  );
  useEffect(() => {
    if (!place.current) return undefined;
    const opened = begin(place.current);
    editor.current = opened;
    return () => {
      clearTimeout(pause.current);
      editor.current = null;
      opened.destroy();
    };
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      toggle: (command) => {
        if (editor.current) TOGGLES[command](editor.current);
      },
      insertImage: (url) => void editor.current?.chain().focus().setImage({ src: url }).run(),
      readDocument: () =>
        editor.current
          ? Promise.resolve(editor.current.getJSON() as TipTapNode)
          : Promise.reject(new Error('The editor is still opening.')),
    }),
    [],
  );
  return (
    <>
      <style>{styleOf('.rich-text', colors) + hintOf(colors, placeholder)}</style>
      <div ref={place} className="rich-text" />
    </>
  );
}

const TOGGLES: Record<RichTextCommand, (editor: Editor) => boolean> = {
  bold: (editor) => editor.chain().focus().toggleBold().run(),
  italic: (editor) => editor.chain().focus().toggleItalic().run(),
  heading: (editor) => editor.chain().focus().toggleHeading({ level: 2 }).run(),
  bulletList: (editor) => editor.chain().focus().toggleBulletList().run(),
  orderedList: (editor) => editor.chain().focus().toggleOrderedList().run(),
  blockquote: (editor) => editor.chain().focus().toggleBlockquote().run(),
};

const hintOf = (colors: RichTextEditorProps['colors'], placeholder: string) => `
  .rich-text .tiptap > p:only-child:has(> br:only-child)::before {
    content: ${JSON.stringify(placeholder)}; float: left; height: 0; color: ${colors.placeholder}; pointer-events: none;
  }`;
