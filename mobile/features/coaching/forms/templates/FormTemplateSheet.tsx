import type { CoachingFormTemplate } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import {
  COACHING_FORM_LIMITS,
  type CoachingFormKind,
} from '@corvanta/shared/src/coaching/forms/coachingForms';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { FormInput } from '#/components/inputs/FormInput';
import { SegmentedControl } from '#/components/inputs/SegmentedControl';
import { Button } from '#/components/kit/Button';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { SheetPart, TextAction } from '../../client-profile/SheetParts';
import { DraftConflictNotice } from '../../drafts/DraftConflictNotice';
import { FormNotice, NoticeButton } from '../FormControls';
import type { FormSession, FormSessionState } from '../useFormSession';
import { BlockEditor } from './BlockEditor';
import { FORM_KINDS } from './formKinds.table';
import { FormPreview } from './FormPreview';
import { blockEdits, type OpenedTemplate, useTemplateEditor } from './useTemplateEditor';

interface FormTemplateSheetProps {
  session: FormSessionState<OpenedTemplate>;
  accountId: string;
  onSaved: (template: CoachingFormTemplate) => void;
}

/** Writes a questionnaire, and lets the coach try it out. */
export function FormTemplateSheet(props: FormTemplateSheetProps) {
  const { t } = useLocalization();
  const { session: state } = props;
  // It still stands there while the sheet slides away.
  const [shown, setShown] = useState(state.session);
  if (state.session && state.session !== shown) setShown(state.session);
  return (
    <BottomSheet
      visible={state.open}
      onClose={state.close}
      title={shown?.data.saved ? t('Edit questionnaire') : t('New questionnaire')}
      showCloseButton
      keyboardAvoiding
    >
      {shown && <Editor key={shown.visit} {...props} shown={shown} />}
    </BottomSheet>
  );
}

interface SheetEditorProps extends FormTemplateSheetProps {
  shown: FormSession<OpenedTemplate>;
}

function Editor({ session, accountId, onSaved, shown }: SheetEditorProps) {
  const { t } = useLocalization();
  const [isTrying, setTrying] = useState(false);
  const [openBlock, setOpenBlock] = useState<string | null>(null);
  const editor = useTemplateEditor({
    opened: shown.data,
    accountId,
    isLive: session.session?.visit === shown.visit,
    onDirty: session.setDirty,
    onKnown: session.keep,
    onSaved: (template) => {
      session.end();
      onSaved(template);
    },
  });
  const { content, change, changeBlock, isBusy } = editor;
  const { blocks } = content;
  const toggle = useCallback((id: string) => setOpenBlock((open) => (open === id ? null : id)), []);
  const move = useCallback((id: string, by: -1 | 1) => change(blockEdits.move(id, by)), [change]);
  const remove = useCallback(
    (id: string) => change((form) => ({ blocks: form.blocks.filter((block) => block.id !== id) })),
    [change],
  );
  const add = (kind: CoachingFormKind) => setOpenBlock(editor.addBlock(kind));
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <SegmentedControl
        items={[
          { value: 'write', label: t('Write') },
          { value: 'try', label: t('Try it out') },
        ]}
        value={isTrying ? 'try' : 'write'}
        onChange={(value) => setTrying(value === 'try')}
      />
      {isTrying ? (
        <FormPreview blocks={blocks} />
      ) : (
        <>
          <FormInput
            label={t('Name')}
            placeholder={t('Weekly look back')}
            maxLength={COACHING_FORM_LIMITS.name}
            value={content.name}
            onChangeText={(name) => change(() => ({ name }))}
          />
          <SheetPart title={t('Questions')}>
            {blocks.map((block, place) => (
              <BlockEditor
                key={block.id}
                block={block}
                number={place + 1}
                isLast={place === blocks.length - 1}
                isOpen={block.id === openBlock}
                onToggle={toggle}
                onChange={changeBlock}
                onMove={move}
                onRemove={remove}
              />
            ))}
            {blocks.length < COACHING_FORM_LIMITS.blocks ? (
              <View style={styles.kinds}>
                <Text variant="label" color="textSecondary" style={styles.add}>
                  {t('Add')}
                </Text>
                {FORM_KINDS.map(({ kind, label, icon }) => (
                  <Chip
                    key={kind}
                    icon={icon}
                    label={t(label)}
                    accessibilityLabel={t('Add: {kind}', { kind: label })}
                    onPress={() => add(kind)}
                  />
                ))}
              </View>
            ) : (
              <Text color="textSecondary">{t('A form holds up to 30 questions.')}</Text>
            )}
          </SheetPart>
          <View>
            <SettingsSwitchRow
              title={t('For new clients')}
              description={t('Everybody who begins with you gets it by themselves.')}
              value={content.isOnboarding}
              onValueChange={(isOnboarding) => change(() => ({ isOnboarding }))}
              paddingHorizontal={0}
            />
          </View>
          <FormInput
            label={t('A note for yourself')}
            placeholder={t('Optional')}
            multiline
            numberOfLines={2}
            maxLength={COACHING_FORM_LIMITS.description}
            value={content.description ?? ''}
            onChangeText={(description) => change(() => ({ description }))}
          />
        </>
      )}
      {editor.conflict && (
        <DraftConflictNotice
          message={t('This questionnaire has changed somewhere else since you opened it.')}
          onKeep={() => void editor.reload(false)}
          onLoad={() => void editor.reload(true)}
        />
      )}
      {editor.error && !editor.conflict && (
        <FormNotice
          actions={
            editor.isUnconfirmed && (
              <NoticeButton
                title={t('Look whether it was saved')}
                loading={isBusy}
                onPress={() => editor.reload(false)}
              />
            )
          }
        >
          {editor.error}
        </FormNotice>
      )}
      <Button
        size="lg"
        title={t('Save')}
        loading={isBusy}
        disabled={!editor.isDirty || editor.conflict}
        onPress={editor.save}
      />
      {editor.isDirty && (
        <View style={styles.discard}>
          <TextAction
            label={t('Discard changes')}
            onPress={() => {
              editor.discard();
              session.end();
            }}
          />
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: spacing.lg, padding: spacing.lg, paddingBottom: spacing.xl },
  kinds: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  add: { width: '100%' },
  discard: { alignItems: 'center' },
});
