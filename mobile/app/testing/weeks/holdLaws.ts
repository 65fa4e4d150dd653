/** What a sight must show, each law under the sentence that says it. */
export type Laws<Sight> = Readonly<Record<string, (sight: Sight) => boolean>>;

/** Throws the law that isn't kept. */
export function holdLaws<Sight>(laws: Laws<Sight>, sight: Sight): void {
  const broken = Object.entries(laws).find(([, holds]) => !holds(sight));
  if (broken) throw new Error(`${broken[0]}: not so at ${JSON.stringify(sight)}`);
}

/** Lives through something, and tells what came before a law that wasn't kept. */
export function liveByLaws(who: string, story: readonly string[], live: () => void): void {
  try {
    live();
  } catch (failure) {
    const { message } = failure as Error;
    throw new Error(`${who}: ${message}\n${story.slice(-40).join('\n')}`, { cause: failure });
  }
}
