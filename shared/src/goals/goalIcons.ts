import { type Phrase, phrase } from '../localization/phrase.ts';

/** The colours that people give their goals. */
export const GOAL_COLORS: readonly string[] = [
  '#7C6CF5',
  '#3B9DF5',
  '#2FBF71',
  '#FFBF00',
  '#FF6B4A',
  '#EC407A',
  '#26C6DA',
  '#A06CD5',
  '#F5B700',
  '#5C6BC0',
  '#66BB6A',
  '#EF5350',
  '#8D6E63',
  '#FF8A65',
];

const words = (text: string) => text.split(' ');

export const GOAL_GLYPH_GROUPS: readonly { label: Phrase; glyphs: readonly string[] }[] = [
  {
    label: phrase('Fitness'),
    glyphs: words(
      'barbell fitness walk bicycle football basketball tennisball body bonfire flame trophy medal',
    ),
  },
  {
    label: phrase('Health'),
    glyphs: words('water moon bed medkit heart pulse leaf nutrition restaurant cafe egg fish'),
  },
  {
    label: phrase('Mind'),
    glyphs: words(
      'happy sparkles sunny flower musical-notes headset book create journal bulb infinite planet',
    ),
  },
  {
    label: phrase('Life'),
    glyphs: words('briefcase cash card time alarm calendar checkmark-done list language school home people'),
  },
  {
    label: phrase('Fun', 'games and sweets'),
    glyphs: words(
      'game-controller paw camera color-palette rocket star diamond gift beer wine pizza ice-cream',
    ),
  },
];

export const GOAL_EMOJIS: readonly string[] = words(
  '💧 🏃 🧘 📚 🥗 😴 🔥 💪 🧠 ☀️ 🎯 ⭐ 🚭 🙏 💊 🎸 ✍️ 🥦 🚶 🏋️ 🧊 🌱',
);

/** The icon sets that are searched. */
export const ICON_SETS = [
  'noto',
  'fluent-emoji-flat',
  'solar',
  'fluent',
  'logos',
  'material-symbols',
] as const;

/** By set, what tells the styles of one icon apart. All others have skin tones. */
const STYLE_ENDINGS: readonly (readonly [set: string, ending: RegExp])[] = [
  ['material-symbols:', /-(?:outline-rounded|outline-sharp|outline|rounded|sharp)$/],
  ['solar:', /-(?:bold-duotone|line-duotone|linear|outline|broken|bold)$/],
  ['fluent:', /-\d+-(?:filled|regular|light|color)$/],
  ['', /-(?:medium-light|medium-dark|medium|light|dark)(?:-skin-tone)?$/],
];

/** Keeps the first style of each icon. */
export function dedupeIcons(names: readonly string[]): string[] {
  const kept = new Map<string, string>();
  for (const name of names) {
    const ending = STYLE_ENDINGS.find(([set]) => name.startsWith(set))?.[1] ?? /$/;
    const key = name.replace(ending, '');
    if (!kept.has(key)) kept.set(key, name);
  }
  return [...kept.values()];
}

/** A set's icon as a path. Names come with other people's goals, so anything else than a name is refused. */
export function iconPath(name: string | null | undefined): string | null {
  const parts = /^([a-z0-9]+(?:-[a-z0-9]+)*):([a-z0-9]+(?:-[a-z0-9]+)*)$/.exec(name ?? '');
  return parts ? `${parts[1]}/${parts[2]}.svg` : null;
}
