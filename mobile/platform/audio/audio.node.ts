const played: unknown[] = [];

export const openTrainingAudio = async () => {};

export async function playSound(file: unknown) {
  played.push(file);
}

/** For tests: what was heard since the last call. */
export const takePlayedSounds = () => played.splice(0);
