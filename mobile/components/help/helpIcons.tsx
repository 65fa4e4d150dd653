import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GpsSignalBars } from './GpsSignalBars';

interface GpsSignalHelpIconProps {
  level: number;
  color: string;
  mutedColor: string;
}

export const GpsSignalHelpIcon = (props: GpsSignalHelpIconProps) => (
  <Frame>
    <GpsSignalBars {...props} width={30} height={23} />
  </Frame>
);

/** As wide as the chips of other rows, so that the texts stand in line. */
const Frame = ({ children }: { children: ReactNode }) => <View style={styles.frame}>{children}</View>;

const styles = StyleSheet.create({
  frame: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
});
