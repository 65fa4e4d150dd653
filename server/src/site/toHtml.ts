/** Text as a part of a page, or of an attribute in double quotes. */
export const escapeHtml = (text: string) =>
  text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/"/g, '&quot;');

const inline = (text: string) =>
  escapeHtml(text)
    .replace(/`([^`]+)`/g, '<code>$1</code>')
    .replace(/\*\*([^*]+)\*\*/g, '<strong>$1</strong>')
    .replace(/https:\/\/[^\s)]+[^\s).]/g, '<a href="$&">$&</a>');

const toAnchor = (title: string) =>
  title
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

const cells = (line: string, tag: 'td' | 'th') =>
  line
    .split('|')
    .slice(1, -1)
    .map((cell) => `<${tag}>${inline(cell.trim())}</${tag}>`)
    .join('');

/** The little of Markdown that our own pages are written in: headings, paragraphs, lists and tables. */
export const toHtml = (markdown: string): string =>
  markdown
    .trim()
    .split(/\n{2,}/)
    .map((block) => {
      const [, marks, title = '', anchor] = /^(#+) (.*?)(?: \{#([\w-]+)\})?$/.exec(block) ?? [];
      if (marks) {
        // Links lead to a page's parts by their English titles.
        const id = marks === '##' ? ` id="${anchor ?? toAnchor(title)}"` : '';
        return `<h${marks.length}${id}>${inline(title)}</h${marks.length}>`;
      }
      const lines = block.split('\n');
      if (block.startsWith('- ')) {
        return `<ul>${lines.map((line) => `<li>${inline(line.slice(2))}</li>`).join('')}</ul>`;
      }
      if (block.startsWith('|')) {
        const [head = '', , ...rows] = lines;
        const body = rows.map((row) => `<tr>${cells(row, 'td')}</tr>`).join('');
        return `<table><tr>${cells(head, 'th')}</tr>${body}</table>`;
      }
      return `<p>${inline(lines.join(' '))}</p>`;
    })
    .join('\n');
