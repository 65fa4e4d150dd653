import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { createLazyPart } from '#/components/lazy/createLazyPart';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { useReducedMotion } from '#/hooks/useReducedMotion';
import { SITE_ORIGIN } from '#/lib/site/siteOrigin';
import { BROWSER_SKINS, BrowserChrome, type BrowserSkin } from './BrowserChrome';

// Few people find their way to these.
const MinimizedDesktop = createLazyPart(async () => (await import('./MinimizedDesktop')).MinimizedDesktop);
const RetroVideoPage = createLazyPart(async () => (await import('./RetroVideoPage')).RetroVideoPage);

const HOST = SITE_ORIGIN.replace(/^https?:\/\//, '');

/** Where others will find a person. Whoever plays with the window finds more. */
export function ProfileLinkWindow({ handle }: { handle: string }) {
  const { colors, isDark } = useMobileTheme();
  const reduceMotion = useReducedMotion();
  const [skin, setSkin] = useState<BrowserSkin>('modern');
  const [view, setView] = useState<'link' | 'film' | 'desktop'>('link');
  const showNextSkin = () => {
    setSkin(BROWSER_SKINS[(BROWSER_SKINS.indexOf(skin) + 1) % BROWSER_SKINS.length] ?? 'modern');
    setView('link');
  };
  if (view === 'desktop') {
    return (
      <Animated.View {...(!reduceMotion && { entering: FadeIn.duration(220) })}>
        <MinimizedDesktop title={`@${handle}`} onRestore={() => setView('link')} />
      </Animated.View>
    );
  }
  return (
    <Animated.View {...(!reduceMotion && { entering: FadeInDown.duration(220) })} style={styles.window}>
      <BrowserChrome
        skin={skin}
        host={HOST}
        handle={handle}
        colors={colors}
        isDark={isDark}
        onPress={showNextSkin}
        onGo={() => setView('film')}
        onMinimize={() => setView('desktop')}
      />
      {view === 'film' && (
        <View>
          <RetroVideoPage />
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ window: { gap: 2 } });
