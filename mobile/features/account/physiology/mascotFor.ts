/** Which of the two mascots accompanies a person. */
export const mascotFor = (gender: string | null | undefined): 'ziv' | 'pinky' =>
  gender?.toLowerCase() === 'female' ? 'pinky' : 'ziv';
