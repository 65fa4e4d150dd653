/**
 * The name under which a spoken exercise name is stored, or null for a code that leads elsewhere: codes may come from
 * other people's workouts.
 */
export function exerciseNameFile(exerciseCode: string): string | null {
  const key = sanitizeExerciseCode(exerciseCode);
  return key === '' || key.split('/').includes('..') ? null : `${key.replaceAll('/', '-')}-name.m4a`;
}

export const sanitizeExerciseCode = (exerciseCode: string) =>
  exerciseCode
    .trim()
    .toUpperCase()
    .replaceAll('\\', '/')
    .replaceAll(/[^A-Z0-9./-]/g, '-')
    .replaceAll('--', '-')
    .replaceAll(/^[/-]+|[/-]+$/g, '');
