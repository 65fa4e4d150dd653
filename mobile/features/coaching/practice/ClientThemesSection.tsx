import { updateCoachSettings } from '@corvanta/shared/src/api/client/updateCoachSettings.generated';
import type { CoachSettings } from '@corvanta/shared/src/coaching/practice/CoachSettings';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '#/components/kit/Button';
import { ListItem } from '#/components/kit/ListItem';
import { TileGrid } from '#/components/lists/TileGrid';
import { MenuSection } from '#/components/rows/MenuSection';
import { Section } from '#/components/rows/Section';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { COACH_THEME_OPTIONS, themeSettingsForSave } from '#/components/theme/coachThemes';
import { COLOR_THEMES } from '#/components/theme/themeCatalogue';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { ThemeShowcaseCard } from '#/features/settings/appearance/ThemeShowcaseCard';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SheetPart } from '../client-profile/SheetParts';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { useGetCoachSettings } from '../data/coachingReads';
import { RetryNotice } from '../data/RetryNotice';
import { SetupSkeleton } from './SetupSkeleton';
import { StartOption } from './StartOption';

/** The colours that clients may use. */
export function ClientThemesSection() {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetCoachSettings();
  const [isOpen, setOpen] = useState(false);
  const settings = data?.data;
  const heading = {
    title: t('Client themes'),
    detail: t('What your clients’ phone app looks like.'),
  };
  if (!settings) {
    return (
      <Section {...heading}>{error ? <RetryNotice onRetry={() => mutate()} /> : <SetupSkeleton />}</Section>
    );
  }
  const { allowedThemes, appTheme } = settings;
  const start = COACH_THEME_OPTIONS.find(({ id }) => id === appTheme);
  const count = allowedThemes.length;
  return (
    <Section {...heading}>
      <MenuSection margin="mx-0" marginBottom="mb-0">
        <ListItem
          icon="color-palette-outline"
          title={count === 0 ? t('Any theme') : count === 1 ? t('1 theme') : t('{count} themes', { count })}
          subtitle={
            start ? t('They start with {theme}', { theme: start.name }) : t('They start with their own')
          }
          showChevron
          onPress={() => setOpen(true)}
        />
      </MenuSection>
      <BottomSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={t('Client themes')}
        showCloseButton
        deferContent
      >
        <ThemePicker
          settings={settings}
          onSaved={(saved) => {
            void mutate({ ...data, data: saved }, { revalidate: false });
            setOpen(false);
          }}
        />
      </BottomSheet>
    </Section>
  );
}

interface ThemePickerProps {
  settings: CoachSettings;
  onSaved: (settings: CoachSettings) => void;
}

function ThemePicker({ settings, onSaved }: ThemePickerProps) {
  const { t } = useLocalization();
  const [chosen, setChosen] = useState<readonly string[]>(settings.allowedThemes);
  const [start, setStart] = useState(settings.appTheme);
  const { guard, isBusy } = useSubmitGuard();
  const offered =
    chosen.length > 0 ? COACH_THEME_OPTIONS.filter(({ id }) => chosen.includes(id)) : COLOR_THEMES;
  const toggle = (id: string) => {
    const others = chosen.filter((one) => one !== id);
    const next = others.length < chosen.length ? others : [...chosen, id];
    setChosen(next);
    if (start && next.length > 0 && !next.includes(start)) setStart(null);
  };
  const save = () =>
    guard(async () => {
      try {
        onSaved((await updateCoachSettings(themeSettingsForSave(chosen, start))).data);
        toast.success(t('Client themes saved'));
      } catch (failure) {
        toast.error(coachingErrorMessage(failure, t('Couldn’t save the themes. Try again.')));
      }
    });
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <SheetPart title={t('They start with')}>
        <View accessibilityRole="radiogroup">
          <StartOption label={t('Their own')} selected={start === null} onPress={() => setStart(null)} />
          {offered.map(({ id, name }) => (
            <StartOption
              key={id}
              label={t(name)}
              themeId={id}
              selected={id === start}
              onPress={() => setStart(id)}
            />
          ))}
        </View>
      </SheetPart>
      <SheetPart title={t('They choose from')}>
        <Text variant="bodySmall" color="textSecondary">
          {t('Choose none to leave it to them.')}
        </Text>
        <TileGrid leastWidth={100}>
          {COACH_THEME_OPTIONS.map((theme) => (
            <ThemeShowcaseCard
              key={theme.id}
              theme={theme}
              role="checkbox"
              selected={chosen.includes(theme.id)}
              onPress={() => toggle(theme.id)}
            />
          ))}
        </TileGrid>
      </SheetPart>
      <Button size="lg" title={t('Save')} loading={isBusy} onPress={save} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.xl, padding: spacing.lg, paddingBottom: spacing.xl },
});
