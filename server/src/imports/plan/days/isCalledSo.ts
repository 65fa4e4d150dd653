const ANY =
  /^(?:workout|day|session|routine|training|rutina|d[ií]a|sesi[oó]n|entreno|entrenamiento|the|your)s?$/;

/** "Workout A" is called "A", and "push" isn't "push B". */
export function isCalledSo(head: string, title: string): boolean {
  const [one, other] = [head, title].map((text) =>
    (text.toLowerCase().match(/[\p{L}\d]+/gu) ?? []).filter((word) => !ANY.test(word)),
  );
  return other !== undefined && other.length > 0 && other.every((word) => one?.includes(word));
}
