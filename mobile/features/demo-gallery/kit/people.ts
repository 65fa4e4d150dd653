/*
 * Keeps the gallery's example people under short keys, each with a name and the address of a
 * portrait. The addresses are put together once, when the module loads.
 */
import { MEDIA_BASE_URL } from '#/lib/content/contentHost';

/**
 * Takes the file's name without folder or ending. These names follow no common pattern, so they
 * can't be derived from `name`.
 */
const face = (file: string) => `${MEDIA_BASE_URL}/faces/${file}.webp`;

/** Nobody of them exists: wherever they stand, the page says that they are examples. */
export const PEOPLE = {
  mia: { name: 'Mia Torres', uri: face('mia.torres') },
  noah: { name: 'Noah Weber', uri: face('noahweber') },
  lena: { name: 'Lena Park', uri: face('lena_park') },
  omar: { name: 'Omar Haddad', uri: face('omar.h') },
  priya: { name: 'Priya Nair', uri: face('priya.lifts') },
  eddie: { name: 'Eddie Brandt', uri: face('big_eddie') },
  jonas: { name: 'Jonas Lind', uri: face('jonas_runs') },
  aisha: { name: 'Aisha Malik', uri: face('aisha.m') },
  tom: { name: 'Tom Fox', uri: face('tomfoxx') },
  sofia: { name: 'Sofia Rossi', uri: face('sofia.r') },
  kenji: { name: 'Kenji Tanaka', uri: face('kenji.t') },
  grace: { name: 'Grace Oh', uri: face('grace_oh') },
} as const;
