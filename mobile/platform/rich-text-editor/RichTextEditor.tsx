import { RichText, TenTapStartKit, useBridgeState, useEditorBridge } from '@10play/tentap-editor';
import type { TipTapNode } from '@corvanta/shared/src/rich-text/tipTapNode';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { EDIT_PAUSE_MS, type RichTextCommand, type RichTextEditorProps } from './richTextEditorProps';

/**
 * Text with headings, lists and pictures. The phone writes it in a page of its own, which speaks the same documents. When
 * the system ends that page for want of memory, it opens anew with what was written.
 */
export function RichTextEditor({ document: initial, onEdit, ...props }: RichTextEditorProps) {
  const [page, setPage] = useState({ number: 1, document: initial });
  const written = useRef(initial);
  return (
    <EditorPage
      {...props}
      key={page.number}
      document={page.document}
      onEdit={(edited) => {
        written.current = edited;
        onEdit(edited);
      }}
      onGone={() => setPage(({ number }) => ({ number: number + 1, document: written.current }))}
    />
  );
}

function EditorPage({
  ref,
  document: initial,
  label,
  placeholder,
  colors,
  onActiveChange,
  onEdit,
  onGone,
}: RichTextEditorProps & { onGone: () => void }) {
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);
  const editor = useEditorBridge({
    initialContent: initial,
    bridgeExtensions: TenTapStartKit,
    avoidIosKeyboard: true,
    dynamicHeight: true,
    onChange: () => {
      clearTimeout(pause.current);
      pause.current = setTimeout(() => void tellEdit(), EDIT_PAUSE_MS);
    },
  });
  const tellEdit = async () => onEdit((await editor.getJSON()) as TipTapNode);
  const state = useBridgeState(editor);
  const { isReady, isBoldActive, isItalicActive, headingLevel } = state;
  const { isBulletListActive, isOrderedListActive, isBlockquoteActive } = state;

  const style = useEffectEvent(() => {
    editor.setPlaceholder(placeholder);
    editor.injectCSS(
      `body { background: ${colors.background}; } * { color: ${colors.text}; font-family: sans-serif; } a { color: ${colors.link}; }`,
      'theme',
    );
  });
  useEffect(() => {
    if (isReady) style();
  }, [isReady]);

  const tellActive = useEffectEvent(onActiveChange);
  useEffect(() => {
    const looks: Record<RichTextCommand, boolean> = {
      bold: isBoldActive,
      italic: isItalicActive,
      heading: headingLevel !== undefined,
      bulletList: isBulletListActive,
      orderedList: isOrderedListActive,
      blockquote: isBlockquoteActive,
    };
    tellActive((Object.keys(looks) as RichTextCommand[]).filter((command) => looks[command]));
  }, [
    headingLevel,
    isBlockquoteActive,
    isBoldActive,
    isBulletListActive,
    isItalicActive,
    isOrderedListActive,
  ]);

  useImperativeHandle(
    ref,
    () => ({
      toggle: (command) => {
        const toggles: Record<RichTextCommand, () => void> = {
          bold: editor.toggleBold,
          italic: editor.toggleItalic,
          heading: () => editor.toggleHeading(2),
          bulletList: editor.toggleBulletList,
          orderedList: editor.toggleOrderedList,
          blockquote: editor.toggleBlockquote,
        };
        toggles[command]();
      },
      insertImage: editor.setImage,
      readDocument: async () => {
        if (!isReady) throw new Error('The editor is still opening.');
        return (await editor.getJSON()) as TipTapNode;
      },
    }),
    [editor, isReady],
  );
  return <RichText editor={editor} accessibilityLabel={label} onRenderProcessGone={onGone} />;
}
