import { StyleSheet, View } from 'react-native';
import { withAlpha } from '#/components/aurora/auroraColors';
import { WORKSPACES } from '#/components/aurora/auroraPages';
import { useLocalization } from '#/lib/localization/useLocalization';

/** Which chapter this is, as one bar for each. */
export function ChapterRail({ index, isDark }: { index: number; isDark: boolean }) {
  const { t } = useLocalization();
  return (
    <View
      accessible
      role="progressbar"
      accessibilityLabel={t('Chapter {number} of {count}', { number: index + 1, count: WORKSPACES.length })}
      aria-valuemin={1}
      aria-valuemax={WORKSPACES.length}
      aria-valuenow={index + 1}
      style={styles.rail}
    >
      {WORKSPACES.map(({ key, accent }, chapter) => {
        const isHere = chapter === index;
        return (
          <View
            key={key}
            style={[
              styles.bar,
              {
                width: isHere ? 26 : 13,
                backgroundColor: isHere ? accent : withAlpha(accent, isDark ? 0.32 : 0.3),
              },
            ]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  rail: { flexDirection: 'row', gap: 6, marginBottom: 14 },
  bar: { height: 3, borderRadius: 2 },
});
