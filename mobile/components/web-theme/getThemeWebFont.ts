import { getThemeFont } from '../theme/getThemeFont';

interface WebFont {
  family: string;
  cssFamily: string;
  /** For the family parameter of a web font request. */
  googleParam: string;
  scale: number;
}

const WEB_FAMILIES: Readonly<Record<string, string>> = {
  'CV-Monoton': 'Monoton',
  'CV-Bangers': 'Bangers',
  'CV-Bungee': 'Bungee',
  'CV-BungeeShade': 'Bungee Shade',
  'CV-Creepster': 'Creepster',
  'CV-Limelight': 'Limelight',
  'CV-PermanentMarker': 'Permanent Marker',
  'CV-PirataOne': 'Pirata One',
  'CV-RubikDirt': 'Rubik Dirt',
  'CV-Rye': 'Rye',
  'CV-SpecialElite': 'Special Elite',
  'CV-Staatliches': 'Staatliches',
  'CV-Anton': 'Anton',
  'CV-Graduate': 'Graduate',
  'CV-Shojumaru': 'Shojumaru',
  'CV-Audiowide': 'Audiowide',
  'CV-BlackOpsOne': 'Black Ops One',
  'CV-Parisienne': 'Parisienne',
  'CV-Chewy': 'Chewy',
  'CV-AbrilFatface': 'Abril Fatface',
  'CV-DynaPuff': 'DynaPuff',
  'CV-AmaticSC': 'Amatic SC',
  'CV-Pacifico': 'Pacifico',
  'CV-Syne': 'Syne',
};

/** The web font that replaces a theme's display font, or undefined for a theme in the app's own font. */
export function getThemeWebFont(colorTheme: string): WebFont | undefined {
  const font = getThemeFont(colorTheme);
  const family = font && WEB_FAMILIES[font.fontFamily];
  if (!family) return undefined;
  return {
    family,
    cssFamily: `'${family}', cursive`,
    googleParam: family.replaceAll(' ', '+'),
    scale: font.scale,
  };
}
