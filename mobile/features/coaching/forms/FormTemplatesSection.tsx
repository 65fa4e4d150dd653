import { getCoachingFormTemplate } from '@corvanta/shared/src/api/client/getCoachingFormTemplate.generated';
import type { CoachingFormTemplate } from '@corvanta/shared/src/coaching/forms/CoachingForm';
import { READY_FORMS } from '@corvanta/shared/src/coaching/forms/readyForms.table';
import { toFormContent } from '@corvanta/shared/src/coaching/forms/toFormContent';
import { useState, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Problem } from '#/components/feedback/Problem';
import { Bone } from '#/components/kit/Bone';
import { Card } from '#/components/kit/Card';
import { ListItem } from '#/components/kit/ListItem';
import { SheetMenu } from '#/components/menu/SheetMenu';
import { AddButton } from '#/components/press/AddButton';
import { MenuSection } from '#/components/rows/MenuSection';
import { Section } from '#/components/rows/Section';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { toast } from '#/components/toast/toast';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { createUuidV4 } from '#/lib/ids/recordIds';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useCoachingAccountId } from '../data/coachingAccount';
import { coachingErrorMessage } from '#/lib/client/coachingErrorMessage';
import { RetryNotice } from '../data/RetryNotice';
import { useExistingPage } from '../data/useExistingPage';
import { coachDrafts } from '../drafts/coachDrafts';
import { FormPager, FormRowAction } from './FormControls';
import { coachingFormHeaders, useCoachFormTemplates, useRefreshCoachingForms } from './formReads';
import { questionCount } from './formWording';
import { TemplateSearch } from './TemplateSearch';
import { useDelayedSearch } from './useDelayedSearch';
import { useFormSession } from './useFormSession';
import { FormPreview } from './templates/FormPreview';
import { FormTemplateSheet } from './templates/FormTemplateSheet';
import { readTemplateDraft } from './templates/templateDraft';
import { NEW_DRAFT, type OpenedTemplate, openNewTemplate, openTemplate } from './templates/useTemplateEditor';
import { useTemplateArchive } from './templates/useTemplateArchive';

/** The questionnaires of the coach who is signed in. */
export function FormTemplatesSection() {
  const accountId = useCoachingAccountId();
  return accountId && <FormTemplates key={accountId} accountId={accountId} />;
}

const NEW = 'new';

const hasNewDraft = () => readTemplateDraft(coachDrafts.getSnapshot()[NEW_DRAFT]) !== null;

