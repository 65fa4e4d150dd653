/** Phones take the matrix as it is, and browsers as a transform. */
export function placeGroup(matrix: readonly number[]): object {
  'worklet';
  return { transform: [...matrix] };
}
