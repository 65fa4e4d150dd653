/** The sign that parts the fields of the first line: people's spreadsheets write semicolons where commas are decimal. */
function findDelimiter(text: string): string {
  const firstLine = text.slice(0, text.search(/[\r\n]|$/)).replaceAll(/"[^"]*"/g, '');
  const countOf = (sign: string) => firstLine.split(sign).length;
  return [',', ';', '\t'].reduce((best, sign) => (countOf(sign) > countOf(best) ? sign : best));
}

/**
 * The lines of a CSV text one by one, so that a long file can be read with pauses. Quoted fields may hold anything. Blank
 * lines are left out, unless somebody counts them.
 */
export function* readCsvLines(file: string, keepsBlank = false): Generator<string[], undefined> {
  const text = file.replace(/^\uFEFF/, '');
  const delimiter = findDelimiter(text);
  const endOfField = new RegExp(`[${delimiter}\\r\\n]`, 'g');
  let position = 0;
  let fields: string[] = [];
  while (position <= text.length) {
    let field = '';
    if (text[position] === '"') {
      position += 1;
      for (;;) {
        const quote = text.indexOf('"', position);
        if (quote < 0) {
          field += text.slice(position);
          position = text.length;
          break;
        }
        field += text.slice(position, quote);
        position = quote + 1;
        if (text[position] !== '"') break;
        field += '"'; // two quotes stand for one
        position += 1;
      }
    }
    endOfField.lastIndex = position;
    const end = endOfField.exec(text)?.index ?? text.length;
    fields.push(field + text.slice(position, end));
    position = end + 1;
    if (text[end] === delimiter) continue;
    if (keepsBlank || fields.length > 1 || fields[0] !== '') yield fields;
    fields = [];
    if (text[end] === '\r' && text[position] === '\n') position += 1;
  }
}

/** Each line after the first, by the names of its columns. Missing values are empty. */
export function* readCsv(text: string): Generator<Record<string, string>> {
  const lines = readCsvLines(text);
  const columns = lines.next().value;
  if (!columns) return;
  for (const fields of lines) {
    yield Object.fromEntries(columns.map((column, index) => [column, fields[index] ?? '']));
  }
}
