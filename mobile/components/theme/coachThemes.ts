import { COLOR_THEMES, DECORATIVE_THEMES, isValidColorTheme, type ThemeDefinition } from './themeCatalogue';

/** As a coach has saved it for their clients. */
export interface CoachThemeSettings {
  /** Empty or missing: any. */
  allowedThemes?: readonly unknown[] | null;
  /** What clients start on. */
  appTheme?: unknown;
}

export interface CoachThemePolicy {
  /** Null when the coach leaves it to the clients. */
  allowed: readonly string[] | null;
  defaultTheme: string | null;
}

/** What coaches choose from. Hidden themes are not among them. */
export const COACH_THEME_OPTIONS: readonly ThemeDefinition[] = [...COLOR_THEMES, ...DECORATIVE_THEMES];

const isOffered = (id: unknown): id is string => typeof id === 'string' && isValidColorTheme(id);

export function coachThemePolicy(settings: CoachThemeSettings | null | undefined): CoachThemePolicy {
  const allowed = (settings?.allowedThemes ?? []).filter(isOffered);
  const wanted = isOffered(settings?.appTheme) ? settings.appTheme : null;
  if (allowed.length === 0) return { allowed: null, defaultTheme: wanted };
  return { allowed, defaultTheme: allowed.find((id) => id === wanted) ?? allowed[0] ?? null };
}

export const isThemeAllowed = (theme: string, { allowed }: CoachThemePolicy): boolean =>
  allowed?.includes(theme) ?? true;

/** The theme that a client's app must change to, or null when the present one may stay. */
export function themeToApply(
  current: string,
  policy: CoachThemePolicy,
  appliesDefault: boolean,
): string | null {
  const { defaultTheme } = policy;
  if (appliesDefault && defaultTheme && defaultTheme !== current) return defaultTheme;
  return isThemeAllowed(current, policy) ? null : defaultTheme;
}

/** What a coach's choice is saved as: clients may always use the theme that they start on. */
export function themeSettingsForSave(selected: readonly unknown[], defaultTheme: unknown) {
  const chosen = new Set(selected.filter(isOffered));
  const appTheme = isOffered(defaultTheme) ? defaultTheme : null;
  if (chosen.size > 0 && appTheme) chosen.add(appTheme);
  return { allowedThemes: COACH_THEME_OPTIONS.map(({ id }) => id).filter((id) => chosen.has(id)), appTheme };
}
