import type { TextStyle, ViewStyle } from 'react-native';

const STEP = 4;

const SIDES = {
  '': [''],
  x: ['Horizontal'],
  y: ['Vertical'],
  t: ['Top'],
  b: ['Bottom'],
  l: ['Left'],
  r: ['Right'],
} as const;

const RADII: Readonly<Record<string, number>> = {
  sm: 4,
  md: 6,
  lg: 8,
  xl: 12,
  '2xl': 16,
  full: 999,
  'cv-md': 12,
  'cv-lg': 16,
  'cv-xl': 20,
};

const TEXT_SIZES: Readonly<Record<string, number>> = { xs: 12, sm: 14, base: 16, lg: 18, xl: 20 };

const WORDS: Readonly<Record<string, ViewStyle>> = {
  'flex-1': { flex: 1 },
  'flex-row': { flexDirection: 'row' },
  'flex-wrap': { flexWrap: 'wrap' },
  'items-center': { alignItems: 'center' },
  'justify-center': { justifyContent: 'center' },
  'justify-between': { justifyContent: 'space-between' },
  'self-start': { alignSelf: 'flex-start' },
  'self-center': { alignSelf: 'center' },
  border: { borderWidth: 1 },
};

const known = new Map<string, ViewStyle & TextStyle>();

/** The style of a class string such as "px-4 py-1": spacing in steps of 4 points, radii, sizes and simple rows. */
export function utilityStyle(classes: string | undefined): (ViewStyle & TextStyle) | undefined {
  if (!classes) return undefined;
  const cached = known.get(classes);
  if (cached) return cached;
  const style = Object.assign({}, ...classes.trim().split(/\s+/).map(styleOfClass));
  known.set(classes, style);
  return style;
}

function styleOfClass(name: string): ViewStyle & TextStyle {
  const word = WORDS[name];
  if (word) return word;

  const [, key = '', value = ''] = /^(-?[a-z]+)-(.+)$/.exec(name) ?? [];
  const length = toLength(value);
  if (length !== undefined) {
    const spacing = spacingStyle(key, length);
    if (spacing) return spacing;
    if (key === 'gap') return { gap: length };
    if (key === 'h') return { height: length };
    if (key === 'w') return { width: length };
    if (key === 'rounded') return { borderRadius: length };
    if (key === 'text') return { fontSize: length };
  }
  const radius = RADII[value];
  if (key === 'rounded' && radius !== undefined) return { borderRadius: radius };
  const fontSize = TEXT_SIZES[value];
  if (key === 'text' && fontSize !== undefined) return { fontSize };
  throw new Error(`The class "${name}" is not one of the app's: write it as a style.`);
}

/** "4" is sixteen points, "[40px]" is forty. */
function toLength(value: string): number | undefined {
  const exact = /^\[(\d+(?:\.\d+)?)px\]$/.exec(value)?.[1];
  if (exact) return Number(exact);
  return /^\d+(\.5)?$/.test(value) ? Number(value) * STEP : undefined;
}

function spacingStyle(key: string, length: number): ViewStyle | undefined {
  const kind = key.startsWith('p') ? 'padding' : key.startsWith('m') ? 'margin' : undefined;
  const sides = Object.entries(SIDES).find(([side]) => side === key.slice(1))?.[1];
  if (!kind || !sides) return undefined;
  return Object.fromEntries(sides.map((side) => [kind + side, length]));
}
