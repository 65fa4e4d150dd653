import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { INVITED_YOU_TITLE, invitePages } from '../invitePageSettings';
import { EditorField } from './EditorField';
import type { LinkSheetProps } from './linkSheetProps';

/** Points to somebody's page at the invitation service. */
export function InvitedYouEditorSheet({ link, onEdit, onSave }: LinkSheetProps) {
  const { t } = useLocalization();
  const [typed, setTyped] = useState(invitePages.invitedYouUsername(link.url) ?? '');
  const [isActive, setActive] = useState(link.isActive !== false);
  const isValid = invitePages.isValidInvitedYouUsername(invitePages.normalizeInvitedYouUsername(typed));
  const save = () =>
    onSave({
      ...link,
      linkType: 'external',
      title: INVITED_YOU_TITLE,
      subtitle: invitePages.invitedYouSubtitle(typed),
      url: invitePages.invitedYouUrl(typed),
      iconName: undefined,
      accentColor: undefined,
      promoCode: undefined,
      isActive,
    });
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <EditorField
        label={t('Your name there')}
        value={typed}
        maxLength={200}
        autoCapitalize="none"
        onChangeText={(text) => {
          setTyped(text);
          onEdit();
        }}
      />
      <SettingsSwitchRow
        paddingHorizontal={0}
        title={t('Show this link')}
        value={isActive}
        onValueChange={(isShown) => {
          setActive(isShown);
          onEdit();
        }}
      />
      <Button size="lg" title={t('Done')} disabled={!isValid} onPress={save} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
});
