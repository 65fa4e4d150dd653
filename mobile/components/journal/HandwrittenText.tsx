import { useEffect } from 'react';
import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native';
import { createExternalStore } from '#/lib/stores/createExternalStore';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { loadFonts } from '#/platform/fonts/fonts';
import Caveat from './fonts/Caveat.ttf';
import { JOURNAL } from './journal';

interface HandwrittenTextProps extends Omit<TextProps, 'style'> {
  size?: number | undefined;
  color?: string | undefined;
  style?: StyleProp<TextStyle>;
}

const FAMILY = 'Caveat';
const isLoaded = createExternalStore({ initialValue: false });

/** Text in the journal's handwriting, which is fetched when the first such text is shown. */
export function HandwrittenText({ size = 20, color = JOURNAL.ink, style, ...props }: HandwrittenTextProps) {
  const isReady = useExternalStore(isLoaded);
  useEffect(() => {
    if (isReady) return;
    loadFonts({ [FAMILY]: Caveat }).then(
      () => isLoaded.set(true),
      () => {}, // the words can be read in any writing
    );
  }, [isReady]);
  return (
    <Text
      {...props}
      style={[
        { fontSize: size, lineHeight: Math.round(size * 1.25), color },
        isReady && { fontFamily: FAMILY },
        style,
      ]}
    />
  );
}
