import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import { useRailBeside } from '#/components/two-pane/duoContexts';
import { RailNav } from '#/components/two-pane/RailNav';

interface NativeHeaderRailBackProps {
  navigation: Pick<NavigationProp<ParamListBase>, 'canGoBack' | 'goBack'>;
}

/** The way back for a screen with the stack's own header: in the rail beside it, level with the rail's top. */
export function NativeHeaderRailBack({ navigation }: NativeHeaderRailBackProps) {
  const beside = useRailBeside();
  const marker = useRef<ViewInstance>(null);
  const [headerTop, setHeaderTop] = useState<number | null>(null);
  if (!beside || !navigation.canGoBack()) return null;
  return (
    <>
      <View
        ref={marker}
        aria-hidden
        onLayout={() => marker.current?.measureInWindow((_x, y) => setHeaderTop(y))}
      />
      {headerTop !== null && (
        <RailNav
          beside={{ rail: beside.rail, top: Math.max(0, beside.top - headerTop) }}
          within
          onBack={navigation.goBack}
        />
      )}
    </>
  );
}
