/** Something that its author has to mend. */
export interface ParseIssue {
  /** From 1. */
  line: number;
  message: string;
}

export interface Parsed<Value> {
  value: Value | null;
  errors: ParseIssue[];
}

interface Attribute {
  value: string;
  line: number;
}

interface MarkdownBlock {
  title: string;
  body: string;
  line: number;
  attributes: Map<string, Attribute>;
}

/** What stands under a heading. */
export interface MarkdownSection extends MarkdownBlock {
  items: MarkdownBlock[];
}

/** Any other "name: value" is part of the text. */
const ATTRIBUTE = /^(release|status|icon|link|action|tint|image|author|source|rating):(.*)$/;
const HEADING = /^(#+)\s*(.*)$/;

const createBlock = (title: string, line: number): MarkdownBlock => ({
  title,
  body: '',
  line,
  attributes: new Map(),
});

/** Splits a text into its "## " sections with their "### " items. What stands before the first is its head. */
export function splitSections(text: string) {
  const head = createBlock('', 1);
  const sections: MarkdownSection[] = [];
  const errors: ParseIssue[] = [];
  let block = head;
  for (const [index, written] of text.split(/\r?\n/).entries()) {
    const line = index + 1;
    const [, marks = '', title = ''] = HEADING.exec(written) ?? [];
    const [, name, value = ''] = ATTRIBUTE.exec(written) ?? [];
    const section = sections.at(-1);
    if (marks === '#') head.title = title.trim();
    else if (marks === '##') {
      block = { ...createBlock(title.trim(), line), items: [] } as MarkdownSection;
      sections.push(block as MarkdownSection);
    } else if (marks === '###' && section) {
      block = createBlock(title.trim(), line);
      section.items.push(block);
    } else if (marks)
      errors.push({ line, message: 'Only "# ", "## " and, below it, "### " headings are shown.' });
    else if (name) block.attributes.set(name, { value: value.trim(), line });
    else block.body += `${written}\n`;
  }
  for (const one of [head, ...sections, ...sections.flatMap(({ items }) => items)])
    one.body = one.body.trim();
  return { head, sections, errors };
}

/** An empty one counts as none. */
export const attributeOf = ({ attributes }: MarkdownBlock, name: string): string | null =>
  attributes.get(name)?.value || null;

export const byLine = (one: ParseIssue, other: ParseIssue) => one.line - other.line;
