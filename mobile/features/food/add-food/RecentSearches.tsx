import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/inputs/Chip';
import { Section } from '#/components/rows/Section';
import { spacing } from '#/components/type/tokens';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useRecentSearches } from './useRecentSearches';

const MOST = 8;

/** Earlier searches to press. People can take out those that they don't want to see again. */
export function RecentSearches({ onSearch }: { onSearch: (text: string) => void }) {
  const { t } = useLocalization();
  const { searches, remove, clear } = useRecentSearches();
  const [isEditing, setEditing] = useState(false);
  if (searches.length === 0) return null;
  return (
    <Section
      title={t('Searched lately')}
      action={isEditing ? t('Done') : t('Edit')}
      actionLabel={isEditing ? undefined : t('Edit searches')}
      onAction={() => setEditing(!isEditing)}
    >
      <View style={styles.chips}>
        {(isEditing ? searches : searches.slice(0, MOST)).map((search) => (
          <Chip
            key={search}
            label={search}
            {...(isEditing && { icon: 'close', accessibilityLabel: t('Remove {name}', { name: search }) })}
            onPress={() => (isEditing ? remove(search) : onSearch(search))}
          />
        ))}
        {isEditing && (
          <Chip
            icon="trash-outline"
            label={t('Clear all')}
            onPress={() => {
              setEditing(false);
              return clear();
            }}
          />
        )}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
