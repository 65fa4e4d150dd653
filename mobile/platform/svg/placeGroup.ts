/** Where a group of a drawing lies, for `useAnimatedProps`: a, b, c, d, e and f of its matrix. */
export function placeGroup(matrix: readonly number[]): object {
  'worklet';
  return { matrix: [...matrix] };
}