function FormTemplates({ accountId }: { accountId: string }) {
  const { t } = useLocalization();
  const describeError = (failure: unknown) =>
    coachingErrorMessage(failure, t('That didn’t work. Try again.'));
  const [{ archived, page }, setPaging] = useState({ archived: false, page: 1 });
  const [previewed, setPreviewed] = useState<CoachingFormTemplate | null>(null);
  const [isPreviewing, setPreviewing] = useState(false);
  const { typed, setTyped, search } = useDelayedSearch();
  const templates = useCoachFormTemplates(accountId, { archived, search, page });
  useExistingPage({
    page,
    pages: templates.data?.pagination?.totalPages,
    forget: () => templates.mutate(undefined, { revalidate: false }),
    onPage: (next) => setPaging({ archived, page: next }),
  });
  const session = useFormSession<OpenedTemplate>(describeError);
  const refresh = useRefreshCoachingForms(accountId);
  const archive = useTemplateArchive({ accountId, describeError, onChanged: () => void refresh() });
  const shown = templates.data?.data;
  const lastPage = templates.data?.pagination?.totalPages ?? 1;
  // The list isn't drawn again with each letter that is typed into the sheet.
  const hasBegun = useSyncExternalStore(coachDrafts.subscribe, hasNewDraft);
  const held = session.dirty ? (session.session?.id ?? null) : null;

  const begin = (opened: OpenedTemplate) =>
    session.start(NEW, async () => {
      await coachDrafts.whenRead();
      return opened;
    });
  const [isChoosing, setChoosing] = useState(false);
  const openNew = () => (held === NEW ? session.resume() : held === null && begin(openNewTemplate()));
  const readyForms = READY_FORMS.map((ready) => ({
    title: t(ready.name),
    subtitle: t(ready.description),
    onPress: () => begin(openNewTemplate(toFormContent(ready, t, createUuidV4))),
  }));
  /** What was begun goes on. Otherwise there is a choice of ready-made ones each time. */
  const chooseNew = () => (held === NEW || hasBegun ? openNew() : setChoosing(true));
  const edit = ({ id }: CoachingFormTemplate) =>
    held === id
      ? session.resume()
      : session.start(id, async () => {
          await coachDrafts.whenRead();
          const { data } = await getCoachingFormTemplate(id, coachingFormHeaders(accountId));
          return openTemplate(data);
        });
  const preview = (template: CoachingFormTemplate) => {
    setPreviewed(template);
    setPreviewing(true);
  };

  return (
    <Section
      title={archived ? t('Archived questionnaires') : t('Questionnaires')}
      detail={t('Ask before you plan, and ask again as you go.')}
      action={
        <AddButton
          accessibilityLabel={hasBegun ? t('Finish your new questionnaire') : t('New questionnaire')}
          disabled={held !== null && held !== NEW}
          onPress={chooseNew}
        />
      }
    >
      {!shown && templates.error && (
        <RetryNotice
          message={t('The questionnaires could not be loaded')}
          onRetry={() => templates.mutate()}
        />
      )}
      {!shown && !templates.error && <Bone height={112} borderRadius={20} />}
      <TemplateSearch
        typed={typed}
        lastPage={lastPage}
        onChange={(text) => {
          setTyped(text);
          setPaging({ archived, page: 1 });
        }}
      />
      {hasBegun && !session.open && (
        <Card padding="p-4" onPress={openNew}>
          <Text variant="label">{t('Finish your new questionnaire')}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {t('Not saved yet')}
          </Text>
        </Card>
      )}
      {shown?.length === 0 && search && <Text color="textTertiary">{t('Nothing found')}</Text>}
      {shown?.length === 0 && !search && !archived && !hasBegun && (
        <MenuSection margin="mx-0">
          {readyForms.map((ready) => (
            <ListItem key={ready.title} icon="document-text-outline" showChevron {...ready} />
          ))}
          <ListItem icon="add" title={t('Write your own')} showChevron onPress={openNew} />
        </MenuSection>
      )}
      {shown?.length === 0 && !search && archived && (
        <Text color="textTertiary">{t('Nothing archived')}</Text>
      )}
      {shown?.map((template) => {
        const { id, name, blocks, isOnboarding, description, archivedAt } = template;
        const isHeld = held === id;
        const isChanging = archive.busyId === id;
        const archiveError = archive.rowError?.id === id ? archive.rowError : null;
        const problem =
          archiveError?.message ?? (session.openError?.id === id ? session.openError.message : null);
        const count = questionCount(blocks);
        return (
          <Card key={id} padding="p-4" hasButtons style={styles.template}>
            <Text variant="h4">{name}</Text>
            <Text variant="bodySmall" color="textSecondary">
              {isOnboarding ? t('{count} · New clients get this', { count }) : t(count)}
            </Text>
            {description && (
              <Text variant="bodySmall" numberOfLines={2}>
                {description}
              </Text>
            )}
            <View style={styles.actions}>
              <FormRowAction
                label={t('Preview')}
                accessibilityLabel={t('Preview form: {name}', { name })}
                onPress={() => preview(template)}
              />
              {archivedAt ? (
                <FormRowAction
                  label={isChanging ? t('Restoring') : t('Restore')}
                  accessibilityLabel={t('Restore form: {name}', { name })}
                  disabled={archive.busyId !== null}
                  onPress={() => archive.setArchived(template, false)}
                />
              ) : (
                <>
                  <FormRowAction
                    label={session.openingId === id ? t('Opening') : isHeld ? t('Finish editing') : t('Edit')}
                    accessibilityLabel={t('Edit form: {name}', { name })}
                    disabled={(held !== null && !isHeld) || session.openingId !== null}
                    onPress={() => edit(template)}
                  />
                  <FormRowAction
                    label={isChanging ? t('Archiving') : t('Archive')}
                    accessibilityLabel={t('Archive form: {name}', { name })}
                    disabled={isHeld || archive.busyId !== null}
                    onPress={() => archive.setArchived(template, true)}
                  />
                </>
              )}
            </View>
            {problem && <Problem variant="bodySmall">{problem}</Problem>}
            {archiveError?.conflict && (
              <FormRowAction
                label={t('Reload forms')}
                onPress={() => {
                  archive.clearRowError();
                  void refresh();
                }}
              />
            )}
          </Card>
        );
      })}
      <FormPager page={page} lastPage={lastPage} onPage={(next) => setPaging({ archived, page: next })} />
      <FormRowAction
        label={archived ? t('Back to your questionnaires') : t('Show archived questionnaires')}
        onPress={() => setPaging({ archived: !archived, page: 1 })}
      />
      <SheetMenu
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        title={t('New questionnaire')}
        items={[
          ...readyForms.map(
            ({ title, onPress }) => ({ icon: 'document-text-outline', title, onPress }) as const,
          ),
          { icon: 'add', title: t('Write your own'), onPress: openNew },
        ]}
      />
      <FormTemplateSheet
        session={session}
        accountId={accountId}
        onSaved={({ name }) => {
          toast.success(t('{name} is saved', { name }));
          void refresh();
        }}
      />
      <BottomSheet
        visible={isPreviewing}
        onClose={() => setPreviewing(false)}
        title={previewed?.name ?? ''}
        showCloseButton
        keyboardAvoiding
      >
        {previewed && (
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.preview}>
            <FormPreview key={previewed.id} blocks={previewed.blocks} />
          </ScrollView>
        )}
      </BottomSheet>
    </Section>
  );
}

const styles = StyleSheet.create({
  template: { gap: spacing.xs },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.lg },
  preview: { gap: spacing.xl, padding: spacing.lg, paddingBottom: spacing.xl },
});
