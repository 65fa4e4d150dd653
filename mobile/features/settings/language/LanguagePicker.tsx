import { requestLanguage } from '@corvanta/shared/src/api/client/requestLanguage.generated';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ChoiceRow } from '#/components/inputs/ChoiceRow';
import { ListItem } from '#/components/kit/ListItem';
import { MenuSection } from '#/components/rows/MenuSection';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import type { Locale } from '#/lib/localization/locales';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { LANGUAGE_NAMES, REQUESTABLE_LANGUAGES, SHIPPED_LANGUAGES } from './languages.table';
import { markLanguageRequested, readRequestedLanguages } from './requestedLanguages';

interface LanguagePickerProps {
  visible: boolean;
  onClose: () => void;
}

/** The languages that the app speaks, and those that it could learn. */
export function LanguagePicker({ visible, onClose }: LanguagePickerProps) {
  const { t, language, setLanguage } = useLocalization();
  const choose = async (code: Locale) => {
    onClose();
    await setLanguage(code).catch((failure: unknown) => {
      reportUnexpected(failure);
      toast.error(t('The language could not be loaded'), t('Please try again.'));
    });
  };
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('Language')} showCloseButton>
      <View style={styles.content}>
        <View role="radiogroup" accessibilityLabel={t('Language')} style={styles.choices}>
          {SHIPPED_LANGUAGES.map((code) => (
            <ChoiceRow
              key={code}
              label={LANGUAGE_NAMES[code]}
              selected={code === language}
              onPress={() => void choose(code)}
            />
          ))}
        </View>
        <RequestableLanguages />
      </View>
    </BottomSheet>
  );
}

type Language = (typeof REQUESTABLE_LANGUAGES)[number];

function RequestableLanguages() {
  const { t } = useLocalization();
  const { textTertiary } = useThemeColors();
  const [requested, setRequested] = useState<ReadonlySet<string>>(new Set());
  const [sending, setSending] = useState<string | null>(null);
  const [confirmed, setConfirmed] = useState<{ language: Language; alreadyRequested: boolean } | null>(null);
  useEffect(() => void readRequestedLanguages().then(setRequested), []);

  const request = async (language: Language) => {
    const { code: languageCode, englishName: languageName } = language;
    if (requested.has(languageCode)) {
      haptics.selection();
      return setConfirmed({ language, alreadyRequested: true });
    }
    setSending(languageCode);
    try {
      await requestLanguage({ languageCode, languageName, platform: 'android' });
      await markLanguageRequested(languageCode);
      setRequested(await readRequestedLanguages());
      haptics.success();
      setConfirmed({ language, alreadyRequested: false });
    } catch {
      haptics.error(); // the row offers it again
    } finally {
      setSending(null);
    }
  };
  const markOf = ({ code }: Language) => {
    if (code === sending) return <ActivityIndicator size="small" color={textTertiary} />;
    if (!requested.has(code)) return <Icon name="add" size={18} color="textTertiary" />;
    return (
      <Text variant="bodySmall" color="textTertiary">
        {t('Requested')}
      </Text>
    );
  };
  return (
    <MenuSection title={t('Ask for yours')} margin="mx-0" marginBottom="mb-0" dividerInset={spacing.lg}>
      {REQUESTABLE_LANGUAGES.map((language) => (
        <ListItem
          key={language.code}
          title={language.ownName}
          subtitle={confirmed?.language === language ? confirmationOf(confirmed.alreadyRequested) : undefined}
          disabled={sending !== null}
          right={markOf(language)}
          onPress={() => request(language)}
        />
      ))}
    </MenuSection>
  );

  function confirmationOf(alreadyRequested: boolean) {
    return alreadyRequested
      ? t('You have asked for it already.')
      : t('Thank you! The more people ask for it, the sooner it comes.');
  }
}

const styles = StyleSheet.create({
  content: { gap: spacing.xl, paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
  choices: { gap: spacing.sm },
});
