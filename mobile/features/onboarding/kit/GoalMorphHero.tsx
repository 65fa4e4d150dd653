import type { ImageSource } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Image } from '#/components/image/Image';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { PopIn } from './PopIn';

interface GoalMorphHeroProps {
  /** Another key lets the picture pop up again. */
  artKey: string;
  art: ImageSource | number | null;
  caption?: string | undefined;
  captionColor?: string | undefined;
  size?: number | undefined;
}

/** What a goal looks like. */
export const GoalMorphHero = ({
  artKey,
  art,
  caption,
  captionColor = 'text',
  size = 148,
}: GoalMorphHeroProps) => (
  <View style={styles.hero}>
    <PopIn key={artKey}>
      <Image source={art} contentFit="contain" style={{ width: size, height: size }} />
    </PopIn>
    {caption ? (
      <Text variant="label" color={captionColor}>
        {caption}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({ hero: { alignItems: 'center', gap: spacing.sm } });
