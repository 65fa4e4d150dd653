import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { NotoIcon } from '#/components/emoji/NotoIcon';
import { PopIn } from './PopIn';

interface PaceHeroProps {
  zoneKey: string;
  /** The name of an emoji. */
  glyph: string;
  title: string;
  blurb: string;
}

/** What a pace feels like. */
export const PaceHero = ({ zoneKey, glyph, title, blurb }: PaceHeroProps) => (
  <View style={styles.hero}>
    <PopIn key={zoneKey}>
      <NotoIcon name={glyph} size={84} />
    </PopIn>
    <Text variant="h4" role="none">
      {title}
    </Text>
    <Text variant="bodySmall" color="textSecondary" align="center">
      {blurb}
    </Text>
  </View>
);

const styles = StyleSheet.create({ hero: { alignItems: 'center', gap: spacing.xs } });
