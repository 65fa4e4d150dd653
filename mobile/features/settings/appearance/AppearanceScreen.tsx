import { phrase, type Phrase } from '@corvanta/shared/src/localization/phrase';
import { useEffect } from 'react';
import { View } from 'react-native';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { TileGrid } from '#/components/lists/TileGrid';
import { COACH_THEME_OPTIONS, isThemeAllowed } from '#/components/theme/coachThemes';
import {
  COLOR_THEMES,
  DECORATIVE_THEMES,
  SECRET_THEMES,
  type ThemeDefinition,
} from '#/components/theme/themeCatalogue';
import type { DarkVariant, ThemeMode } from '#/components/theme/themeTypes';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { toast } from '#/components/toast/toast';
import { MODE_TEXTS } from '#/features/hidden-modes/modeTexts.table';
import { useSecretModes } from '#/features/hidden-modes/secretModes';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SettingsGroup } from '../SettingsGroup';
import { SettingsPage } from '../SettingsPage';
import { commitThemeSelection } from './commitThemeSelection';
import { themeLimits } from './themeLimits';
import { ThemeShowcaseCard } from './ThemeShowcaseCard';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

const MODES: { value: ThemeMode; label: Phrase }[] = [
  { value: 'system', label: phrase('Automatic') },
  { value: 'light', label: phrase('Light', 'theme') },
  { value: 'dark', label: phrase('Dark') },
];

const DARK_VARIANTS: { value: DarkVariant; label: Phrase }[] = [
  { value: 'dark', label: phrase('Soft') },
  { value: 'oled', label: phrase('Black') },
];

/** How the app looks. Every choice shows at once, on this page too. */
export function AppearanceScreen() {
  const { t } = useLocalization();
  const theme = useMobileTheme();
  const { loadDecorativeFonts } = theme;
  const { policy } = themeLimits.use();
  // Each theme's card is written in its letters. Without a connection they stay in the app's own.
  useEffect(() => void loadDecorativeFonts().catch(reportUnexpected), [loadDecorativeFonts]);
  return (
    <SettingsPage title={t('Appearance')}>
      <SettingsGroup title={t('Light or dark')}>
        <SegmentedControl
          items={MODES.map((mode) => ({ ...mode, label: t(mode.label) }))}
          value={theme.themeMode}
          onChange={(mode) => theme.setThemeMode(mode as ThemeMode)}
        />
      </SettingsGroup>
      {theme.isDark && (
        <SettingsGroup title={t('The dark')}>
          <SegmentedControl
            items={DARK_VARIANTS.map((variant) => ({ ...variant, label: t(variant.label) }))}
            value={theme.darkTheme}
            onChange={(variant) => theme.setDarkTheme(variant as DarkVariant)}
          />
        </SettingsGroup>
      )}
      {policy?.allowed ? (
        <SettingsGroup title={t('Colours from your coach')}>
          <ThemeCardGrid themes={COACH_THEME_OPTIONS.filter(({ id }) => isThemeAllowed(id, policy))} />
        </SettingsGroup>
      ) : (
        <>
          <SettingsGroup title={t('Colours')}>
            <ThemeCardGrid themes={COLOR_THEMES} />
          </SettingsGroup>
          <SettingsGroup title={t('With letters of their own')}>
            <ThemeCardGrid themes={DECORATIVE_THEMES} />
          </SettingsGroup>
          <SecretThemeSection />
        </>
      )}
    </SettingsPage>
  );
}

/** Only people who have found a hidden mode know that there are more. */
function SecretThemeSection() {
  const { hasLoaded, isOn } = useSecretModes();
  const themes = SECRET_THEMES.filter(({ unlockedBy }) => isOn(unlockedBy));
  if (!hasLoaded || themes.length === 0) return null;
  return (
    <SettingsGroup title={`${MODE_TEXTS.themes} 🤫`}>
      <ThemeCardGrid themes={themes} />
    </SettingsGroup>
  );
}

function ThemeCardGrid({ themes }: { themes: readonly ThemeDefinition[] }) {
  const { t } = useLocalization();
  const theme = useMobileTheme();
  const choose = async (id: string) => {
    try {
      await commitThemeSelection(id, theme);
    } catch (failure) {
      reportUnexpected(failure);
      toast.error(t('The letters of this theme could not be loaded'), t('Please try again.'));
    }
  };
  return (
    <View role="radiogroup">
      <TileGrid leastWidth={100}>
        {themes.map((one) => (
          <ThemeShowcaseCard
            key={one.id}
            theme={one}
            selected={one.id === theme.colorTheme}
            onPress={() => void choose(one.id)}
          />
        ))}
      </TileGrid>
    </View>
  );
}
