import { useLocalization } from '#/lib/localization/useLocalization';
import { CodeInput } from './CodeInput';
import { FormMessage } from './FormMessage';
import { TypingLight } from './TypingLight';
import type { CodeForm } from './useCodeForm';

export function CodeFields({ form }: { form: CodeForm }) {
  const { t } = useLocalization();
  return (
    <>
      <TypingLight text={form.code}>
        <CodeInput
          label={t('Code')}
          value={form.code}
          refusal={form.refusal}
          onChangeText={form.setCode}
          onComplete={(typed) => void form.submit(typed)}
          onSubmitEditing={() => void form.submit()}
        />
      </TypingLight>
      <FormMessage notice={form.notice} />
    </>
  );
}
