import { ScrollView, StyleSheet, View } from 'react-native';
import { useDraft } from '#/components/draft/useDraft';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { ColorPickerRow } from '#/components/pickers/ColorPickerRow';
import { SectionLabel } from '#/components/rows/SectionLabel';
import { spacing } from '#/components/type/tokens';
import { useSubmitGuard } from '#/hooks/useSubmitGuard';
import { useLocalization } from '#/lib/localization/useLocalization';
import { EditorField } from './EditorField';
import { LinkGroupField } from './LinkGroupField';
import { LinkPictureField } from './LinkPictureField';
import type { LinkSheetProps } from './linkSheetProps';
import { isEmptyLink, tidyLink } from './tidyLink';
import { useLinkPicture } from './useLinkPicture';

const ACCENT_COLORS = [
  '#7C6CF5',
  '#3B9DF5',
  '#26C6DA',
  '#2FBF71',
  '#FFBF00',
  '#FF6B4A',
  '#EC407A',
  '#8D6E63',
];

/** Points to a page elsewhere. */
export function LinkEditorSheet({ link, draftName, groupTitles, onEdit, onSave, onCancel }: LinkSheetProps) {
  const { t } = useLocalization();
  const { guard, isBusy } = useSubmitGuard();
  const { fields: draft, change } = useDraft(draftName, link);
  const picture = useLinkPicture(link, [1, 1], onEdit);

  const save = () =>
    guard(async () => {
      let pictured;
      try {
        pictured = await picture.whenSent();
      } catch {
        return; // whoever chose it has been told
      }
      const edited = { ...tidyLink({ ...draft, ...pictured }), linkType: 'external' } as const;
      if (isEmptyLink(link) && isEmptyLink(edited)) onCancel();
      else onSave(edited);
    });

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <View style={styles.top}>
          <LinkPictureField picture={picture} style={styles.picture} />
          <View style={styles.names}>
            <EditorField
              label={t('Title')}
              placeholder={t('My shop')}
              value={draft.title}
              maxLength={80}
              onChangeText={(title) => change({ title })}
            />
          </View>
        </View>
        <EditorField
          label={t('Address')}
          placeholder={t('example.com')}
          value={draft.url}
          maxLength={2000}
          autoCapitalize="none"
          keyboardType="url"
          onChangeText={(url) => change({ url })}
        />
        <EditorField
          label={t('A few words')}
          placeholder={t('What people find there')}
          value={draft.subtitle ?? ''}
          maxLength={120}
          onChangeText={(subtitle) => change({ subtitle })}
        />
        <EditorField
          label={t('Discount code')}
          placeholder={t('People copy it with one tap')}
          value={draft.promoCode ?? ''}
          maxLength={40}
          autoCapitalize="characters"
          onChangeText={(promoCode) => change({ promoCode })}
        />
        <LinkGroupField
          value={draft.groupTitle}
          groupTitles={groupTitles}
          onChange={(groupTitle) => change({ groupTitle })}
        />
        <View>
          <SectionLabel>{t('Color')}</SectionLabel>
          <ColorPickerRow
            colors={ACCENT_COLORS}
            value={draft.accentColor}
            // A second press takes the colour off again.
            onChange={(color) => change({ accentColor: color === draft.accentColor ? undefined : color })}
          />
        </View>
        <View>
          <SettingsSwitchRow
            paddingHorizontal={0}
            title={t('Open in the browser')}
            description={t('Otherwise it opens inside the app.')}
            value={draft.openMode === 'external'}
            onValueChange={(isOutside) => change({ openMode: isOutside ? 'external' : 'inApp' })}
          />
          <SettingsSwitchRow
            paddingHorizontal={0}
            title={t('Show this link')}
            value={draft.isActive !== false}
            onValueChange={(isActive) => change({ isActive })}
          />
        </View>
      </ScrollView>
      <View style={styles.done}>
        <Button size="lg" title={t('Done')} loading={isBusy} onPress={save} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.lg, paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
  done: { paddingHorizontal: spacing.lg, paddingVertical: spacing.md },
  top: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.md },
  picture: { width: 72, height: 72, borderRadius: 36 },
  names: { flex: 1 },
});
