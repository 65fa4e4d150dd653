import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '#/components/inputs/FormInput';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { hideKeyboard } from '#/platform/keyboard/keyboard';
import { beginGuestWorkspaces } from '#/shell/visibility/workspaceVisibility';
import { WorkspacePicker } from '#/shell/visibility/WorkspacePicker';
import { GUEST_OWNER } from '../../draft/guestProgress';
import { AuroraPage } from '../../kit/AuroraPage';
import { SectionTitle } from '../../kit/SectionTitle';
import { SlabButton } from '../type/SlabButton';
import { readWelcomeName, saveWelcomeName } from '../welcomeName';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

interface WelcomePersonalizeProps {
  /** Whose answers the name belongs to. */
  owner: string;
  onDone: () => void;
}

/** What to call the person, and what they want to see in the app. */
export function WelcomePersonalize({ owner, onDone }: WelcomePersonalizeProps) {
  const { t } = useLocalization();
  const { colors, themeShape } = useMobileTheme();
  const { guard } = useSubmitGuard();
  const [name, setName] = useState('');
  useEffect(() => {
    if (owner === GUEST_OWNER) beginGuestWorkspaces().catch(reportUnexpected);
    // What is typed meanwhile stays.
    readWelcomeName(owner).then(
      (kept) => setName((typed) => typed || kept),
      () => {},
    );
  }, [owner]);
  const done = () =>
    guard(async () => {
      hideKeyboard();
      // The questions ask for the name again if it couldn't be kept.
      await saveWelcomeName(name, owner).catch(reportUnexpected);
      onDone();
    });
  return (
    <AuroraPage>
      <View style={styles.page}>
        <SectionTitle
          title={t('What shall we **call you**?')}
          subtitle={t('Everybody can find you by it. A first name or a nickname is enough.')}
        />
        <FormInput
          label={t('Name')}
          value={name}
          onChangeText={setName}
          autoComplete="name"
          maxLength={60}
          returnKeyType="done"
          onSubmitEditing={() => void done()}
        />
        <View style={styles.picker}>
          <Text variant="h4">{t('Beside your training')}</Text>
          <WorkspacePicker offered="first" />
        </View>
        <View style={styles.room} />
        <SlabButton
          label={t('Continue')}
          colors={colors}
          radius={themeShape.radii.lg}
          onPress={() => void done()}
        />
      </View>
    </AuroraPage>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, width: '100%', maxWidth: 520, alignSelf: 'center', paddingTop: spacing.xl },
  picker: { marginTop: spacing['2xl'], gap: spacing.md },
  room: { flex: 1, minHeight: spacing.xl },
});
