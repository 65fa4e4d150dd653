import { phrase } from '@corvanta/shared/src/localization/phrase';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { FormInput } from '#/components/inputs/FormInput';
import { Button } from '#/components/kit/Button';
import { Text } from '#/components/type/Text';
import { pageColumn, spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';

const IDEAS = [
  phrase('Read before bed'),
  phrase('Drink water'),
  phrase('Meditate 10 minutes'),
  phrase('Walk 10,000 steps'),
  phrase('Rate my sleep'),
];

/** A goal begins with what the person calls it. */
export function GoalNameStep({ onDone }: { onDone: (name: string) => void }) {
  const { t } = useLocalization();
  const navigation = useRootStackNavigation();
  const [text, setText] = useState('');
  const name = text.trim();
  const go = () => name && onDone(name);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      <Text variant="h2">{t('What do you want to do?')}</Text>
      <FormInput
        autoFocus
        value={text}
        onChangeText={setText}
        accessibilityLabel={t('Name of the goal')}
        placeholder={t('Read before bed')}
        returnKeyType="next"
        onSubmitEditing={go}
      />
      <View style={styles.ideas}>
        {IDEAS.map((idea) => (
          <Chip key={idea.source} label={t(idea)} onPress={() => onDone(t(idea))} />
        ))}
      </View>
      <Button size="lg" title={t('Continue')} disabled={!name} onPress={go} />
      <Button
        variant="outline"
        icon="albums-outline"
        title={t('Choose from all goals')}
        onPress={() => navigation.replace('GoalAdd')}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { ...pageColumn, gap: spacing.lg, paddingTop: spacing.lg, paddingBottom: spacing['3xl'] },
  ideas: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
