import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getKeptRoom, keepRoom, type KeptPart } from './keptRooms';

interface KeptPlaceProps {
  part: KeptPart;
  /** Its code or what it shows isn't there yet. */
  isComing: boolean;
  /** Stands there meanwhile, and on a first visit says how high the part will be. */
  skeleton?: ReactNode;
  /** Without it, the next visit finds the part as high as this one did. */
  isAsUsual?: boolean;
  children?: ReactNode;
}

/** Gives a part that comes late the room that it had last time, so that nothing below it moves. */
export function KeptPlace({ part, isComing, skeleton, isAsUsual = true, children }: KeptPlaceProps) {
  const [room] = useState(() => getKeptRoom(part));
  const isEmpty = !isComing && !children;
  useEffect(() => {
    if (isEmpty) keepRoom(part, 0);
  }, [isEmpty, part]);
  if (isComing) {
    return room === 0 ? null : (
      <View aria-busy style={room ? [styles.room, { height: room }] : null}>
        {skeleton}
      </View>
    );
  }
  if (isEmpty) return null;
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) =>
        isAsUsual && layout.height > 0 && keepRoom(part, layout.height)
      }
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ room: { overflow: 'hidden' } });
