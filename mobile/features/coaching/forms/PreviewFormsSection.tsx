import { StyleSheet } from 'react-native';
import { Card } from '#/components/kit/Card';
import { Section } from '#/components/rows/Section';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useCoachingAccountId } from '../data/coachingAccount';
import { useCoachClientForms } from './formReads';
import { formStatusLine } from './formWording';

interface PreviewFormsProps {
  clientId: string;
  /** The client's. */
  today: string;
}

/** The questions that a client finds in their app. */
export function PreviewFormsSection({ clientId, today }: PreviewFormsProps) {
  const { t, language } = useLocalization();
  const forms = useCoachClientForms(useCoachingAccountId(), clientId).data?.data;
  if (!forms?.length) return null;
  return (
    <Section title={t('Questions')}>
      {forms.map((form) => (
        <Card key={form.id} padding="p-3" style={styles.form}>
          <Text variant="label">{form.name}</Text>
          <Text variant="bodySmall" color="textSecondary">
            {t(formStatusLine(form, today, 'coach', language))}
          </Text>
        </Card>
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({ form: { gap: spacing.xs } });
