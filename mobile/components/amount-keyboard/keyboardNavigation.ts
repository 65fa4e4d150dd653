/** A field that next and previous lead to. */
export interface KeyboardField {
  inputId: string;
  /** The fields of one exercise. */
  groupId?: string | undefined;
  /** Earlier registrations are lower. */
  registrationOrder: number;
  measurementCode: string;
  groupOrder?: number | undefined;
  setNumber?: number | undefined;
  fieldOrder?: number | undefined;
}

/** The fields as a person goes through them: card by card, set by set, column by column. */
export function getKeyboardNavigationFields<Field extends KeyboardField>(fields: readonly Field[]): Field[] {
  const buckets = new Map<string, { first: number; codes: string[] }>();
  for (const field of fields) {
    const key = bucketOf(field);
    const bucket = buckets.get(key) ?? { first: Infinity, codes: [] };
    buckets.set(key, bucket);
    bucket.first = Math.min(bucket.first, field.registrationOrder);
    if (!bucket.codes.includes(field.measurementCode)) bucket.codes.push(field.measurementCode);
  }
  const placed = fields.map((field) => {
    const { first = 0, codes = [] } = buckets.get(bucketOf(field)) ?? {};
    const place = [
      finite(field.groupOrder) ?? first,
      first,
      finite(field.setNumber) ?? Infinity,
      finite(field.fieldOrder) ?? codes.indexOf(field.measurementCode),
      field.registrationOrder,
    ];
    return { field, place };
  });
  return placed.sort((a, b) => comparePlaces(a.place, b.place)).map(({ field }) => field);
}

const bucketOf = ({ groupId, inputId }: KeyboardField) => (groupId ? `group:${groupId}` : `field:${inputId}`);

const finite = (value: number | undefined) => (Number.isFinite(value) ? value : undefined);

function comparePlaces(a: readonly number[], b: readonly number[]): number {
  const at = a.findIndex((value, index) => value !== b[index]);
  return at < 0 ? 0 : (a[at] ?? 0) - (b[at] ?? 0);
}
