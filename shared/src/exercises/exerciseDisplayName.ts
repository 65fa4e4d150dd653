/** The name to show: not every record has one, and some repeat their code in its place. */
export function resolveExerciseDisplayName(
  name: string | null | undefined,
  code: string | null | undefined,
  fallback: string,
): string {
  const shown = name?.trim();
  return shown && !isExerciseCodeFallbackName(name, code) ? shown : fallback;
}

export function isExerciseCodeFallbackName(
  name: string | null | undefined,
  code: string | null | undefined,
): boolean {
  const shown = name?.trim();
  return Boolean(shown) && shown === code?.trim();
}
