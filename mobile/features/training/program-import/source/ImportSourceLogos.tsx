/*
 * Draws round discs with the icons of import sources: all the kinds in `KINDS` while nothing is
 * recognised, then a single larger disc for the recognised kind. The row is hidden from screen
 * readers.
 */
import {
  IMPORT_SOURCE_MARKS,
  type ImportSourceKind,
  SOCIAL_IMPORT_SOURCES,
} from '@corvanta/shared/src/training/program-import/importSources';
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';

/**
 * The order here is the order of the discs on the screen.
 */
const KINDS = [...SOCIAL_IMPORT_SOURCES, 'text', 'photo'] as const;

/** Where plans come from; once one is there, what it is. */
export function ImportSourceLogos({ kind }: { kind: ImportSourceKind | null }) {
  const { card } = useThemeColors();
  // The icon and the radius follow from this: 72 gives a radius of 36 and an icon of about 33, 48
  // gives 24 and about 22.
  const size = kind ? 72 : 48;
  return (
    <View aria-hidden style={styles.logos}>
      {(kind ? [kind] : KINDS).map((shown) => {
        // A mark without its own colour falls back to 'text'.
        const { icon, color } = IMPORT_SOURCE_MARKS[shown];
        return (
          <View
            key={shown}
            style={[
              styles.disc,
              { width: size, height: size, borderRadius: size / 2, backgroundColor: card },
            ]}
          >
            <Icon name={icon} size={size * 0.46} color={color ?? 'text'} />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  logos: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.md, maxWidth: 200 },
  disc: { alignItems: 'center', justifyContent: 'center' },
});
