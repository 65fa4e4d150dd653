/** What the coach says, by the clip's name. Each is spoken in both voices. */
export const PHRASES: Readonly<Record<string, string>> = {
  'interval-start': 'Go!',
  'interval-rest': 'Rest.',
  'interval-keep-going': 'Keep going!',
  'interval-complete': 'All done. Well done!',
};
