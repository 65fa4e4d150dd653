import type { ReactNode } from 'react';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AttachmentComposer, type Composed } from '#/components/composer/AttachmentComposer';
import { readAttachment } from '#/components/composer/readAttachment';
import { Problem } from '#/components/feedback/Problem';
import { Button } from '#/components/kit/Button';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { PromptBuilderSheet } from './composer/PromptBuilderSheet';
import { type GenerationOptions, type GenerationResult, useWorkoutGeneration } from './useWorkoutGeneration';
import { WorkoutGeneratingState } from './WorkoutGeneratingState';

interface InlineWorkoutGeneratorProps extends GenerationOptions {
  initialPrompt?: string | undefined;
  /** What is offered below the field, such as suggestions. A pressed one takes the field. */
  renderBelow?: ((write: (prompt: string) => void) => ReactNode) | undefined;
  /** Draws the finished workout. */
  renderResult: (result: GenerationResult) => ReactNode;
}

const NOTHING: Composed = { text: '', attachments: [] };

/** Makes or changes a workout from words, photos and documents. */
export function InlineWorkoutGenerator({
  initialPrompt = '',
  renderBelow,
  renderResult,
  ...options
}: InlineWorkoutGeneratorProps) {
  const { t } = useLocalization();
  const { isEditing } = options;
  const { generate, isGenerating, error, result } = useWorkoutGeneration(options);
  const [composed, setComposed] = useState<Composed>({ ...NOTHING, text: initialPrompt });
  const [isBuilding, setBuilding] = useState(false);
  const [hasUnreadable, setUnreadable] = useState(false);

  const send = async () => {
    setUnreadable(false);
    try {
      const images = await Promise.all(composed.attachments.map(readAttachment));
      if (await generate(composed.text, false, [], images)) setComposed(NOTHING);
    } catch {
      setUnreadable(true);
    }
  };
  const problem = hasUnreadable ? t('The file could not be opened') : error;
  if (isGenerating) return <WorkoutGeneratingState kind={isEditing ? 'edit' : 'workout'} />;
  return (
    <View style={styles.generator}>
      {result && renderResult(result)}
      <AttachmentComposer
        {...composed}
        onChange={(change) => setComposed((now) => ({ ...now, ...change }))}
        onClear={() => setComposed(NOTHING)}
        icon="sparkles"
        placeholder={isEditing ? t('What should be different?') : t('Describe your workout')}
        clearLabel={t('Clear the description')}
      />
      {problem && <Problem>{problem}</Problem>}
      <View style={styles.buttons}>
        {!isEditing && (
          <Button
            variant="secondary"
            icon="options-outline"
            title={t('Choices')}
            onPress={() => setBuilding(true)}
          />
        )}
        <Button
          flex={1}
          variant={result ? 'secondary' : 'primary'}
          icon="sparkles"
          title={isEditing ? t('Change the workout') : t('Make the workout')}
          onPress={send}
        />
      </View>
      {renderBelow?.((text) => setComposed((now) => ({ ...now, text })))}
      <PromptBuilderSheet
        visible={isBuilding}
        onClose={() => setBuilding(false)}
        onBuilt={(text) => setComposed((now) => ({ ...now, text }))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  generator: { gap: spacing.lg },
  buttons: { flexDirection: 'row', gap: spacing.md },
});
