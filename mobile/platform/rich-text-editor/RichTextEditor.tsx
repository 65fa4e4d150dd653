import {
  CoreBridge,
  PlaceholderBridge,
  RichText,
  TenTapStartKit,
  useBridgeState,
  useEditorBridge,
} from '@10play/tentap-editor';
import { restoreDocumentForWeb, setAsideForEditor } from '@corvanta/shared/src/text/rich-text/setAside';
import type { TipTapNode } from '@corvanta/shared/src/text/rich-text/tipTapNode';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import {
  EDIT_PAUSE_MS,
  type RichTextCommand,
  type RichTextEditorProps,
  styleOf,
} from './richTextEditorProps';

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
  const [{ editable, aside }] = useState(() => setAsideForEditor(initial, ['horizontalRule', 'codeBlock']));
  const [bridgeExtensions] = useState(() => extensionsOf(colors, placeholder));
  const editor = useEditorBridge({
    initialContent: editable,
    bridgeExtensions,
    avoidIosKeyboard: true,
    dynamicHeight: true,
    onChange: () => {
      clearTimeout(pause.current);
      pause.current = setTimeout(() => void tellEdit(), EDIT_PAUSE_MS);
    },
  });
  const read = async () => restoreDocumentForWeb((await editor.getJSON()) as TipTapNode, aside);
  const tellEdit = async () => onEdit(await read());
  const state = useBridgeState(editor);
  const { isReady, isBoldActive, isItalicActive, headingLevel } = state;
  const { isBulletListActive, isOrderedListActive, isBlockquoteActive } = state;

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
      // The page first tells that it is ready when something changes in it.
      readDocument: () => (isReady ? read() : Promise.resolve(initial)),
    }),
    // oxlint-disable-next-line react/exhaustive-deps -- all is new with `editor`
    [editor, isReady],
  );
  return (
    <RichText
      editor={editor}
      accessibilityLabel={label}
      onRenderProcessGone={onGone}
      style={{ backgroundColor: colors.background }}
    />
  );
}

/** With how the page looks: it can't be told before it is ready. */
const extensionsOf = (colors: RichTextEditorProps['colors'], placeholder: string) => [
  ...TenTapStartKit,
  CoreBridge.configureCSS(`
    body { background: ${colors.background}; } ${styleOf(PLACE, colors)}
    ${PLACE} .is-editor-empty:first-child::before { color: ${colors.placeholder}; }`),
  // The library puts this between apostrophes.
  PlaceholderBridge.configureExtension({ placeholder: placeholder.replaceAll("'", '’') }),
];

/** Outweighs the page's own rules. */
const PLACE = '#root div.dynamic-height';
