/**
 * A record as a multipart form. Files go in as the platform's own form takes them: a `Blob` in the browser, a record
 * with `uri`, `name` and `type` on the phone. A list repeats its field's name; absent values are left out.
 */
export function buildFormData(fields: Record<string, unknown>) {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    for (const entry of Array.isArray(value) ? value : [value]) {
      if (entry !== undefined && entry !== null) form.append(name, toFormValue(entry));
    }
  }
  return form;
}

const isFile = (value: object) => value instanceof Blob || 'uri' in value;

function toFormValue(value: unknown) {
  if (typeof value !== 'object' || value === null) return String(value);
  return isFile(value) ? (value as Blob) : JSON.stringify(value);
}
